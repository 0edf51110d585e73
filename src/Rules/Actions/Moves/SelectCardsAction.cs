/*
 * Gives the player the chosen card of each offer and the opponent the one after it, with choices
 * and offers matched by their position in the lists.
 */
namespace EmberAndOath.Rules;

/// <summary>
/// The card draft of two players: one card out of every offer. What the player leaves goes to the opponent.
/// </summary>
public sealed class SelectCardsAction(long userId, List<CardType> cardTypes)
    : PlayerAction(PlayerActionType.SELECT_CARDS_ACTION, userId)
{
    public List<CardType> cardTypes = cardTypes;

    public SelectCardsAction() : this(0, []) { }

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        Player? opponent = game.Players.Find(other => other.UserId != UserId);
        // Zip stops at the shorter list, so an offer without a choice gives no card to either
        // player.
        foreach ((CardType chosen, List<CardType> offer) in cardTypes.Zip(GetOffers(game)))
        {
            player.Cards.Add(CreateCard(game, chosen));
            // Wraps round at the end of the offer: in a pair, choosing index 1 gives the opponent
            // (1 + 1) % 2 = 0.
            opponent?.Cards.Add(CreateCard(game, offer[(offer.IndexOf(chosen) + 1) % offer.Count]));
        }

        game.UpdateGameSettingsCards();
    }

    protected override string? WhyInvalid(Game game, Player player)
    {
        List<List<CardType>> offers = GetOffers(game);
        if (cardTypes == null || cardTypes.Count > offers.Count)
            return "more cards than offers";

        // FindIndex gives -1 when each choice is in its own offer.
        int wrong = cardTypes.Zip(offers).ToList().FindIndex(choice => !choice.Second.Contains(choice.First));
        return wrong < 0 ? null : $"invalid card type {cardTypes[wrong]} in tuple {wrong}";
    }

    private List<List<CardType>> GetOffers(Game game) => game.CardDraftTuples.GetValueOrDefault(UserId, []);

    private static Card CreateCard(Game game, CardType type) => new(game.NextCardId++, type, type.GetMaxLevel());
}
