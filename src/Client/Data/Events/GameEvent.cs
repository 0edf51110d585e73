namespace EmberAndOath.Client;

/// <summary>The server's configuration of an event. Each time that it takes place is a serie, with phases or elimination rounds.</summary>
public sealed class GameEvent : IClearable
{
    private const int NO_LIMIT = -1;
    private const int DAYS_OF_WEEK = 7;

    public GameEventType type;
    public GameEventState state;
    public bool available;
    public int minLeague, maxLeague;
    public int maxTeams;
    public string matchSettingsName = "";
    public int[] ticketPricesHard = [];
    public List<GameEventReward> rewards = [];

    /// <summary>The last one is the current one.</summary>
    public List<GameEventSerie> series = [];
    public int currentSerie, remainingSeries;
    public List<GameEventActivation> activations = [];

    /// <summary>From the start of a serie to the earliest start of the next.</summary>
    public int cooldownInDays;

    public List<GameEventPhase> phases = [];
    public int currentPhase;

    public int[] collectionPoints = [];
    public int[] collectionTeamPoints = [];

    public int eliminationJoinDurationInMinutes;
    public int eliminationStartMatchDurationInMinutes;
    public int eliminationWaitForMatchesMaxDurationInMinutes;

    /// <summary>The running serie, or the one that ended last.</summary>
    public int LastSerie => series is [.., var last] ? last.serie : currentSerie;

    public void Clear()
    {
        series.Clear();
        activations.Clear();
        phases.Clear();
        rewards.Clear();
    }

    public bool CanAccess(int league) => (minLeague == NO_LIMIT || league >= minLeague) && (maxLeague == NO_LIMIT || league <= maxLeague);

    public GameEventSerie? GetSerie(int serie) => series.Find(known => known.serie == serie);

    /// <summary>In UTC. This may be a time that has already passed today. If there is none, the default date is returned.</summary>
    public DateTime GetNextActivationTime()
    {
        long firstDay = ServerClock.Now / ServerClock.DAY;
        if (series is [.., var last])
            firstDay = Math.Max(firstDay, last.startDate / ServerClock.DAY + cooldownInDays);

        // Wrong data from the server must not lead to a date that DateTime can't represent.
        if (firstDay < 0 || firstDay > (DateTime.MaxValue - DateTime.UnixEpoch).Days / 4)
            return default;

        return Enumerable.Range(0, DAYS_OF_WEEK)
            .Select(days => DateTime.UnixEpoch.AddDays(firstDay + days))
            .SelectMany(day => activations
                .Where(activation => activation.dayOfWeek == TimeUtils.ToServerDayOfWeek(day.DayOfWeek))
                .Where(activation => activation.timeInMinutes >= 0)
                .Select(activation => day.AddMinutes(activation.timeInMinutes)))
            .FirstOrDefault();
    }

    /// <summary>Counted from the start of the serie.</summary>
    public int GetPhaseEndTimeInMinutes(int phase) =>
        phases.Take(phase + 1).Sum(each => each.durationInMinutes) + phases.Take(phase).Sum(each => each.breakDurationInMinutes);

    /// <inheritdoc cref="GetPhaseEndTimeInMinutes"/>
    public int GetPhaseBreakEndTimeInMinutes(int phase) =>
        phases.Take(phase + 1).Sum(each => each.durationInMinutes + each.breakDurationInMinutes);

    public int GetSecondsToEndOfPhase() => SecondsToMinuteOfSerie(GetPhaseEndTimeInMinutes(currentPhase));

    public int GetSecondsToEndOfBreak() => SecondsToMinuteOfSerie(GetPhaseBreakEndTimeInMinutes(currentPhase));

    public int GetSecondsToEndOfEliminationJoin() => SecondsToMinuteOfSerie(eliminationJoinDurationInMinutes);

    public int GetSecondsToEndOfEliminationStartMatch() => SecondsToMinuteOfRound(eliminationStartMatchDurationInMinutes);

    public int GetSecondsToEndOfEliminationWaitForMatches() =>
        SecondsToMinuteOfRound(eliminationStartMatchDurationInMinutes + eliminationWaitForMatchesMaxDurationInMinutes);

    public string GetPhaseName(int phase)
    {
        if (phases.Count == 1)
            return Localization.LocalizeKey(LocKey.GAME_EVENT);
        if (phase >= phases.Count - 1)
            return Localization.LocalizeKey(LocKey.FINAL_ROUND);
        return Localization.LocalizeKey(LocKey.QUALIFYING_ROUND) + (phases.Count >= 3 ? $" {phase + 1}" : "");
    }

    private int SecondsToMinuteOfSerie(int minute) =>
        series is [.., var last] ? ServerClock.SecondsUntil(last.startDate + minute * ServerClock.MINUTE) : 0;

    private int SecondsToMinuteOfRound(int minute) =>
        series is [.., var last] ? ServerClock.SecondsUntil(last.eliminationRoundStartDate + minute * ServerClock.MINUTE) : 0;
}

/// <summary>A weekly time at which a serie may start.</summary>
public sealed class GameEventActivation
{
    /// <summary>Sunday is 1, Saturday 7.</summary>
    public int dayOfWeek;

    /// <summary>After midnight UTC.</summary>
    public int timeInMinutes;
}
