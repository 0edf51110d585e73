/*
 * Describes a scheduled event of the game's configuration: its series with their dates, its weekly
 * activation times, its phases and its rewards. GameData holds the events and finds them by type,
 * while a team's own progress is kept apart in the UserGameEvent records.
 */
namespace EmberAndOath.Server;

public sealed class GameEvent
{
    public GameEventType type;
    public GameEventState state;
    public int currentSerie, remainingSeries = -1;
    public List<GameEventSerie> series = [];
    public List<GameEventActivation> activations = [];
    public int cooldownInDays;
    public int currentPhase;
    public List<GameEventPhase> phases = [];
    public List<GameEventReward> rewards = [];
    public int[] ticketPricesHard = [];
    public string matchSettingsName = "";
    public int maxTeams;
    public int[] collectionPoints = [], collectionTeamPoints = [];
    public int eliminationJoinDurationInMinutes, eliminationStartMatchDurationInMinutes, eliminationWaitForMatchesMaxDurationInMinutes;
    /// <summary>
    /// An event that leaves these out keeps -1, which differs from league 0, the result of
    /// GameData.LeagueOf for points below the first step.
    /// </summary>
    public int minLeague = -1, maxLeague = -1;
    public bool available = true;
}

public sealed class GameEventSerie
{
    public int serie;
    public long startDate, endDate;
    public List<long> winnerIds = [];
    public int eliminationPlayerCount, eliminationCurrentRound;
    public long eliminationRoundStartDate;
}

public sealed class GameEventActivation
{
    /// <summary>Sunday is 1.</summary>
    public int dayOfWeek;
    /// <summary>
    /// Counts within the day given by dayOfWeek, so 90 is half past one.
    /// </summary>
    public int timeInMinutes;
}

public sealed class GameEventPhase
{
    public int durationInMinutes, breakDurationInMinutes, groupSize, qualifyingCount;
}
