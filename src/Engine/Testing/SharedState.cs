namespace EmberAndOath.Engine;

/// <summary>
/// What exists once in the program, and how it becomes as new. Each project registers its own; every test starts from that.
/// </summary>
public static class SharedState
{
    private static readonly List<Action> RESETS = [];

    public static void Register(Action reset)
    {
        if (!RESETS.Contains(reset))
            RESETS.Add(reset);
    }

    public static void Reset()
    {
        // Scenes end first, while the services that they say goodbye to still exist.
        Scenes.Reset();
        foreach (Action reset in RESETS)
            reset();
        Scenes.Reset();
        GameLoop.Reset();
        GameTime.Reset();
        WallClock.Source = WallClock.SystemTime;
        Chance.ForLooks = Random.Shared;
        Pointers.Reset();
        TextControl.Reset();
        Canvas.Reset();
        WorldPainter.Reset();
        LayoutPass.Reset();
        Screen.Reset();
        ScreenScaler.Reset();
        Atlases.Reset();
        Mixer.Main.Clear();
        MainThread.Clear();
        Log.Write = Log.WriteToConsole;
    }
}
