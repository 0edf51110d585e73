/*
 * Tells how many players a queue brings together and whether it belongs to an event. Both counts
 * are read from SEATS through SeatsOf. GetGameEventType works backwards, searching the game events
 * for the first whose queue is this one, and IsRotativeGameMode builds on that result after ruling
 * out three event queues by name.
 */
using static EmberAndOath.Rules.QueueType;

namespace EmberAndOath.Client;

/// <summary>The queues in which players wait for a match.</summary>
public static class QueueTypeExtensions
{
    /// <summary>
    /// Players counts the whole match, so Players divided by PerTeam is the number of teams: (4, 2)
    /// makes two teams of two, and (4, 1) four players on their own. Keep Players a multiple of
    /// PerTeam.
    /// </summary>
    private static readonly Dictionary<QueueType, (int Players, int PerTeam)> SEATS = new()
    {
        [EMBER_AND_OATH] = (4, 1),
        [EMBER_AND_OATH_UNLIMITED] = (4, 1),
        [EMBER_AND_OATH_1V1] = (2, 1),
        [EMBER_AND_OATH_2V2] = (4, 2),
        [CARD_DECK_EVENT] = (4, 1),
        [ITALIAN_TRIVIO_EVENT] = (4, 1),
        [STRATEGIC_EVENT] = (4, 1),
        [TOURNAMENT_EVENT] = (4, 1),
        [TOURNAMENT_EVENT_PRO] = (4, 1),
        [TOURNAMENT_EVENT_2V2] = (4, 2),
        [ELIMINATION_EVENT_1V1] = (2, 1),
        [ELIMINATION_EVENT_1V1_PRO] = (2, 1),
        [ELIMINATION_EVENT_1V1_ALL_STARS] = (2, 1),
        [ELIMINATION_EVENT_1V1_NOOBS] = (2, 1),
        [ELIMINATION_EVENT_2V2] = (4, 2),
        [ELIMINATION_EVENT_2V2_PRO] = (4, 2),
        [ELIMINATION_EVENT_2V2_ALL_STARS] = (4, 2),
        [ELIMINATION_EVENT_2V2_NOOBS] = (4, 2),
        [ELIMINATION_EVENT_3V3] = (6, 3),
        [ELIMINATION_EVENT_3V3_PRO] = (6, 3),
        [MAX_CARDS_EVENT] = (4, 1),
        [MAX_CARDS_DRAFT_EVENT] = (2, 1),
    };

    extension(QueueType type)
    {
        public int GetPlayerCount() => SeatsOf(type).Players;

        public int GetPlayerCountPerTeam() => SeatsOf(type).PerTeam;

        /// <summary>True for the usual modes, which take turns in being available. False for events.</summary>
        public bool IsRotativeGameMode() =>
            type is not (CARD_DECK_EVENT or ITALIAN_TRIVIO_EVENT or STRATEGIC_EVENT) && type.GetGameEventType() == GameEventType.NONE;

        /// <summary>NONE when no event uses the queue.</summary>
        public GameEventType GetGameEventType() => Array.Find(Enum.GetValues<GameEventType>(), gameEvent => gameEvent.GetQueueType() == type);
    }

    /// <summary>
    /// A queue without an entry throws rather than getting a guessed size, so add new queues to
    /// SEATS.
    /// </summary>
    private static (int Players, int PerTeam) SeatsOf(QueueType type) =>
        SEATS.TryGetValue(type, out var seats) ? seats : throw new ArgumentOutOfRangeException(nameof(type), type, null);
}
