using System.Reflection;

namespace EmberAndOath.Playthrough;

/// <summary>What one player plays between a start of the program and its end: one method of a story, in a process of its own.</summary>
/// <param name="Folder">Holds the story's notes and the files of all its players.</param>
/// <param name="Pictures">The folder for pictures. Empty for none.</param>
internal sealed record Sitting(string Story, string Method, int Player, string Folder, string Pictures)
{
    public const string ARGUMENT = "--sitting";

    private const int LINES_OF_LOG = 40;

    private volatile bool isDismissed;

    public string[] Arguments => [ARGUMENT, Story, Method, Player.ToString(), Folder, Pictures];

    public static Sitting? Read(string[] args) => args is [ARGUMENT, var story, var method, var player, var folder, var pictures]
        ? new Sitting(story, method, int.Parse(player), folder, pictures)
        : null;

    /// <summary>Runs the program in this process.</summary>
    public bool Run(Story story)
    {
        Folders.Persistent = Path.Combine(Folder, $"player{Player}", "persistent");
        Folders.Cache = Path.Combine(Folder, $"player{Player}", "cache");
        new Thread(WaitForDismissal) { IsBackground = true }.Start();

        var game = new LiveGame(this);
        Log.Write = game.Log.Write;
        WallClock.Source = () => game.Clock.Milliseconds;
        RulesHost.Random = new Random(Player);
        Chance.ForLooks = new Random(Player);
        string[] arguments = ["-offscreen", .. story.Prepare(game)];
        PersistentData.Arguments = arguments;

        bool hasPassed = false;
        Desktop.Player = () =>
        {
            hasPassed = TryToPlay(story, game);
            Desktop.Quit();
        };
        Client.Program.Main(arguments);
        if (hasPassed)
            game.Log.ThrowOnError();
        return hasPassed;
    }

    private bool TryToPlay(Story story, LiveGame game)
    {
        Screen.IsDrawnByProcessor = false;   // otherwise some details are only drawn after several frames without movement
        try
        {
            FindMethod(story)(game);
            HandOver(game);
            return true;
        }
        catch (Exception error)
        {
            if (!isDismissed)
                Report(error, game);
            return false;
        }
    }

    private Action<LiveGame> FindMethod(Story story)
    {
        const BindingFlags ANY = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;
        for (Type type = story.GetType(); ; type = type.BaseType!)
        {
            if (type.GetMethod(Method, ANY, [typeof(LiveGame)]) is { } method)
                return method.CreateDelegate<Action<LiveGame>>(method.IsStatic ? null : story);
        }
    }

    private void HandOver(LiveGame game)
    {
        if (game.Sequel is { } sequel)
            Cue.Give(sequel.CutsPower ? Cue.CUT_POWER : Cue.RESTART, sequel.Method);
        else
            Cue.Give(Cue.DONE);

        game.Clock.IsReal = true;
        while (game.Sequel is not { CutsPower: false } && !isDismissed && game.TryStep(0.05)) { }
    }

    // The input is closed at the end of the story, and also when the process that started this one has gone.
    private void WaitForDismissal()
    {
        Console.In.ReadToEnd();
        isDismissed = true;
        Desktop.Quit();
    }

    private void Report(Exception error, LiveGame game)
    {
        foreach (string line in game.Log.Lines.TakeLast(LINES_OF_LOG))
            Console.WriteLine($"  log: {line}");
        Console.WriteLine($"  player {Player}: {error}");
        Console.WriteLine($"  on the screen: {string.Join(" | ", Eyes.Texts().Distinct())}");
        game.Draw("Failed", Pictures.Length > 0 ? Pictures : Path.Combine(Path.GetTempPath(), "ember-and-oath-pictures"));
    }
}
