using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// The whole engine without a window: builds any tree, steps frames with clocks of its own, plays the player's hands, and
/// draws to a picture. Every stage starts with all shared state as new.
/// </summary>
public sealed class TestStage : IDisposable
{
    public const double FRAME = 1.0 / 60;

    private readonly List<string> errors = [];
    private double milliseconds = 1_700_000_000_000;

    public TestStage(int width = 1920, int height = 1080)
    {
        SharedState.Reset();
        Log.Write = Listen;
        WallClock.Source = () => (long)milliseconds;
        Screen.SetSize(width, height);
        Scenes.Load("Start", _ => { });
        Canvas canvas = Scenes.Active.Root.AddChild(new Canvas("Stage"));
        Root = canvas.SceneObject;
    }

    /// <summary>A canvas over the whole screen.</summary>
    public SceneObject Root { get; }

    /// <summary>Errors that were logged so far.</summary>
    public IReadOnlyList<string> Errors => errors;

    public Input Input => Pointers.Input;

    public T Add<T>(T widget) where T : Widget => Root.AddChild(widget);

    /// <summary>Lets frames pass.</summary>
    public void Step(int frames = 1, double seconds = FRAME)
    {
        for (int i = 0; i < frames; i++)
        {
            milliseconds += seconds * 1000;
            GameLoop.Step(seconds);
        }
    }

    public void StepSeconds(double seconds) => Step((int)Math.Ceiling(seconds / FRAME));

    /// <summary>Steps until something is true; fails if that takes longer than the given time of the game.</summary>
    public void StepUntil(Func<bool> condition, double seconds = 30)
    {
        for (int left = (int)(seconds / FRAME); left > 0; left--)
        {
            if (condition())
                return;
            Thread.Sleep(1);   // files are read meanwhile, in real time
            Step();
        }

        throw new TimeoutException($"Still waiting after {seconds} seconds");
    }

    /// <summary>Taps the middle of a widget with the mouse, wherever that leads.</summary>
    public void Click(Widget widget) => Click(MiddleOf(widget));

    public void Click(Vector2 position)
    {
        Input.MoveMouse(position);
        Step();
        Input.Press(MouseButton.LEFT);
        Step();
        Input.Release(MouseButton.LEFT);
        Step();
    }

    /// <summary>Drags with the mouse in a few steps.</summary>
    public void Drag(Vector2 from, Vector2 to, int steps = 6)
    {
        Input.MoveMouse(from);
        Step();
        Input.Press(MouseButton.LEFT);
        Step();
        for (int i = 1; i <= steps; i++)
        {
            Input.MoveMouse(Vector2.Lerp(from, to, (float)i / steps));
            Step();
        }

        Input.Release(MouseButton.LEFT);
        Step();
    }

    public void Press(Key key)
    {
        Input.Press(key);
        Step();
        Input.Release(key);
        Step();
    }

    public void Type(string text)
    {
        Input.Type(text);
        Step();
    }

    /// <summary>Whether a click on the middle of a control reaches it and does something.</summary>
    public bool CanClick(Control control)
    {
        Step();
        return control.SceneObject.ActiveInHierarchy && control.CanBeUsed && Pointers.CanReach(control.SceneObject, MiddleOf(control));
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

    public static Vector2 MiddleOf(Widget widget)
    {
        Vector3 middle = widget.Transform.ToWorld(new Vector3((widget.Rect.Min + widget.Rect.Max) / 2, 0));
        return new Vector2(middle.X, middle.Y);
    }

    public void Dispose() => SharedState.Reset();

    private void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.ERROR)
            errors.Add(line);
        if (level != LogLevel.INFO)   // what goes as it should is nothing to read here
            Log.WriteToConsole(level, line);
    }
}
