using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>The window as the game sees it, in pixels.</summary>
public static class Screen
{
    private const int USUAL_FRAME_RATE = 60;

    public static int Width { get; private set; } = 1920;

    public static int Height { get; private set; } = 1080;

    /// <summary>The part that no notch or rounded corner covers, from the bottom left.</summary>
    public static SKRect SafeArea { get; private set; } = new(0, 0, 1920, 1080);

    /// <summary>Frames a second at most, however many the display could show.</summary>
    public static int TargetFrameRate { get; set; } = USUAL_FRAME_RATE;

    /// <summary>There is no graphics chip, so widgets keep what they look like as pixels.</summary>
    public static bool IsDrawnByProcessor { get; set; }

    public static Signal Resized { get; set; } = new();

    public static void SetSize(int width, int height)
    {
        if (width == Width && height == Height)
            return;

        Width = width;
        Height = height;
        SafeArea = new SKRect(0, 0, width, height);
        ScreenScaler.Apply();
        Resized.Invoke();
    }

    internal static void Reset()
    {
        Resized = new();
        TargetFrameRate = USUAL_FRAME_RATE;
        IsDrawnByProcessor = false;
        Width = 1920;
        Height = 1080;
        SafeArea = new SKRect(0, 0, Width, Height);
    }
}

/// <summary>
/// The one scale that all screen canvases share: as many units as <see cref="ReferenceResolution"/> says fit the height
/// of the window. So a view can move from one canvas to another without jumping.
/// </summary>
public static class ScreenScaler
{
    public static readonly Vector2 DEFAULT_RESOLUTION = new(3840, 2160);

    private static Vector2 referenceResolution = DEFAULT_RESOLUTION;

    public static Vector2 ReferenceResolution
    {
        get => referenceResolution;
        set
        {
            if (referenceResolution == value)
                return;

            referenceResolution = value;
            Apply();
        }
    }

    /// <summary>Pixels for one unit.</summary>
    public static float Scale => Screen.Height / referenceResolution.Y;

    internal static void Apply()
    {
        foreach (Canvas canvas in Canvas.Shown)
            canvas.FitScreen();
    }

    internal static void Reset() => referenceResolution = DEFAULT_RESOLUTION;
}
