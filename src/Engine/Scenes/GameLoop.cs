using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// One frame after the other: pointer events, first starts, updates, routines, late updates, layout, drawing.
/// Everything runs on one thread.
/// </summary>
public static class GameLoop
{
    /// <summary>Seconds of game time between two fixed updates.</summary>
    public const double FIXED_STEP = 0.02;

    private static double fixedTime;

    /// <summary>Raised with true when the window was minimised or hidden, with false when it is back.</summary>
    public static Signal<bool> Paused { get; set; } = new();

    public static Signal<bool> FocusChanged { get; set; } = new();

    /// <summary>The last chance to save.</summary>
    public static Signal Quitting { get; set; } = new();

    /// <summary>Seconds of game time since the last fixed update. What moves in fixed steps is drawn so much further on.</summary>
    public static float SinceFixedUpdate => (float)(GameTime.ExactNow - fixedTime);

    /// <summary>Whether anything looks different from the last picture.</summary>
    public static bool NeedsDrawing => Canvas.AnyChanged || WorldPainter.NeedsDrawing;

    /// <summary>Everything of a frame but the drawing.</summary>
    public static void Step(double seconds)
    {
        GameTime.Advance(seconds);
        MainThread.RunPosted();
        Pointers.Process();
        UpdateLists.Start();
        RunFixedUpdates();
        UpdateLists.Update();
        RoutineRunner.Run();
        UpdateLists.LateUpdate();
        Scenes.DestroyDue();
        LayoutPass.Run();
        Pointers.Input.NextFrame();
    }

    /// <summary>Draws everything that is on the screen, pixel for pixel from the top left.</summary>
    /// <param name="canFollow">Whether another frame follows soon, so that new widgets may still lack some pictures.</param>
    public static void Draw(SKCanvas canvas, bool canFollow = false)
    {
        LatePictures.BeginFrame(canFollow);
        canvas.Clear(SKColors.Black);
        WorldPainter.DrawScreen(canvas);
        CanvasPainter.DrawScreen(canvas);
        LatePictures.EndFrame();
    }

    internal static void Reset()
    {
        fixedTime = 0;
        Paused = new();
        FocusChanged = new();
        Quitting = new();
    }

    private static void RunFixedUpdates()
    {
        if (!UpdateLists.HasFixedUpdates)
        {
            fixedTime = GameTime.ExactNow;
            return;
        }

        for (; fixedTime + FIXED_STEP <= GameTime.ExactNow; fixedTime += FIXED_STEP)
            UpdateLists.FixedUpdate();
    }
}
