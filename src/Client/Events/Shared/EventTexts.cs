/*
 * Builds the texts that event screens show about an event, from its title and league range to its
 * schedule, current standing and what a reward is earned for. Most methods choose a localization
 * key by the event's type or state and fill it with numbers from the event. Summary joins several
 * lines and leaves the time parts to Schedule for tournaments and to Length for collections.
 * Standing and Farewell contain the time left at the moment of the call, so a caller has to ask
 * again to keep it current.
 */
using static EmberAndOath.Client.Localization;

namespace EmberAndOath.Client;

/// <summary>
/// Names and descriptions of events. They can be joined to longer texts, so only the caller applies <see cref="Localization.Prepare"/>.
/// </summary>
public static class EventTexts
{
    public const string WIDE_GAP = "   ";

    /// <summary>
    /// NO_BOUND marks a league limit that isn't set. Leagues are stored from 0 but shown from 1: a
    /// minimum of 2 without a maximum reads as 3 to 12. Without a minimum the text is empty,
    /// whatever the maximum is.
    /// </summary>
    private const int NO_BOUND = -1, LEAGUES = 12;

    public static string Faint(string text) => $"<color=#a69f8d>{text}</color>";

    /// <summary>
    /// The time helper counts in seconds, so 90 minutes are passed as 5400. The factor is a long,
    /// which keeps a large number of minutes from overflowing an int.
    /// </summary>
    public static string Duration(int minutes) =>
        StringUtils.GetTimeString(minutes * 60L, showZeros: false, spaces: SelectedLanguageCursive);

    /// <summary>
    /// A serie is counted from 0 but shown from 1, so serie 0 reads "#1". The number is wrapped as
    /// left-to-right text before the colour is added, so that the sign and its digits stay in order
    /// in languages read from the right.
    /// </summary>
    public static string Title(GameEventType type, int serie) =>
        LocalizeKey(type.GetName()) + (type.HasSeries() ? $" {Faint(WrapInLtr(Formats.Write($"#{serie + 1}")))}" : "");

    /// <summary>Empty where every league may take part.</summary>
    public static string Leagues(GameEvent gameEvent) => gameEvent.minLeague == NO_BOUND
        ? ""
        : Fill(LocKey.LEAGUES_X_TO_Y, gameEvent.minLeague + 1, gameEvent.maxLeague == NO_BOUND ? LEAGUES : gameEvent.maxLeague + 1);

    /// <summary>What the event is about, and how it runs.</summary>
    public static string Summary(GameEvent gameEvent) => gameEvent.type switch
    {
        GameEventType.TOKEN_MADNESS => Fill(LocKey.GAME_EVENT_TOKEN_MADNESS_DESCRIPTION),
        GameEventType.FOG_OF_WAR => Fill(LocKey.GAME_EVENT_FOG_OF_WAR_DESCRIPTION),
        var type when type.IsTournamentEvent() =>
            Fill(LocKey.GAME_EVENT_GOAL_POINTS) + string.Concat(gameEvent.phases.Select((_, phase) => $"\n{Schedule(gameEvent, phase)}")),
        var type when type.IsCollectionEvent() =>
            Fill(LocKey.GAME_EVENT_GATHER_EGGS) + (gameEvent.phases is [var only, ..] ? $"\n{Length(only)}" : ""),
        var type when type.IsEliminationEvent() =>
            $"{Fill(LocKey.GAME_EVENT_ELIMINATION_GOAL)}\n{Fill(LocKey.GAME_EVENT_MAX_TEAMS, gameEvent.maxTeams)}",
        _ => "",
    };

    /// <summary>The current phase of a serie and the time until it ends, or the current round of an elimination.</summary>
    public static string Standing(GameEvent gameEvent, int serie) => gameEvent.state switch
    {
        GameEventState.ACTIVE => Fill(
            LocKey.GAME_EVENT_PHASE_ENDS_IN, gameEvent.GetPhaseName(gameEvent.currentPhase),
            Countdown.Plain(gameEvent.GetSecondsToEndOfPhase())),
        GameEventState.BREAK => Fill(LocKey.GAME_EVENT_PHASE_ENDS_IN, Fill(LocKey.BREAK), Countdown.Plain(gameEvent.GetSecondsToEndOfBreak())),
        GameEventState.ELIMINATION_JOIN when gameEvent.EntryIn(serie) is null =>
            Fill(LocKey.GAME_EVENT_REGISTRATION_ENDS_IN, Countdown.Plain(gameEvent.GetSecondsToEndOfEliminationJoin())),
        GameEventState.ELIMINATION_JOIN =>
            Fill(LocKey.GAME_EVENT_STARTS_IN, "", Countdown.Plain(gameEvent.GetSecondsToEndOfEliminationJoin()), ""),
        GameEventState.ELIMINATION_START_MATCH or GameEventState.ELIMINATION_WAIT_FOR_MATCHES =>
            StringUtils.GetEliminationRoundName(gameEvent.CurrentRoundOf(serie), gameEvent.RoundCountOf(serie)),
        _ => Fill(LocKey.GAME_EVENT_FINISHED),
    };

    /// <summary>
    /// The second line needs both a further serie and a known date. The pattern on NextStart
    /// matches only a value that isn't null, and unwraps it into start.
    /// </summary>
    public static string Farewell(GameEvent gameEvent) => Fill(LocKey.GAME_EVENT_FINISHED_DESCRIPTION)
        + (gameEvent is { ComesAgain: true, NextStart: { } start }
            ? $"\n{Fill(LocKey.NEXT_EVENT_IN, Countdown.Plain(ServerClock.SecondsUntil(start)))}"
            : "");

    /// <summary>What a reward is given for: a place, or a number of collected things.</summary>
    public static string Merit(GameEventType type, GameEventReward reward) =>
        type.IsTournamentEvent() ? StringUtils.GetTournamentPositionText(reward.position)
        : type.IsEliminationEvent() ? StringUtils.GetEliminationPositionText(reward.position)
        : type.IsCollectionEvent() ? Fill(type.GetCollectionName(), reward.points)
        : "";

    private static string Length(GameEventPhase phase) =>
        $"{Fill(LocKey.DURATION)}: {StringUtils.GetShortTimeString(phase.durationInMinutes * 60L, SelectedLanguageCursive)}";

    /// <summary>
    /// Writes one line of a tournament's summary; phase is an index into the event's phases.
    /// </summary>
    private static string Schedule(GameEvent gameEvent, int phase)
    {
        // A break counts only between two phases. With three phases LastPhase is 2, so phases 0
        // and 1 may show a break, while the last one gets 0 and its line ends after the duration.
        int pause = phase < gameEvent.LastPhase ? gameEvent.phases[phase].breakDurationInMinutes : 0;
        return $"{gameEvent.GetPhaseName(phase)}: {Duration(gameEvent.phases[phase].durationInMinutes)}"
            + (pause > 0 ? $"{WIDE_GAP}{Fill(LocKey.BREAK)}: {Duration(pause)}" : "");
    }
}
