/*
 * Starts the game from the command line. Main checks the arguments, opens the sound and runs the
 * window, which calls Start. Start settles the server, the match data and the resources before it
 * loads the first scene, because scenes rely on them.
 */
namespace EmberAndOath.Client;

public static class Program
{
    private const string TITLE = "Ember & Oath";

    public static int Main(string[] args)
    {
        // Without an error stream, as in a Windows program without a console, a crash would go
        // unseen, so a notice shows it.
        if (Console.OpenStandardError() == Stream.Null)
            AppDomain.CurrentDomain.UnhandledException += static (_, crash) => CrashNotice.Show(TITLE, (Exception)crash.ExceptionObject);
        // A watched match without a valid map ends here with exit code 1, before a window opens.
        if (args.Contains(WatchedMatch.ARGUMENT) && WatchedMatch.AskedMap is null)
        {
            Console.Error.WriteLine($"{WatchedMatch.ARGUMENT} takes one of these maps: {string.Join(", ", MapView.mapTypes)}");
            return 1;
        }

        using SoundDevice sound = SoundDevice.Open();
        // Returns when the game ends; only then is the sound device released.
        Desktop.Run(new WindowSettings { Title = TITLE, Icon = "Icon.ico", Offscreen = args.Contains("-offscreen") }, Start);
        return 0;
    }

    private static void Start()
    {
        if (PersistentData.GetArg("-server") is { } server)
            ServiceSettings.Current = ServiceSettings.Current.WithServer(server);
        MapType? watchedMap = WatchedMatch.AskedMap;
        // A watched map takes precedence over -scene. Without either, scene stays null and the
        // game begins at the start scene as usual.
        string? scene = watchedMap != null ? Constants.GAME_SCENE : PersistentData.GetArg("-scene");
        Data.SetData(watchedMap is { } map ? WatchedMatch.Prepare(map) : new Data { mockGame = scene != null });
        ResourcesController.LoadsOnDemand = scene != null;
        ResourcesController.ProvideForStart();

        WindowController.Restore();
        SettingsController.InitializeTargetFramerate();
        // A second copy gets only a scene of its own, and the game's scenes aren't even defined.
        if (PersistentData.IsUsedByAnotherCopy)
        {
            Scenes.Load(StartScene.NAME, StartScene.BuildForSecondCopy);
            return;
        }

        // Needed before a scene can be loaded by its name alone, as below.
        GameScenes.DefineAll();
        Scenes.Load(StartScene.NAME, StartScene.Build);
        if (scene != null)
            Scenes.Load(scene);
    }
}
