/*
 * Shows the classic world in a dealt match, from afar and close to one nation. Show makes the
 * settings, builds the table, deals land and troops, steps the stage and only then moves the
 * camera.
 */
namespace EmberAndOath.Client;

/// <summary>Each map in the middle of a match, from far away and from near.</summary>
public static class MapSamples
{
    /// <summary>
    /// Sets the number of players: six colours make six slots, of which the first is the human with
    /// userId 1 and teamId 0.
    /// </summary>
    private static readonly ColorType[] COLORS = [ColorType.BLUE, ColorType.RED, ColorType.YELLOW, ColorType.GREEN, ColorType.MAGENTA, ColorType.CYAN];

    [Sample]
    public static void World(TestStage stage) => Show(stage, MapType.CLASSIC_WORLD);

    [Sample]
    public static void WorldNear(TestStage stage) => Show(stage, MapType.CLASSIC_WORLD, near: 3);

    internal static MapTable Show(TestStage stage, MapType type, int near = 0)
    {
        MapTable table = MapTable.Set(BuiltInMaps.Read(type), Settings(type));
        table.Deal();
        stage.Step(2);
        // The number is a nation's id here, and 0 leaves the camera unmoved.
        if (near > 0)
            table.CameraController.MoveToNation(table.Game.Map.GetNationWithId(near), 1, immediate: true);
        return table;
    }

    private static GameSettings Settings(MapType type) => new()
    {
        mapType = type, initialTroopCountPerNation = 3, initialReinforcementCount = 8, troopsPerNation = 0.5f, minReinforcementCount = 2,
        slotInfos =
        [
            .. COLORS.Select((color, i) => new SlotInfo
            {
                slotState = i == 0 ? SlotState.HUMAN : SlotState.CPU, userId = i + 1, alias = $"Player {i + 1}", teamId = i, colorType = color,
                skinType = SkinType.DEFAULT, cards = [], cardLevels = [],
            }),
        ],
    };
}
