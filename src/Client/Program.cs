namespace EmberAndOath.Client;

public static class Program
{
    public static void Main(string[] args)
    {
        using SoundDevice sound = SoundDevice.Open();
        Desktop.Run(new WindowSettings { Title = "Ember & Oath", Offscreen = args.Contains("--offscreen") }, Start);
    }

    private static void Start()
    {
        SettingsController.InitializeTargetFramerate();
        GameScenes.DefineAll();
        Scenes.Load(StartScene.NAME, StartScene.Build);
    }
}
