namespace EmberAndOath.Client;

/// <summary>The trophies that a place in a match brings, as the server sets them.</summary>
public sealed class PointsTables
{
    // By final place. Places beyond the end of a list get its last value.
    public List<int> rankedPointsList = [], rankedPoints1V1List = [], teamRankedPointsList = [];
    public List<int> gameEventPointsList = [], teamGameEventPointsList = [];

    // By league. Lost points are multiplied by these; players of low leagues lose less.
    public List<float> rankedLossMultiplierList = [], rankedLossMultiplier1V1List = [];

    public static PointsTables Of(GameData data) => new()
    {
        rankedPointsList = data.rankedPointsList, rankedPoints1V1List = data.rankedPoints1V1List,
        teamRankedPointsList = data.teamRankedPointsList,
        gameEventPointsList = data.gameEventPointsList, teamGameEventPointsList = data.teamGameEventPointsList,
        rankedLossMultiplierList = data.rankedLossMultiplierList, rankedLossMultiplier1V1List = data.rankedLossMultiplier1V1List,
    };

    /// <summary>Whether a match brings trophies. In a knockout event the winner advances, and nobody gets any.</summary>
    public static bool AreUsedIn(GameSettings settings) => settings.HasReward() && !settings.gameEventType.IsEliminationEvent();

    /// <summary>The points of a player who has finished a match that brings trophies.</summary>
    public int GetPoints(Player player)
    {
        GameSettings settings = player.game.gameSettings;
        bool isDuel = !settings.teamGame && settings.GetOccupiedSlots() < 3;
        List<int> table = GetTable(settings, isDuel);
        int points = player.game.Draw ? 0 : table[Math.Min(player.Position, table.Count - 1)];
        List<float> multipliers = isDuel ? rankedLossMultiplier1V1List : rankedLossMultiplierList;
        return points < 0 ? (int)(points * multipliers[settings.GetMaxLeagueForTeam(player.TeamId)]) : points;
    }

    private List<int> GetTable(GameSettings settings, bool isDuel)
    {
        if (settings.gameEventType != GameEventType.NONE)
            return settings.teamGame ? teamGameEventPointsList : gameEventPointsList;
        if (settings.teamGame)
            return teamRankedPointsList;

        return isDuel ? rankedPoints1V1List : rankedPointsList;
    }
}
