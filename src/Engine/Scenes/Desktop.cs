using System.Diagnostics;
using SDL;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Runs the game in a window until the player closes it or <see cref="Quit"/> is called.</summary>
public static class Desktop
{
    private static readonly FramePace idle = new(60);
    private static bool isQuitting, isExposed;
    private static long lastFrame;

    /// <summary>The window while the game runs; none in tests.</summary>
    public static Window? Window { get; private set; }

    /// <summary>Called with each frame that was drawn, before it is shown.</summary>
    public static Action<Window>? FrameDrawn { get; set; }

    /// <summary>Plays in place of a person, once everything has started. It lets time pass with <see cref="NextFrame"/>.</summary>
    public static Action? Player { get; set; }

    public static void Quit() => isQuitting = true;

    /// <summary>Shows a web page in the system's browser. No shell sees the address.</summary>
    public static void OpenPage(Uri page)
    {
        if (!SDL3.SDL_OpenURL(page.AbsoluteUri))
            Log.Error($"No browser could be opened: {SDL3.SDL_GetError()}");
    }

    public static void Run(WindowSettings settings, Action start)
    {
        using Window window = Window.Open(settings);
        Window = window;
        Log.Info($"Drawing {window.Width} × {window.Height} by {window.Backend}{(window.IsOffscreen ? ", off screen" : "")}");
        isExposed = true;
        window.Exposed = () => isExposed = true;
        window.Resized = () => Screen.SetSize(window.Width, window.Height);
        window.FocusChanged = () => GameLoop.FocusChanged.Invoke(window.HasFocus);
        window.Paused = () => GameLoop.Paused.Invoke(true);
        window.Resumed = () => GameLoop.Paused.Invoke(false);
        Screen.SetSize(window.Width, window.Height);
        start();

        lastFrame = Stopwatch.GetTimestamp();
        Player?.Invoke();
        while (NextFrame()) { }

        GameLoop.Quitting.Invoke();
        SharedState.Reset();
        Window = null;
    }

    /// <returns>False once the game shall end.</returns>
    public static bool NextFrame()
    {
        if (isQuitting || !Window!.PumpEvents(Pointers.Input))
            return false;

        long now = Stopwatch.GetTimestamp();
        GameLoop.Step(Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds);
        lastFrame = now;
        if (Window.IsMinimised || !(GameLoop.NeedsDrawing || isExposed))
        {
            // What is on the screen is still right.
            idle.Wait();
            return true;
        }

        isExposed = false;
        SKCanvas canvas = Window.BeginFrame();
        GameLoop.Draw(canvas);
        FrameDrawn?.Invoke(Window);
        Window.EndFrame();
        return true;
    }
}
