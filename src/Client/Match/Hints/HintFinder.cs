namespace EmberAndOath.Client;

/// <summary>Finds suggestions for a beginner's round: a continent to conquer, and a card to play.</summary>
public sealed class HintFinder(Game game, Player player, List<PlayerAction> planned)
{
    public List<Hint> FindAll() => [.. new[] { PrepareAttackHints(), PrepareCardHints() }.OfType<Hint>()];

    /// <summary>
    /// A visible territory with only one troop, in a continent that an enemy owns, without a connection to another continent.
    /// </summary>
    public Nation? GetBestContinentToSteal() => game.Players
        .Where(other => !Player.SameTeam(other, player))
        .SelectMany(enemy => enemy.ContinentsOwned)
        .SelectMany(continent => continent.Nations)
        .LastOrDefault(nation => nation.Troops == 1 && !nation.HasIntercontinentalConnection() && nation.IsVisible(player));

    private Hint? PrepareAttackHints() =>
        AIAlgorithms_PlaySameTime.GetBestContinentToConquer(game, player, planned, easyBot: false) is { } continent
        && !player.ContinentsOwned.Contains(continent) ? new ContinentHint(LocKey.HINT_CONQUEST_CONTINENT, continent.ContinentId) : null;

    private Hint? PrepareCardHints()
    {
        List<Card> ready = PlayerUtils.GetCardsReadyToUse(game, planned, player.UserId);
        if (ready.Exists(card => card.Type == CardType.KILL_THE_GENERAL) && GetBestContinentToSteal() is { } target)
            return new StealContinentHint(LocKey.HINT_STEAL_CONTINENT, target.NationId, CardType.KILL_THE_GENERAL);

        return ready.Count > 0 ? new TextHint(LocKey.HINT_ENOUGH_ENERGY) : null;
    }
}
