using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Measures that depend on the size and shape of the window.</summary>
public static class ScreenHelper
{
    public const float MIN_WIDTH_SCALE_FACTOR = 1.4f;
    public const float CONTENT_SCALE_FACTOR = 0.85f;
    public const float MIN_RATIO = 4f / 3;
    public const float ASPECT_RATIO_16_9 = 16f / 9;
    public const float MAX_RATIO = ASPECT_RATIO_16_9;

    private const float WIDE_RATIO = 1.59f;

    static ScreenHelper() => SharedState.Register(static () => SafeAreasByDevice = null);

    /// <summary>Safe areas from the server, for device models that report a wrong one.</summary>
    public static IReadOnlyDictionary<string, SKRect>? SafeAreasByDevice { get; set; }

    private static float Ratio => (float)Screen.Width / Screen.Height;

    public static bool IsWideScreen() => Ratio >= WIDE_RATIO;

    /// <summary>The diagonal in inches.</summary>
    public static float GetScreenSize() =>
        MathF.Sqrt((float)Screen.Width * Screen.Width + (float)Screen.Height * Screen.Height) / (Desktop.Window?.DotsPerInch ?? 96);

    /// <summary>
    /// The factor for the interface's reference resolution: 1 from 16:9 on, growing to 1.4 at 4:3 for narrower windows.
    /// </summary>
    public static float GetResolutionScaleFactor() =>
        1 + (MIN_WIDTH_SCALE_FACTOR - 1) * (1 - Math.Clamp((Ratio - MIN_RATIO) / (MAX_RATIO - MIN_RATIO), 0, 1));

    public static float GetBottomSafeAreaHeightInPixels() => Screen.SafeArea.Top;

    /// <summary>The part of the window that no notch or system bar covers, in pixels from the bottom left.</summary>
    public static SKRect GetSafeArea() => SafeAreasByDevice?.GetValueOrDefault(DeviceUtils.DeviceModel, Screen.SafeArea) ?? Screen.SafeArea;
}
