namespace EmberAndOath.Client;

/// <summary>Properties of events that several screens need.</summary>
public static class EventQueries
{
    private const int ENDLESS = -1;

    private static InformationController Records => InformationController.Instance;

    extension(GameEvent gameEvent)
    {
        public bool IsRunning => gameEvent.state != GameEventState.INACTIVE;

        public bool ComesAgain => gameEvent is { available: true, remainingSeries: > 0 or ENDLESS };

        /// <summary>Events without a page only change ordinary battles.</summary>
        public bool HasPage => gameEvent.type.HasSeries() || gameEvent.type.IsCollectionEvent();

        public int LastPhase => gameEvent.phases.Count - 1;

        /// <summary>The price in diamonds of joining an elimination.</summary>
        public int EntryFee => Math.Max(0, gameEvent.ticketPricesHard.FirstOrDefault());

        public GameSettings? Rules => Records.GameData.matchSettingsMap.GetValueOrDefault(gameEvent.matchSettingsName)?.gameSettings;

        public bool IsForTeams => gameEvent.Rules is { teamGame: true };

        public int TeamSize => gameEvent.Rules is { teamGame: true } rules ? rules.teamPlayerAmount : 1;

        /// <summary>A Unix time in milliseconds; null for an event without a date.</summary>
        public long? NextStart
        {
            get
            {
                DateTime next = gameEvent.GetNextActivationTime();
                return next == default ? null : (long)(next - DateTime.UnixEpoch).TotalMilliseconds;
            }
        }

        public int RoundCountOf(int serie) => gameEvent.GetSerie(serie)?.GetEliminationRoundCount() ?? 0;

        public int CurrentRoundOf(int serie) => gameEvent.GetSerie(serie)?.eliminationCurrentRound ?? 0;

        /// <summary>Whether an elimination has reached its last round.</summary>
        public bool IsInFinal => gameEvent.CurrentRoundOf(gameEvent.LastSerie) == gameEvent.RoundCountOf(gameEvent.LastSerie) - 1;

        /// <summary>The entry of the player's team in a serie; null if it hasn't joined.</summary>
        public UserGameEvent? EntryIn(int serie) => Records.UserInfo.GetUserGameEvent(gameEvent.type, serie);

        public UserGameEventPhase? StandingIn(int serie, int phase) => Records.UserInfo.GetUserGameEventPhase(gameEvent.type, serie, phase);
    }

    extension(UserGameEvent entry)
    {
        /// <summary>Empty if the player isn't in the team.</summary>
        public List<UserGameEventReward> OwnRewards => entry.rewards.ElementAtOrDefault(OwnIndex(entry)) ?? [];

        public bool HasUnclaimedRewards => entry.OwnRewards.Exists(reward => !reward.claimed);

        public int OwnTickets => entry.tickets.ElementAtOrDefault(OwnIndex(entry));

        /// <summary>The id of the team on leaderboards.</summary>
        public string BoardId => string.Join(':', entry.userIds);
    }

    private static int OwnIndex(UserGameEvent entry) => entry.userIds.IndexOf(InformationController.LocalUserId);
}
