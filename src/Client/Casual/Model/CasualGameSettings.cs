namespace EmberAndOath.Client;

/// <summary>What a casual game is played on and by whom. A player meets five scenarios in order; after them it is all against all.</summary>
public sealed class CasualGameSettings
{
    public const int SCENARIO_COUNT = 5;

    private static readonly ColorType[] SEAT_COLORS = [ColorType.RED, ColorType.BLUE, ColorType.GREEN, ColorType.YELLOW];

    // The territories in play, and where each seat starts.
    private static readonly (int[] Territories, int[] Starts)[] SCENARIOS =
    [
        ([1, 2, 3, 4, 5, 6, 7, 14, 15, 18], [2, 15]),
        ([5, 7, 27, 28, 29, 30, 31, 32, 33, 34, 35, 36], [7, 27, 29]),
        ([24, 25, 26, 27, 30, 31, 37, 40], [31, 37, 24]),
        ([2, 4, 14, 25, 37, 38, 39, 40, 41, 42], [38, 14, 25]),
        ([.. Enumerable.Range(8, 16)], [21, 14, 22, 8]),
    ];

    public MapType mapType;

    /// <summary>Empty: the whole map.</summary>
    public List<int> onlyTerritoryIds = [];

    /// <summary>The first seat is the human's.</summary>
    public List<CasualPlayerSlot> slots = [];

    /// <summary>All against all when there is no scenario of that index.</summary>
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

    /// <summary>Four players on the whole world, who start wherever chance puts them.</summary>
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
