using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Presents a new card, which then flies into the player's hand.</summary>
public sealed class TutorialUnlockCard : TutorialNode
{
    private const float READING_SECONDS = 2;

    public CardType cardType;
    public int level = 1;

    protected override IEnumerator Run()
    {
        ICardDeckView deck = Match.CardDeckView;
        deck.Show(immediate: false);
        UnlockedCardView unlocked = Match.hud.SceneObject.AddChild(new UnlockedCardView());
        widgetSpokenOf = _ => unlocked.CardRect;
        LetGeneralSpeak();
        yield return unlocked.Reveal(cardType);
        yield return Wait.Seconds(READING_SECONDS);
        yield return Wait.While(General.IsVisible);   // he stands in front of the deck
        yield return unlocked.FlyTo(deck.GetCardDeckItem(0).Rect);
        unlocked.SceneObject.Destroy();

        // Only now, or the player could use the card before the step that explains it.
        if (Player.GetCard(cardType) is null)
            Player.Cards.Add(new Card((int)cardType, cardType, level));
        deck.UpdateEnergyAndCards(Player);
    }
}
