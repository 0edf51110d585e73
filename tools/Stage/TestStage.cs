using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// The whole engine without a window: builds any tree, steps frames with clocks of its own, and draws to a picture. Every
/// stage starts with all shared state as new.
/// </summary>
public sealed class TestStage : Hands, IDisposable
{
    private readonly List<string> errors = [];
    private LogLevel leastToPrint = LogLevel.WARNING;   // tests needn't print more
    private double milliseconds = 1_700_000_000_000;

    public TestStage(int width = 1920, int height = 1080)
    {
        SharedState.Reset();
        Log.Write = Listen;
        WallClock.Source = () => (long)milliseconds;
        Chance.ForLooks = new Random(1);
        Screen.SetSize(width, height);
        Scenes.Load("Start", _ => { });
        Canvas canvas = Scenes.Active.Root.AddChild(new Canvas("Stage"));
        Root = canvas.SceneObject;
    }

    /// <summary>A canvas over the whole screen.</summary>
    public SceneObject Root { get; }

    /// <summary>Errors that were logged so far.</summary>
    public IReadOnlyList<string> Errors => errors;

    public T Add<T>(T widget) where T : Widget => Root.AddChild(widget);

    /// <summary>Milliseconds since 1970.</summary>
    public void SetClock(long time) => milliseconds = time;

    public override void Step(int frames = 1, double seconds = FRAME)
    {
        for (int i = 0; i < frames; i++)
        {
            milliseconds += seconds * 1000;
            GameLoop.Step(seconds);
        }
    }

    /// <summary>The visible labels whose text doesn't fit its room.</summary>
    public IReadOnlyList<string> TextsCutOff()
    {
        Step();
        return [.. Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<Label>()).Where(label => label.IsCutOff)
            .Select(label => $"{label.SceneObject.Path}: \"{label.Text}\"")];
    }

    public Picture Draw()
    {
        Step();
        var bitmap = new SKBitmap(new SKImageInfo(Screen.Width, Screen.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        GameLoop.Draw(canvas);
        return new Picture(bitmap);
    }

    public void Dispose()
    {
        leastToPrint = LogLevel.ERROR;   // animations and routines that end too early log warnings
        SharedState.Reset();
    }

    private void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.ERROR)
            errors.Add(line);
        if (level >= leastToPrint)
            Log.WriteToConsole(level, line);
    }
}
