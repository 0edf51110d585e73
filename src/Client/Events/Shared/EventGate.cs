namespace EmberAndOath.Client;

/// <summary>What the main button on an event's page leads to.</summary>
public enum EventDeed { JOIN_TOURNAMENT, JOIN_CUP, PLAY_TOURNAMENT, PLAY_CUP, OPEN_REWARDS }

/// <summary>Decides what the main button on an event's page does, and whether it can be used now. If not, it is grey.</summary>
public static class EventGate
{
    extension(GameEvent gameEvent)
    {
        public EventDeed DeedIn(int serie)
        {
            bool hasJoined = gameEvent.EntryIn(serie) is not null, isTournament = gameEvent.type.IsTournamentEvent();
            if (gameEvent.type.IsCollectionEvent() || (hasJoined && !gameEvent.IsRunning))
                return EventDeed.OPEN_REWARDS;
            if (hasJoined)
                return isTournament ? EventDeed.PLAY_TOURNAMENT : EventDeed.PLAY_CUP;

            return isTournament ? EventDeed.JOIN_TOURNAMENT : EventDeed.JOIN_CUP;
        }

        /// <summary>The reason why the main button can't be used now, which is shown when it is clicked; null if it can be used.</summary>
        public LocKey? ObstacleIn(int serie) => gameEvent.DeedIn(serie) switch
        {
            EventDeed.JOIN_TOURNAMENT => ObstacleToJoinTournament(gameEvent),
            EventDeed.JOIN_CUP => ObstacleToJoinCup(gameEvent),
            EventDeed.PLAY_TOURNAMENT => ObstacleToTournamentBattle(gameEvent, serie),
            EventDeed.PLAY_CUP => ObstacleToCupBattle(gameEvent, serie),
            _ => gameEvent.EntryIn(serie) is { OwnRewards.Count: > 0 } ? null : LocKey.NO_REWARDS,
        };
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
