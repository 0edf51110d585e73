namespace EmberAndOath.Client;

/// <summary>What the screens of events ask of the records again and again.</summary>
public static class EventQueries
{
    private const int ENDLESS = -1;

    private static InformationController Records => InformationController.Instance;

    extension(GameEvent gameEvent)
    {
        public bool IsRunning => gameEvent.state != GameEventState.INACTIVE;

        public bool ComesAgain => gameEvent is { available: true, remainingSeries: > 0 or ENDLESS };

        /// <summary>The others only change the usual battles.</summary>
        public bool HasPage => gameEvent.type.HasSeries() || gameEvent.type.IsCollectionEvent();

        /// <summary>The running serie, or between two the one that has just ended.</summary>
        public int LastSerie => gameEvent.series is [.., var last] ? last.serie : gameEvent.currentSerie;

        public int LastPhase => gameEvent.phases.Count - 1;

        /// <summary>In diamonds, for an elimination.</summary>
        public int EntryFee => Math.Max(0, gameEvent.ticketPricesHard.FirstOrDefault());

        public GameSettings? Rules => Records.GameData.matchSettingsMap.GetValueOrDefault(gameEvent.matchSettingsName)?.gameSettings;

        public bool IsForTeams => gameEvent.Rules is { teamGame: true };

        public int TeamSize => gameEvent.Rules is { teamGame: true } rules ? rules.teamPlayerAmount : 1;

        /// <summary>A time stamp; none for an event without a date.</summary>
        public long? NextStart =>
            gameEvent.GetNextActivationTime() is var next && next != default ? (long)(next - DateTime.UnixEpoch).TotalMilliseconds : null;

        public int RoundCountOf(int serie) => gameEvent.GetSerie(serie)?.GetEliminationRoundCount() ?? 0;

        public int CurrentRoundOf(int serie) => gameEvent.GetSerie(serie)?.eliminationCurrentRound ?? 0;

        /// <summary>The player's team in a serie.</summary>
        public UserGameEvent? EntryIn(int serie) => Records.UserInfo.GetUserGameEvent(gameEvent.type, serie);

        public UserGameEventPhase? StandingIn(int serie, int phase) => Records.UserInfo.GetUserGameEventPhase(gameEvent.type, serie, phase);
    }

    extension(UserGameEvent entry)
    {
        /// <summary>Empty in a record that doesn't list the player.</summary>
        public List<UserGameEventReward> OwnRewards => entry.rewards.ElementAtOrDefault(OwnIndex(entry)) ?? [];

        public bool HasUnclaimedRewards => entry.OwnRewards.Exists(reward => !reward.claimed);

        public int OwnTickets => entry.tickets.ElementAtOrDefault(OwnIndex(entry));

        /// <summary>The name under which leaderboards know the team.</summary>
        public string BoardId => string.Join(':', entry.userIds);
    }

    private static int OwnIndex(UserGameEvent entry) => entry.userIds.IndexOf(InformationController.LocalUserId);
}
