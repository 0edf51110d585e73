namespace EmberAndOath.Client;

/// <summary>Decides whether the player can join an event, play in it or open its rewards. If not, the main button of its page is grey.</summary>
public static class EventGate
{
    extension(GameEvent gameEvent)
    {
        /// <summary>The reason why the main button can't be used now, which is shown when it is clicked; null if it can be used.</summary>
        public LocKey? ObstacleIn(int serie)
        {
            UserGameEvent? entry = gameEvent.EntryIn(serie);
            if (gameEvent.type.IsCollectionEvent() || (entry is not null && !gameEvent.IsRunning))
                return entry is { OwnRewards.Count: > 0 } ? null : LocKey.NO_REWARDS;

            bool isTournament = gameEvent.type.IsTournamentEvent();
            if (entry is null)
                return isTournament ? ObstacleToJoinTournament(gameEvent) : ObstacleToJoinCup(gameEvent);

            return isTournament ? ObstacleToTournamentBattle(gameEvent, serie) : ObstacleToCupBattle(gameEvent, serie);
        }
    }

    // In all these methods, the first condition that applies is the one that the player is told.
    private static LocKey? ObstacleToJoinTournament(GameEvent tournament) =>
        tournament is not { state: GameEventState.ACTIVE, currentPhase: <= 0 } ? LocKey.CANNOT_JOIN_GAME_EVENT
        : ObstacleOfLeague(tournament);

    private static LocKey? ObstacleToJoinCup(GameEvent cup) =>
        cup.state != GameEventState.ELIMINATION_JOIN ? LocKey.CANNOT_JOIN_GAME_EVENT_ELIMINATION
        : ObstacleOfLeague(cup);

    private static LocKey? ObstacleOfLeague(GameEvent gameEvent) =>
        gameEvent.CanAccess(InformationController.Instance.UserInfo.statsInfo.league) ? null : LocKey.INVALID_LEAGUE_FOR_TOURNAMENT;

    private static LocKey? ObstacleToTournamentBattle(GameEvent tournament, int serie) =>
        tournament.StandingIn(serie, tournament.currentPhase) is null ? LocKey.CANNOT_BATTLE_NOT_QUALIFIED
        : tournament.state != GameEventState.ACTIVE ? LocKey.CANNOT_BATTLE_IN_GAME_EVENT
        : null;

    private static LocKey? ObstacleToCupBattle(GameEvent cup, int serie)
    {
        if (cup.state == GameEventState.ELIMINATION_JOIN)
            return LocKey.ROUND_NOT_STARTED;
        if (InformationController.Instance.UserInfo.GetGameEventEliminationMatch(cup.CurrentRoundOf(serie)) is not { } match)
            return LocKey.NO_ELIMINATION_MATCH_FOUND;
        if (match.state != GameEventEliminationMatchState.PENDING)
            return LocKey.ELIMINATION_MATCH_ALREADY_HAS_RESULT;

        return cup.GetSecondsToEndOfEliminationStartMatch() == 0 ? LocKey.TOO_LATE_FOR_ELIMINATION_MATCH : null;
    }
}
