/*
 * Stages matches on built-in maps, so that each can be pictured in a known state. Every sample
 * calls Show, which seeds the rules' random numbers, makes the settings, builds a MapTable, deals
 * out land and troops, steps the stage and, for the near samples, moves the camera to one nation.
 * Flat and WithoutRoutes prepare something first: a static setting, or the map's data. The seed
 * and that setting are static, so they outlast the call that sets them.
 */
namespace EmberAndOath.Client;

/// <summary>Each map in the middle of a match, from far away and from near.</summary>
public static class MapSamples
{
    [Sample]
    public static void World(TestStage stage) => Show(stage, MapType.CLASSIC_WORLD);

    [Sample]
    public static void WorldNear(TestStage stage) => Show(stage, MapType.CLASSIC_WORLD, near: 3);

    [Sample]
    public static void Europe(TestStage stage) => Show(stage, MapType.EUROPEAN_THEATER);

    [Sample]
    public static void EuropeNear(TestStage stage) => Show(stage, MapType.EUROPEAN_THEATER, near: 12);

    [Sample]
    public static void Normandy(TestStage stage) => Show(stage, MapType.OPERATION_OVERLORD);

    [Sample]
    public static void NormandyNear(TestStage stage) => Show(stage, MapType.OPERATION_OVERLORD, near: 20);

    [Sample]
    public static void Stalingrad(TestStage stage) => Show(stage, MapType.STALINGRAD);

    [Sample]
    public static void StalingradNear(TestStage stage) => Show(stage, MapType.STALINGRAD, near: 25);

    [Sample]
    public static void Bulge(TestStage stage) => Show(stage, MapType.BATTLE_OF_THE_BULGE);

    [Sample]
    public static void BulgeNear(TestStage stage) => Show(stage, MapType.BATTLE_OF_THE_BULGE, near: 20);

    [Sample]
    public static void LargeWorld(TestStage stage) => Show(stage, MapType.LARGE_WORLD);

    [Sample]
    public static void LargeWorldNear(TestStage stage) => Show(stage, MapType.LARGE_WORLD, near: 30);

    [Sample]
    public static void Pacific(TestStage stage) => Show(stage, MapType.PACIFIC_THEATER);

    [Sample]
    public static void PacificNear(TestStage stage) => Show(stage, MapType.PACIFIC_THEATER, near: 15);

    [Sample]
    public static void Versus(TestStage stage) => Show(stage, MapType.VERSUS);

    [Sample]
    public static void VersusNear(TestStage stage) => Show(stage, MapType.VERSUS, near: 5);

    [Sample]
    public static void Tutorial(TestStage stage) => Show(stage, MapType.TUTORIAL);

    [Sample]
    public static void TutorialNear(TestStage stage) => Show(stage, MapType.TUTORIAL, near: 4);

    [Sample]
    public static void Retro(TestStage stage) => Show(stage, MapType.RETRO);

    [Sample]
    public static void RetroNear(TestStage stage) => Show(stage, MapType.RETRO, near: 12);

    /// <summary>The older map style, which the settings still offer: flat, with plain numbers.</summary>
    [Sample]
    public static void Flat(TestStage stage)
    {
        // Comes before Show, since Show builds and steps the map at once. Type and distance equal
        // those of WorldNear, so the two pictures can be compared.
        SettingsController.NewMapStyle = false;
        Show(stage, MapType.CLASSIC_WORLD, near: 3);
    }

    /// <summary>A map whose file names no sea routes, like those that players make.</summary>
    [Sample]
    public static void WithoutRoutes(TestStage stage)
    {
        MapData map = BuiltInMaps.Read(MapType.CLASSIC_WORLD);
        // The routes go first, because Check runs on the map as it is then, and AddTo works with
        // its result.
        map.polyLines.Clear();
        SeaCrossings.AddTo(map, MapBuilder.Check(map));
        // The type still picks the settings, while the altered map replaces the one that Show
        // would read.
        Show(stage, MapType.CLASSIC_WORLD, map: map);
    }

    internal static MapTable Show(
        TestStage stage, MapType type, int near = 0, Action<GameSettings>? change = null, MapData? map = null)
    {
        RulesHost.Random = new Random(3);   // the same match in every picture
        GameSettings settings = SampleMatch.Settings(map: type);
        // Runs before the table is set, so the game is created with the changed settings.
        change?.Invoke(settings);
        MapTable table = MapTable.Set(map ?? BuiltInMaps.Read(type), settings);
        table.MapViewController.SceneObject.GetBelow<GroundPictures>()!.Finish();
        table.Deal();
        stage.Step(2);
        // The number is an index into the list of nations, not an id, and wraps round: on a map of
        // 20 nations, 25 leads to index 5. With 0 the camera isn't moved here.
        if (near > 0)
            table.CameraController.MoveToNation(table.Game.Map.Nations[near % table.Game.Map.Nations.Count], 1, immediate: true);
        return table;
    }
}
