/*
 * Derives each event's series, state and current phase or round from the clock alone. On each tick
 * Place brings these up to date, then Editions.Advance plays what is due, and clients are told
 * only if the visible standing has changed. Place must come first, because the editions rely on
 * the series and states it sets. Until the world has users or Open is called, events are placed
 * but not played.
 */
namespace EmberAndOath.Server;

/// <summary>
/// Sets the state of each event by the clock. An event is repeated after its cooldown. "eventStartHours" in game.json says how many
/// hours after the world's creation a serie starts, so that a new world has a running, a past and a coming event of each kind.
/// </summary>
public sealed class EventCalendar : Area
{
    private const int SERIES_BEFORE = 3;

    public override int Order => EARLY;

    /// <summary>False while a new world is seeded. Series are only played afterwards, because their made-up players don't exist before.</summary>
    private bool isOpen;

    public override void Start()
    {
        // A world that already has users was seeded before, so it needs no call to Open.
        isOpen = World.users.Count > 0;
        Tick();
    }

    /// <summary>Lets the series be played, once the world is seeded.</summary>
    public void Open()
    {
        isOpen = true;
        Tick();
    }

    public override void Tick()
    {
        foreach (GameEvent gameEvent in GameData.gameEvents)
        {
            var before = Standing(gameEvent);
            Place(gameEvent);
            if (isOpen)
                Get<Editions>().Advance(gameEvent);
            if (Standing(gameEvent) != before)
                Push.GameEvent(gameEvent);
        }
    }

    /// <summary>
    /// Tuples compare by value, so any change in these four values causes a push.
    /// </summary>
    private static (GameEventState, int, int, int?) Standing(GameEvent gameEvent) =>
        (gameEvent.state, gameEvent.currentSerie, gameEvent.currentPhase, gameEvent.series.LastOrDefault()?.eliminationCurrentRound);

    private void Place(GameEvent gameEvent)
    {
        long period = Time.Days(gameEvent.cooldownInDays);
        long anchor = World.creationDate + Time.Hours(Section<Dictionary<GameEventType, int>>("eventStartHours")[gameEvent.type]);
        // Rounds down to a full minute and goes back three periods. With a cooldown of 7 days and
        // 0 start hours, serie 0 began 21 days before the world's creation, and serie 3 begins
        // with it.
        long first = anchor - anchor % Time.Minutes(1) - SERIES_BEFORE * period;
        DateTimeOffset date = Time.ToDate(first);
        // Days count from 1 for Sunday to 7 for Saturday.
        gameEvent.activations = [new() { dayOfWeek = (int)date.DayOfWeek + 1, timeInMinutes = (int)date.TimeOfDay.TotalMinutes }];

        gameEvent.currentSerie = (int)Math.Max(0, (Now - first) / period);
        // Drops series that lie ahead of the clock, then adds missing ones, each numbered by its
        // index.
        gameEvent.series.RemoveAll(serie => serie.serie > gameEvent.currentSerie);
        while (gameEvent.series.Count <= gameEvent.currentSerie)
            gameEvent.series.Add(NewSerie(gameEvent, first + gameEvent.series.Count * period));

        GameEventSerie current = gameEvent.series[^1];
        gameEvent.state = Now < current.startDate || Now >= current.endDate ? GameEventState.INACTIVE
            : gameEvent.phases.Count > 0 ? PlacePhase(gameEvent, current)
            : PlaceRound(gameEvent, current);
        // After the end, the last round stays shown: index 2 for 8 teams. The serie's number is
        // raised although the list has no such entry yet, and is computed afresh on the next tick.
        if (Now >= current.endDate)
        {
            current.eliminationCurrentRound = Math.Max(0, int.Log2(gameEvent.maxTeams) - 1);
            gameEvent.currentSerie++;   // between two series, this is the next one
        }
    }

    private static GameEventSerie NewSerie(GameEvent gameEvent, long start)
    {
        // Each round halves the teams, so 8 teams need 3 rounds. With 60 minutes for joining and
        // 15 for each round, the serie lasts 105 minutes.
        int rounds = gameEvent.phases.Count > 0 ? 0 : int.Log2(gameEvent.maxTeams);
        long phases = Time.Minutes(gameEvent.phases.Sum(phase => phase.durationInMinutes + phase.breakDurationInMinutes));
        return new()
        {
            serie = gameEvent.series.Count,
            startDate = start,
            endDate = start + phases + Time.Minutes(gameEvent.eliminationJoinDurationInMinutes) + rounds * RoundLength(gameEvent),
            eliminationPlayerCount = gameEvent.maxTeams,
            eliminationCurrentRound = Math.Max(0, rounds - 1),
        };
    }

    private static long RoundLength(GameEvent gameEvent) =>
        Time.Minutes(gameEvent.eliminationStartMatchDurationInMinutes + gameEvent.eliminationWaitForMatchesMaxDurationInMinutes);

    /// <summary>
    /// Subtracts phases and breaks in turn until the time is used up. With phases of 60 minutes and
    /// breaks of 10, minute 65 is the break of phase 0, and minute 75 is in phase 1. The loop has
    /// no bound of its own, so the durations must cover the whole time for which Place calls it.
    /// </summary>
    private GameEventState PlacePhase(GameEvent gameEvent, GameEventSerie serie)
    {
        long elapsed = Now - serie.startDate;
        for (gameEvent.currentPhase = 0; ; gameEvent.currentPhase++)
        {
            GameEventPhase phase = gameEvent.phases[gameEvent.currentPhase];
            elapsed -= Time.Minutes(phase.durationInMinutes);
            if (elapsed < 0)
                return GameEventState.ACTIVE;

            elapsed -= Time.Minutes(phase.breakDurationInMinutes);
            if (elapsed < 0)
                return GameEventState.BREAK;
        }
    }

    private GameEventState PlaceRound(GameEvent gameEvent, GameEventSerie serie)
    {
        long firstRound = serie.startDate + Time.Minutes(gameEvent.eliminationJoinDurationInMinutes);
        // Eliminations.Advance computes the same times, so change both together. With 60 minutes
        // for joining, a window of 5 and a wait of 10, minute 82 gives round 22 / 15 = 1, which
        // began at minute 75 and is waiting for its matches.
        serie.eliminationCurrentRound = (int)Math.Max(0, (Now - firstRound) / RoundLength(gameEvent));
        serie.eliminationRoundStartDate = firstRound + serie.eliminationCurrentRound * RoundLength(gameEvent);
        return Now < firstRound ? GameEventState.ELIMINATION_JOIN
            : Now < serie.eliminationRoundStartDate + Time.Minutes(gameEvent.eliminationStartMatchDurationInMinutes)
                ? GameEventState.ELIMINATION_START_MATCH
                : GameEventState.ELIMINATION_WAIT_FOR_MATCHES;
    }
}
