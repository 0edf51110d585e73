namespace EmberAndOath.Server;

/// <summary>
/// Where each event stands, read off the clock. An event comes back after its cooldown; game.json says how many hours after
/// the world's creation it starts, so that of each kind one is running, one is over and one is coming.
/// </summary>
public sealed class EventCalendar : Area
{
    private const int SERIES_BEFORE = 3;

    public override int Order => EARLY;

    /// <summary>A new world has no rivals yet, and no pasts.</summary>
    private bool isOpen;

    public override void Start()
    {
        isOpen = World.users.Count > 0;
        Tick();
    }

    /// <summary>From now on the series take their course.</summary>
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

    private static (GameEventState, int, int, int?) Standing(GameEvent gameEvent) =>
        (gameEvent.state, gameEvent.currentSerie, gameEvent.currentPhase, gameEvent.series.LastOrDefault()?.eliminationCurrentRound);

    private void Place(GameEvent gameEvent)
    {
        long period = Time.Days(gameEvent.cooldownInDays);
        long anchor = World.creationDate + Time.Hours(Section<Dictionary<GameEventType, int>>("eventStartHours")[gameEvent.type]);
        long first = anchor - anchor % Time.Minutes(1) - SERIES_BEFORE * period;
        DateTimeOffset date = Time.ToDate(first);
        gameEvent.activations = [new() { dayOfWeek = (int)date.DayOfWeek + 1, timeInMinutes = (int)date.TimeOfDay.TotalMinutes }];

        gameEvent.currentSerie = (int)Math.Max(0, (Now - first) / period);
        gameEvent.series.RemoveAll(serie => serie.serie > gameEvent.currentSerie);
        while (gameEvent.series.Count <= gameEvent.currentSerie)
            gameEvent.series.Add(NewSerie(gameEvent, first + gameEvent.series.Count * period));

        GameEventSerie current = gameEvent.series[^1];
        gameEvent.state = Now < current.startDate || Now >= current.endDate ? GameEventState.INACTIVE
            : gameEvent.phases.Count > 0 ? PlacePhase(gameEvent, current)
            : PlaceRound(gameEvent, current);
        if (Now >= current.endDate)
        {
            current.eliminationCurrentRound = Math.Max(0, int.Log2(gameEvent.maxTeams) - 1);
            gameEvent.currentSerie++;   // between two series it names the one to come
        }
    }

    private static GameEventSerie NewSerie(GameEvent gameEvent, long start)
    {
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

    private GameEventState PlacePhase(GameEvent gameEvent, GameEventSerie serie)
    {
        long left = Now - serie.startDate;
        for (gameEvent.currentPhase = 0; ; gameEvent.currentPhase++)
        {
            GameEventPhase phase = gameEvent.phases[gameEvent.currentPhase];
            if ((left -= Time.Minutes(phase.durationInMinutes)) < 0)
                return GameEventState.ACTIVE;
            if ((left -= Time.Minutes(phase.breakDurationInMinutes)) < 0)
                return GameEventState.BREAK;
        }
    }

    private GameEventState PlaceRound(GameEvent gameEvent, GameEventSerie serie)
    {
        long firstRound = serie.startDate + Time.Minutes(gameEvent.eliminationJoinDurationInMinutes);
        serie.eliminationCurrentRound = (int)Math.Max(0, (Now - firstRound) / RoundLength(gameEvent));
        serie.eliminationRoundStartDate = firstRound + serie.eliminationCurrentRound * RoundLength(gameEvent);
        return Now < firstRound ? GameEventState.ELIMINATION_JOIN
            : Now < serie.eliminationRoundStartDate + Time.Minutes(gameEvent.eliminationStartMatchDurationInMinutes)
                ? GameEventState.ELIMINATION_START_MATCH
                : GameEventState.ELIMINATION_WAIT_FOR_MATCHES;
    }
}
