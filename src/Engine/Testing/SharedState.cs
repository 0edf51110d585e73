namespace EmberAndOath.Engine;

/// <summary>
/// Resets everything that exists once in the program, so that each test starts anew. Each project registers its own resets.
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
