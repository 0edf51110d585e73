using System.Diagnostics;
using SkiaSharp;

namespace EmberAndOath.Playthrough;

/// <summary>
/// The real game in its window, for one player. Wait for what you want to see, never for a number of frames. Frames are only
/// drawn for pictures, because drawing takes most of the time without a graphics chip.
/// </summary>
internal sealed class LiveGame(Sitting sitting) : Hands
{
    /// <summary>Real seconds to wait for one thing at least, because a busy machine may be much slower than the game's clock.</summary>
    private const double PATIENCE = 30;

    /// <summary>1 is the player with whom the story begins. Others are started by <see cref="Join"/>.</summary>
    public int Player => sitting.Player;

    public Notes Notes { get; } = new(sitting.Folder);

    public StoryClock Clock { get; } = new();

    public StoryLog Log { get; } = new();

    /// <summary>Seconds of each frame while it waits for something.</summary>
    public double WaitingFrame { get; set; } = 1.0 / 30;

    /// <summary>Runs one frame of the given seconds. False once the program is to end.</summary>
    public Func<double, bool> RunFrame { get; set; } = Desktop.Step;

    public MatchHand Hand => new(this);

    /// <summary>How the story goes on after this run of the program.</summary>
    public (string Method, bool CutsPower)? Sequel { get; private set; }

    public override void Step(int frames = 1, double seconds = FRAME)
    {
        for (; frames > 0; frames--)
        {
            if (!TryStep(seconds))
                throw new InvalidOperationException("The game has ended");
        }
    }

    /// <summary>First runs a frame in which the game handles the latest input, and counts from there.</summary>
    public override void StepSeconds(double seconds)
    {
        Step();
        float start = GameTime.RealNow;
        while (GameTime.RealNow - start < seconds)
            Step(1, WaitingFrame);
    }

    public override void StepUntil(Func<bool> condition, double seconds = 30)
    {
        long start = Stopwatch.GetTimestamp();
        float gameStart = GameTime.RealNow;
        while (!condition())
        {
            double waited = Stopwatch.GetElapsedTime(start).TotalSeconds;
            if (waited > PATIENCE && (GameTime.RealNow - gameStart > seconds || waited > 4 * Math.Max(seconds, PATIENCE)))
                throw new TimeoutException(FormattableString.Invariant($"Waited in vain for {waited:0} seconds"));
            Step(1, WaitingFrame);
        }
    }

    /// <summary>Waits until a scene is there and its doors are open.</summary>
    public void ArriveIn(string scene) =>
        StepUntil(() => ChangeSceneController.Instance.MainScene == scene && Scenes.FindFirst<Doors>() == null, 120);

    /// <summary>Waits until another player of the story has written a note.</summary>
    public string WaitForNote(string name)
    {
        bool wasReal = Clock.IsReal;
        Clock.IsReal = true;   // the other one needs real time to get there
        StepUntil(() => Notes[name] != null, 300);
        Clock.IsReal = wasReal;
        return Notes[name]!;
    }

    /// <summary>Starts the program once more, for another player with files of their own. Both games run until both are done.</summary>
    /// <param name="play">A method of the story, as for all that follow.</param>
    public void Join(int player, Action<LiveGame> play) => Cue.Give(Cue.JOIN, $"{player} {NameOf(play)}");

    /// <summary>Once the current method has returned, the program ends normally and is started again.</summary>
    public void ThenRestart(Action<LiveGame> play) => Sequel = (NameOf(play), false);

    /// <summary>The same, but the program is killed without a warning.</summary>
    public void ThenCutPower(Action<LiveGame> play) => Sequel = (NameOf(play), true);

    /// <summary>Waits until the program has ended, after the player has quit.</summary>
    public void WaitForEnd()
    {
        long start = Stopwatch.GetTimestamp();
        while (TryStep(WaitingFrame))
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > PATIENCE)
                throw new TimeoutException("The game doesn't end");
        }
    }

    /// <summary>Waits for animations to end and draws the window. The picture is saved if the story has a folder for it.</summary>
    public void TakePicture(string name, double afterSeconds = 0.6)
    {
        StepSeconds(afterSeconds);
        Draw(name, sitting.Pictures);
    }

    /// <summary>Draws the window as it is now.</summary>
    /// <param name="folder">Empty to save no picture.</param>
    public void Draw(string name, string folder)
    {
        SKImage? frame = null;
        Desktop.Draw(window => frame = folder.Length > 0 ? window.Snapshot() : null);
        if (frame is null)
            return;

        string file = Path.Combine(folder, $"{sitting.Story}.{name}{(Player > 1 ? $".{Player}" : "")}.png");
        using (frame)
        using (var picture = new Picture(SKBitmap.FromImage(frame)))
            picture.Save(file);
        Console.WriteLine($"  {file}");
    }

    /// <returns>False once the program is to end.</returns>
    public bool TryStep(double seconds)
    {
        seconds = Clock.NextFrame(seconds);
        long start = Stopwatch.GetTimestamp();
        bool goesOn = RunFrame(seconds);
        SeenScreens.Look(Stopwatch.GetElapsedTime(start));
        Log.ThrowOnError();
        return goesOn;
    }

    private static string NameOf(Action<LiveGame> play) => play.Method.DeclaringType!.IsAssignableTo(typeof(Story)) && play.Method.Name[0] != '<'
        ? play.Method.Name
        : throw new ArgumentException("Another process goes on from here, and it can only find a method of the story by its name");
}
