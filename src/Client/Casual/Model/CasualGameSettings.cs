namespace EmberAndOath.Client;

/// <summary>The territories and players of a casual game: one of five scenarios, or four players on the whole map.</summary>
public sealed class CasualGameSettings
{
    public const int SCENARIO_COUNT = 5;

    private static readonly ColorType[] SEAT_COLORS = [ColorType.RED, ColorType.BLUE, ColorType.GREEN, ColorType.YELLOW];

    // The territories of each scenario, and the territory on which each seat starts.
    private static readonly (int[] Territories, int[] Starts)[] SCENARIOS =
    [
        ([1, 2, 3, 4, 5, 6, 7, 14, 15, 18], [2, 15]),
        ([5, 7, 27, 28, 29, 30, 31, 32, 33, 34, 35, 36], [7, 27, 29]),
        ([24, 25, 26, 27, 30, 31, 37, 40], [31, 37, 24]),
        ([2, 4, 14, 25, 37, 38, 39, 40, 41, 42], [38, 14, 25]),
        ([.. Enumerable.Range(8, 16)], [21, 14, 22, 8]),
    ];

    public MapType mapType;

    /// <summary>The territories that belong to the game. If empty, all do.</summary>
    public List<int> onlyTerritoryIds = [];

    /// <summary>The first seat belongs to the human player.</summary>
    public List<CasualPlayerSlot> slots = [];

    /// <summary>If there is no scenario with this index, returns <see cref="CreateMockGameSettings"/>.</summary>
    public static CasualGameSettings CreateScenarioGameSettings(CasualGameAssetHelper assetHelper, int index)
    {
        if (index is < 0 or >= SCENARIO_COUNT)
            return CreateMockGameSettings(assetHelper);

        (int[] territories, int[] starts) = SCENARIOS[index];
        return new CasualGameSettings
        {
            mapType = MapType.CLASSIC_WORLD,
            onlyTerritoryIds = [.. territories],
            slots = [.. starts.Select((start, seat) => CreateSlot(assetHelper, seat, [start]))],
        };
    }

    /// <summary>Four players on the whole map, who start on random territories.</summary>
    public static CasualGameSettings CreateMockGameSettings(CasualGameAssetHelper assetHelper) => new()
    {
        mapType = MapType.CLASSIC_WORLD,
        slots = [.. Enumerable.Range(0, SEAT_COLORS.Length).Select(seat => CreateSlot(assetHelper, seat, null))],
    };

    private static CasualPlayerSlot CreateSlot(CasualGameAssetHelper assetHelper, int seat, List<int>? starts) => new()
    {
        userId = seat + 1,
        colorType = SEAT_COLORS[seat],
        troopProductionRate = assetHelper.playerTroopProductionRate,
        ownedTerritoryIds = starts,
        bot = seat > 0,
    };
}
