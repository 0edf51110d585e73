using System.Diagnostics;
using SkiaSharp;

namespace EmberAndOath.Playthrough;

/// <summary>
/// The real game in its window. Frames last as long as this machine needs for them, so everything here waits for what it
/// wants to see and never for a number of them.
/// </summary>
internal sealed class LiveGame(string pictures, string note) : Hands
{
    /// <summary>Seconds that a slow machine may take for one thing.</summary>
    private const double PATIENCE = 120;

    public MatchHand Hand => new(this);

    /// <summary>What must be known after the next start of the program.</summary>
    public string Note
    {
        get => File.ReadAllText(note);
        set => File.WriteAllText(note, value);
    }

    public override void Step(int frames = 1, double seconds = FRAME)
    {
        for (; frames > 0; frames--)
            StepSeconds(seconds > FRAME ? seconds : 0);
    }

    /// <summary>Counts from the frame that sees what the hands have just done. After long frames the game's own clock is behind.</summary>
    public override void StepSeconds(double seconds)
    {
        NextFrame();
        float now = GameTime.Now, realNow = GameTime.RealNow;
        while (GameTime.Now - now < seconds || GameTime.RealNow - realNow < seconds)
            NextFrame();
    }

    public override void StepUntil(Func<bool> condition, double seconds = PATIENCE)
    {
        for (long start = Stopwatch.GetTimestamp(); !condition(); Step())
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > Math.Max(seconds, PATIENCE))
                throw new TimeoutException($"Waited in vain for {Math.Max(seconds, PATIENCE)} seconds");
        }
    }

    /// <summary>Clicks a button by its text, as soon as it is there.</summary>
    public void Press(LocKey text)
    {
        EmberButton? button = null;
        StepUntil(() => (button = FindButton(text)) != null);
        Click(button!);
    }

    /// <summary>Clicks a control as soon as it can be reached.</summary>
    public void Press(Control control)
    {
        StepUntil(() => CanClick(control));
        Click(control);
    }

    /// <summary>Waits for a view.</summary>
    public T See<T>() where T : Component
    {
        T? view = null;
        StepUntil(() => (view = Scenes.FindFirst<T>()) != null);
        return view!;
    }

    /// <summary>Waits until a scene is there and its doors are open.</summary>
    public void ArriveIn(string scene) => StepUntil(() => ChangeSceneController.Instance.MainScene == scene && Scenes.FindFirst<Doors>() == null);

    /// <summary>Waits until the player's wish to leave the program has come true.</summary>
    public static void WaitForEnd()
    {
        for (long start = Stopwatch.GetTimestamp(); Desktop.NextFrame();)
        {
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > PATIENCE)
                throw new TimeoutException("The game doesn't end");
        }
    }

    /// <summary>Keeps the next frame as it is in the window.</summary>
    public void TakePicture(string name)
    {
        SKImage? frame = null;
        Desktop.FrameDrawn = window => frame = window.Snapshot();
        Desktop.Window!.Exposed!();   // so that there is a next frame even if nothing moves
        StepUntil(() => frame != null);
        Desktop.FrameDrawn = null;

        using SKData data = frame!.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(pictures);
        string file = Path.Combine(pictures, name + ".png");
        File.WriteAllBytes(file, data.ToArray());
        Console.WriteLine($"  {file}");
    }

    private static void NextFrame()
    {
        if (!Desktop.NextFrame())
            throw new InvalidOperationException("The game has ended");
    }

    private static EmberButton? FindButton(LocKey text)
    {
        string wanted = Localization.Say(text);
        return Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<EmberButton>())
            .FirstOrDefault(button => button.Text == wanted && Pointers.CanReach(button.SceneObject, MiddleOf(button)));
    }
}
