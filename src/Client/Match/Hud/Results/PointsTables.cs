namespace EmberAndOath.Client;

/// <summary>The trophies that a place in a match brings, as the server sets them.</summary>
public sealed class PointsTables
{
    // By final place; a later place than the last is worth as much as that.
    public List<int> rankedPointsList = [], rankedPoints1V1List = [], teamRankedPointsList = [];
    public List<int> gameEventPointsList = [], teamGameEventPointsList = [];

    // By league: beginners lose less.
    public List<float> rankedLossMultiplierList = [], rankedLossMultiplier1V1List = [];

    public static PointsTables Of(GameData data) => new()
    {
        rankedPointsList = data.rankedPointsList, rankedPoints1V1List = data.rankedPoints1V1List,
        teamRankedPointsList = data.teamRankedPointsList,
        gameEventPointsList = data.gameEventPointsList, teamGameEventPointsList = data.teamGameEventPointsList,
        rankedLossMultiplierList = data.rankedLossMultiplierList, rankedLossMultiplier1V1List = data.rankedLossMultiplier1V1List,
    };

    /// <summary>For a player who has finished a match that counts.</summary>
    public int GetPoints(Player player)
    {
        GameSettings settings = player.game.gameSettings;
        bool isDuel = !settings.teamGame && settings.GetOccupiedSlots() < 3;
        List<int> table = settings.gameEventType != GameEventType.NONE ? settings.teamGame ? teamGameEventPointsList : gameEventPointsList
            : settings.teamGame ? teamRankedPointsList
            : isDuel ? rankedPoints1V1List : rankedPointsList;
        int points = player.game.Draw ? 0 : table[Math.Min(player.Position, table.Count - 1)];
        List<float> multipliers = isDuel ? rankedLossMultiplier1V1List : rankedLossMultiplierList;
        return points < 0 ? (int)(points * multipliers[settings.GetMaxLeagueForTeam(player.TeamId)]) : points;
    }
}
