/*
 * Tells the kinds of events apart by their phases: none means a knockout, and a first phase with
 * groups a tournament. An event whose first phase has no groups is neither.
 */
namespace EmberAndOath.Server;

public static class EventKinds
{
    extension(GameEvent gameEvent)
    {
        public bool IsElimination => gameEvent.phases.Count == 0;

        public bool IsTournament => gameEvent.phases is [{ groupSize: > 0 }, ..];

        // A tournament takes entries only in its first phase, not in the break after it.
        public bool TakesEntries => gameEvent.IsTournament
            ? gameEvent is { state: GameEventState.ACTIVE, currentPhase: 0 }
            : gameEvent.state == GameEventState.ELIMINATION_JOIN;

        /// <summary>In diamonds, for each player.</summary>
        public int EntryFee => gameEvent.IsElimination ? gameEvent.ticketPricesHard.FirstOrDefault() : 0;
    }

    /// <summary>As much of a player as boards and brackets show.</summary>
    public static object AsRow(this User user) =>
        new { userId = user.Id, alias = user.Alias, user.Account.avatarType, country = user.Account.displayCountry };
}
