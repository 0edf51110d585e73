using System.Diagnostics;
using SDL;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Runs the game in a window until the player closes it or <see cref="Quit"/> is called.</summary>
public static class Desktop
{
    private static bool isQuitting;

    /// <summary>The window while the game runs; none in tests.</summary>
    public static Window? Window { get; private set; }

    /// <summary>Called with each frame that was drawn, before it is shown.</summary>
    public static Action<Window>? FrameDrawn { get; set; }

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
        bool isExposed = true;
        window.Exposed = () => isExposed = true;
        window.Resized = () => Screen.SetSize(window.Width, window.Height);
        window.FocusChanged = () => GameLoop.FocusChanged.Invoke(window.HasFocus);
        window.Paused = () => GameLoop.Paused.Invoke(true);
        window.Resumed = () => GameLoop.Paused.Invoke(false);
        Screen.SetSize(window.Width, window.Height);
        start();

        var idle = new FramePace(60);
        long last = Stopwatch.GetTimestamp();
        while (!isQuitting && window.PumpEvents(Pointers.Input))
        {
            long now = Stopwatch.GetTimestamp();
            GameLoop.Step(Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
            if (window.IsMinimised || !(GameLoop.NeedsDrawing || isExposed))
            {
                // What is on the screen is still right.
                idle.Wait();
                continue;
            }

            isExposed = false;
            SKCanvas canvas = window.BeginFrame();
            GameLoop.Draw(canvas);
            FrameDrawn?.Invoke(window);
            window.EndFrame();
        }

        GameLoop.Quitting.Invoke();
        SharedState.Reset();
        Window = null;
    }
}
