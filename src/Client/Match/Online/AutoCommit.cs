namespace EmberAndOath.Client;

/// <summary>Ends the turn of a player whose time has run out. If the round needs a choice that he hasn't made, it is made for him.</summary>
internal static class AutoCommit
{
    public static void AutoCommitRoundActions(GameViewController match, Player player)
    {
        Log.Info("AutoCommitRoundActions");
        if (!match.CanEndTurn(player) && Choose(match.Game, player) is { } choice)
            match.PlayAction(choice);
        match.EndTurn(player);
    }

    private static PlayerAction? Choose(Game game, Player player) => game.RoundType switch
    {
        RoundType.SELECT_CARDS =>
            new SelectCardsAction(player.UserId, game.CardDraftTuples[player.UserId].ConvertAll(offer => offer[RulesHost.Random.Next(offer.Count)])),
        RoundType.SELECT_NATIONS when game.Map.Nations.Find(nation => nation.Owner == null) is { } free =>
            new SelectNationAction(player.UserId, free.NationId),
        RoundType.COMMAND_CENTER_SELECTION when game.Map.Nations.Find(nation => nation.Owner == player) is { } own =>
            new SetCommandCenterAction(player.UserId, own.NationId),
        _ => null,
    };
}
