/*
 * Adds the listed cards at level 1 with their cooldowns, then opens the deck and refreshes it.
 */
namespace EmberAndOath.Client;

public sealed record InitialCardData(CardType cardType, int cooldown);

/// <summary>Adds cards to the player's hand without presenting them.</summary>
public sealed class GiveCardsNode : TutorialNode
{
    public List<InitialCardData> initialCards = [];

    protected override void Act()
    {
        // A card that the player already holds is skipped and keeps its cooldown.
        foreach ((CardType type, int cooldown) in initialCards.Where(given => Player.GetCard(given.cardType) is null))
            Player.Cards.Add(new Card((int)type, type, 1) { Cooldown = cooldown });
        Match.CardDeckView.Show(immediate: false);
        Match.CardDeckView.UpdateEnergyAndCards(Player);
    }
}
