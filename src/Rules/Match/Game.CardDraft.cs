namespace EmberAndOath.Rules;

/// <summary>The card draft: each player is offered pairs of cards, and no card is offered twice in a match.</summary>
public sealed partial class Game
{
    private const int CARDS_PER_OFFER = 2;

    private static readonly CardCategory[] draftCategories = [CardCategory.OFFENSIVE, CardCategory.DEFENSIVE, CardCategory.UTILITY];
    private static readonly CardCategory[] extraDraftCategories = [CardCategory.OFFENSIVE, CardCategory.UTILITY];

    public void CreateCardDraftTuples()
    {
        var extras = GetPossibleExtraCategories(gameSettings, Players.Count);
        CardCategory[] categories = [.. draftCategories, extras[RulesHost.Random.Next(extras.Count)]];
        var used = new HashSet<CardType>();
        foreach (var player in Players)
        {
            var offers = new List<List<CardType>>();
            foreach (var category in categories)
            {
                var cards = GetDraftCards(gameSettings, category).Except(used).ToList();
                cards.Shuffle();
                offers.Add(cards[..CARDS_PER_OFFER]);
                used.UnionWith(offers[^1]);
            }

            CardDraftTuples[player.UserId] = offers;
        }
    }

    /// <summary>Whether there are enough cards for the offers to all players.</summary>
    internal static bool CanDraftCards(GameSettings settings, int players) =>
        draftCategories.All(category => GetDraftCards(settings, category).Count >= players * CARDS_PER_OFFER)
        && GetPossibleExtraCategories(settings, players).Count > 0;

    // The fourth offer repeats a category, which then needs twice the cards.
    private static List<CardCategory> GetPossibleExtraCategories(GameSettings settings, int players) =>
        [.. extraDraftCategories.Where(category => GetDraftCards(settings, category).Count >= 2 * players * CARDS_PER_OFFER)];

    private static List<CardType> GetDraftCards(GameSettings settings, CardCategory category) =>
        [.. Enum.GetValues<CardType>()
            .Except(DeckUtils.UNSUPPORTED_CARDS)
            .Except(settings.excludedCardTypes ?? [])
            .Where(type => type.GetCategory() == category)];
}
