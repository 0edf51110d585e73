/*
 * Keeps one table entry per event type, with its name, cup picture, course, queue and optional
 * reminder, and answers the questions about events from it. Names, pictures and reminder texts go
 * through lookups that throw when the entry or reminder is missing. The queue, the notification
 * type and the course checks instead give NONE, null or false for an unknown type, so they can be
 * asked about any value.
 */
using static EmberAndOath.Client.LocalNotificationType;
using static EmberAndOath.Rules.LocKey;
using static EmberAndOath.Rules.QueueType;

namespace EmberAndOath.Client;

/// <summary>
/// The catalog of events. Those for pros, all-stars and beginners are the same event for players of about the same strength.
/// </summary>
public static class GameEventTypeExtensions
{
    /// <summary>
    /// How an event is played and won. The checks below compare it with a nullable value, so an
    /// unknown type has no course at all rather than FREE, the enum's default.
    /// </summary>
    private enum Course { FREE, COLLECTION, TOURNAMENT, ELIMINATION }

    /// <summary>The notification that the event begins, for players who don't have the game open.</summary>
    private sealed record Reminder(LocalNotificationType Type, LocKey Title, LocKey Description);

    /// <summary>
    /// Cup is a picture name that is also used with the prefix "Large_", so a new cup needs both
    /// pictures. Queue and Reminder may be left out: FOG_OF_WAR has no queue, and TOURNAMENT_PRO
    /// has no reminder.
    /// </summary>
    private sealed record Entry(LocKey Name, string Cup, Course Course, QueueType Queue = QueueType.NONE, Reminder? Reminder = null);

    /// <summary>
    /// The keys are written with their enum's name because some constants, such as
    /// ELIMINATION_EVENT_1V1_ALL_STARS, also exist in QueueType, which is imported statically. The
    /// course isn't implied by the name or the cup: MAX_CARDS is a TOURNAMENT, while
    /// MAX_CARDS_DRAFT, with the same cup, is an ELIMINATION.
    /// </summary>
    private static readonly Dictionary<GameEventType, Entry> CATALOG = new()
    {
        [GameEventType.TOURNAMENT] = new(GAME_EVENT_NAME_TOURNAMENT, "Cup_EO", Course.TOURNAMENT, TOURNAMENT_EVENT,
            Tournament(GAME_EVENT_TOURNAMENT)),
        [GameEventType.TOURNAMENT_PRO] = new(GAME_EVENT_NAME_TOURNAMENT, "Cup_EO", Course.TOURNAMENT, TOURNAMENT_EVENT_PRO),
        [GameEventType.TOURNAMENT_2V2] = new(GAME_EVENT_NAME_TOURNAMENT_2V2, "Cup_2v2", Course.TOURNAMENT, TOURNAMENT_EVENT_2V2,
            Tournament(GAME_EVENT_TOURNAMENT_2V2)),

        [GameEventType.EASTER_RUSH] = new(GAME_EVENT_NAME_EASTER_RUSH, "Egg", Course.COLLECTION,
            Reminder: new(GAME_EVENT_EASTER_RUSH, NOTIFICATION_EVENT_EASTER_RUSH, NOTIFICATION_EVENT_EASTER_RUSH_DESCRIPTION)),
        [GameEventType.TOKEN_MADNESS] = new(GAME_EVENT_NAME_TOKEN_MADNESS, "TokenX2", Course.FREE,
            Reminder: new(GAME_EVENT_TOKEN_MADNESS, NOTIFICATION_EVENT_TOKEN_MADNESS, NOTIFICATION_EVENT_TOKEN_MADNESS_DESCRIPTION)),

        [GameEventType.ELIMINATION_1V1] = new(GAME_EVENT_NAME_ELIMINATION_1V1, "Cup_1v1", Course.ELIMINATION, ELIMINATION_EVENT_1V1,
            Tournament(GAME_EVENT_ELIMINATION_1V1)),
        [GameEventType.ELIMINATION_1V1_PRO] = new(GAME_EVENT_NAME_ELIMINATION_1V1, "Cup_1v1", Course.ELIMINATION, ELIMINATION_EVENT_1V1_PRO),
        [GameEventType.ELIMINATION_EVENT_1V1_ALL_STARS] = new(GAME_EVENT_NAME_ELIMINATION_1V1, "Cup_1v1", Course.ELIMINATION,
            ELIMINATION_EVENT_1V1_ALL_STARS),
        [GameEventType.ELIMINATION_1V1_NOOBS] = new(GAME_EVENT_NAME_ELIMINATION_1V1, "Cup_1v1", Course.ELIMINATION, ELIMINATION_EVENT_1V1_NOOBS),
        [GameEventType.ELIMINATION_2V2] = new(GAME_EVENT_NAME_ELIMINATION_2V2, "Cup_2v2", Course.ELIMINATION, ELIMINATION_EVENT_2V2,
            Tournament(GAME_EVENT_ELIMINATION_2V2)),
        [GameEventType.ELIMINATION_2V2_PRO] = new(GAME_EVENT_NAME_ELIMINATION_2V2, "Cup_2v2", Course.ELIMINATION, ELIMINATION_EVENT_2V2_PRO),
        [GameEventType.ELIMINATION_2V2_ALL_STARS] = new(GAME_EVENT_NAME_ELIMINATION_2V2, "Cup_2v2", Course.ELIMINATION,
            ELIMINATION_EVENT_2V2_ALL_STARS),
        [GameEventType.ELIMINATION_2V2_NOOBS] = new(GAME_EVENT_NAME_ELIMINATION_2V2, "Cup_2v2", Course.ELIMINATION, ELIMINATION_EVENT_2V2_NOOBS),
        [GameEventType.ELIMINATION_3V3] = new(GAME_EVENT_NAME_ELIMINATION_3V3, "Cup_2v2", Course.ELIMINATION, ELIMINATION_EVENT_3V3,
            Tournament(GAME_EVENT_ELIMINATION_3V3)),
        [GameEventType.ELIMINATION_3V3_PRO] = new(GAME_EVENT_NAME_ELIMINATION_3V3, "Cup_2v2", Course.ELIMINATION, ELIMINATION_EVENT_3V3_PRO),

        [GameEventType.FOG_OF_WAR] = new(GAME_EVENT_NAME_FOG_OF_WAR, "FogOfWar", Course.FREE,
            Reminder: new(GAME_EVENT_FOG_OF_WAR, NOTIFICATION_EVENT_FOG_OF_WAR, NOTIFICATION_EVENT_FOG_OF_WAR_DESCRIPTION)),
        [GameEventType.MAX_CARDS] = new(GAME_EVENT_NAME_MAX_CARDS, "MaxCards", Course.TOURNAMENT, MAX_CARDS_EVENT,
            new(GAME_EVENT_MAX_CARDS, NOTIFICATION_EVENT_MAX_CARDS, NOTIFICATION_EVENT_MAX_CARDS_DESCRIPTION)),
        [GameEventType.MAX_CARDS_DRAFT] = new(GAME_EVENT_NAME_MAX_CARDS_DRAFT, "MaxCards", Course.ELIMINATION, MAX_CARDS_DRAFT_EVENT,
            new(GAME_EVENT_MAX_CARDS_DRAFT, GAME_EVENT_NAME_MAX_CARDS_DRAFT, NOTIFICATION_EVENT_MAX_CARDS_DESCRIPTION)),
    };

    extension(GameEventType type)
    {
        public LocKey GetName() => Find(type).Name;

        public Sprite? GetCupSprite() => Artwork.Picture(Find(type).Cup);

        /// <summary>The same picture, large enough for a poster.</summary>
        public Sprite? GetLargeCupSprite() => Artwork.Picture($"Large_{Find(type).Cup}");

        /// <summary>NONE for an event that takes place in the usual matches.</summary>
        public QueueType GetQueueType() => CATALOG.GetValueOrDefault(type)?.Queue ?? QueueType.NONE;

        /// <summary>Null for an event that has no reminder.</summary>
        public LocalNotificationType? GetNotificationType() => CATALOG.GetValueOrDefault(type)?.Reminder?.Type;

        // Throws for an event without a reminder, so check first that GetNotificationType isn't
        // null. For ELIMINATION_1V1_PRO that gives null, and asking for the title would throw.
        public LocKey GetNotificationTitle() => ReminderOf(type).Title;

        public LocKey GetNotificationDescription() => ReminderOf(type).Description;

        /// <summary>Each match needs a ticket, except for VIPs. The most points win.</summary>
        public bool IsTournamentEvent() => CATALOG.GetValueOrDefault(type)?.Course == Course.TOURNAMENT;

        /// <summary>Players find things in their matches, such as eggs, and get rewards for certain numbers of them.</summary>
        public bool IsCollectionEvent() => CATALOG.GetValueOrDefault(type)?.Course == Course.COLLECTION;

        /// <summary>A player who loses a match is out.</summary>
        public bool IsEliminationEvent() => CATALOG.GetValueOrDefault(type)?.Course == Course.ELIMINATION;

        // True for TOURNAMENT and ELIMINATION courses, so EASTER_RUSH, a COLLECTION, and
        // TOKEN_MADNESS, a FREE one, give false.
        public bool HasSeries() => type.IsTournamentEvent() || type.IsEliminationEvent();

        /// <summary>The text for the things that are collected, with a placeholder for their number.</summary>
        public LocKey GetCollectionName() => type.IsCollectionEvent() ? GAME_EVENT_X_EGGS : throw Unknown(type);
    }

    /// <summary>
    /// The reminders of tournaments and eliminations built here share one title and description, so
    /// only the notification type tells them apart.
    /// </summary>
    private static Reminder Tournament(LocalNotificationType type) =>
        new(type, NOTIFICATION_EVENT_TOURNAMENT, NOTIFICATION_EVENT_TOURNAMENT_DESCRIPTION);

    /// <summary>
    /// For callers that can't go on without an entry; the tolerant methods read CATALOG directly.
    /// </summary>
    private static Entry Find(GameEventType type) => CATALOG.GetValueOrDefault(type) ?? throw Unknown(type);

    /// <summary>
    /// Fails in the same way whether the event is unknown or just has no reminder.
    /// </summary>
    private static Reminder ReminderOf(GameEventType type) => Find(type).Reminder ?? throw Unknown(type);

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can use it in a throw
    /// expression after ?? or in a conditional.
    /// </summary>
    private static ArgumentOutOfRangeException Unknown(GameEventType type) => new(nameof(type), type, null);
}
