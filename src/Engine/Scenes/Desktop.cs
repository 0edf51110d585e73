using System.Diagnostics;
using SDL;

namespace EmberAndOath.Engine;

/// <summary>Runs the game in a window until the player closes it or <see cref="Quit"/> is called.</summary>
public static class Desktop
{
    /// <summary>Milliseconds between two frames of a window that nobody sees. Timers and messages needn't be quicker there.</summary>
    private const int HIDDEN_PAUSE = 100;

    private static volatile bool isQuitting;
    private static bool isExposed;
    private static long lastFrame;

    /// <summary>The window while the game runs; null in tests.</summary>
    public static Window? Window { get; private set; }

    /// <summary>Plays in place of a person, once everything has started. It lets time pass with <see cref="Step"/>.</summary>
    public static Action? Player { get; set; }

    public static void Quit() => isQuitting = true;

    /// <summary>Shows a web page in the system's browser. No shell sees the address.</summary>
    public static void OpenPage(Uri page)
    {
        if (!SDL3.SDL_OpenURL(page.AbsoluteUri))
            Log.Error($"No browser could be opened: {SDL3.SDL_GetError()}");
    }

    /// <summary>Shows a message of the system and waits until the player has closed it. It needs no window.</summary>
    public static unsafe void ShowError(string title, string text) =>
        SDL3.SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    public static void Run(WindowSettings settings, Action start)
    {
        Memory.ReturnLargeBlocksAtOnce();
        using Window window = Window.Open(settings);
        Window = window;
        Log.Info($"Drawing {window.Width} × {window.Height} by {window.Backend}{(window.IsOffscreen ? ", off screen" : "")}");
        isExposed = true;
        window.Exposed = () => isExposed = true;
        window.Held = ShowFrame;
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

    /// <summary>Everything of a frame but the drawing.</summary>
    /// <returns>False once the game shall end.</returns>
    public static bool Step(double seconds)
    {
        if (!DeliverEvents())
            return false;

        GameLoop.Step(seconds);
        return true;
    }

    /// <param name="beforeItIsShown">The only moment at which the frame's pixels can be read. They are complete then.</param>
    public static void Draw(Action<Window>? beforeItIsShown = null)
    {
        isExposed = false;
        GameLoop.Draw(Window!.BeginFrame(), canFollow: beforeItIsShown is null);
        beforeItIsShown?.Invoke(Window);
        Window.EndFrame();
    }

    /// <summary>One round of the loop: a frame, its drawing if anything looks different, and the wait for the next one.</summary>
    /// <returns>False once the game shall end.</returns>
    public static bool NextFrame()
    {
        if (!DeliverEvents())
            return false;

        ShowFrame();
        return true;
    }

    private static bool DeliverEvents() => !isQuitting && Window!.PumpEvents(Pointers.Input);

    private static void ShowFrame()
    {
        long now = Stopwatch.GetTimestamp();
        GameLoop.Step(Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds);
        lastFrame = now;
        if (!Window!.IsMinimised && (GameLoop.NeedsDrawing || isExposed))
            Draw();
        else
            Thread.Sleep(Window.IsMinimised ? HIDDEN_PAUSE : 1000 / Screen.TargetFrameRate);   // what is on the screen is still right
    }
}
