namespace EmberAndOath.Client;

public static class Program
{
    public static void Main(string[] args)
    {
        ResourcesController.ReadAhead();
        using SoundDevice sound = SoundDevice.Open();
        Desktop.Run(new WindowSettings { Title = "Ember & Oath", Offscreen = args.Contains("-offscreen") }, Start);
    }

    private static void Start()
    {
        if (PersistentData.GetArg("-server") is { } server)
            ServiceSettings.Current = ServiceSettings.Current.WithServer(server);
        string? watchedMap = PersistentData.GetArg("--watch"), scene = watchedMap != null ? Constants.GAME_SCENE : PersistentData.GetArg("-scene");
        Data.SetData(watchedMap != null ? WatchedMatch.Prepare(Enum.Parse<MapType>(watchedMap)) : new Data { mockGame = scene != null });
        ResourcesController.LoadsOnDemand = scene != null;

        SettingsController.InitializeTargetFramerate();
        GameScenes.DefineAll();
        Scenes.Load(StartScene.NAME, StartScene.Build);
        if (scene != null)
            Scenes.Load(scene);
    }
}
