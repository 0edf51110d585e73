namespace EmberAndOath.Client;

/// <summary>The player's settings for the window: size, full screen and frame. Every change is stored at once.</summary>
public static class WindowController
{
    public const string WINDOW_WIDTH = "WINDOW_WIDTH", WINDOW_HEIGHT = "WINDOW_HEIGHT", FULL_SCREEN = "FULL_SCREEN";

    // The size to which the window was dragged. Full screen keeps the size that was chosen in the settings.
    private const string DRAGGED_WIDTH = "DRAGGED_WIDTH", DRAGGED_HEIGHT = "DRAGGED_HEIGHT";

    public static ScreenResolution Resolution
    {
        get => new(Screen.Width, Screen.Height, Screen.TargetFrameRate);
        set
        {
            PersistentData.SetInt(WINDOW_WIDTH, value.Width);
            PersistentData.SetInt(WINDOW_HEIGHT, value.Height);
            PersistentData.DeleteKey(DRAGGED_WIDTH);
            PersistentData.Save();
            Desktop.Window?.Resize(value.Width, value.Height);
        }
    }

    public static bool FullScreen
    {
        get => Desktop.Window?.Fullscreen ?? PersistentData.GetBool(FULL_SCREEN, false);
        set
        {
            PersistentData.SetBool(FULL_SCREEN, value);
            PersistentData.Save();
            Desktop.Window?.Fullscreen = value;
        }
    }

    /// <summary>
    /// The sizes that the display offers, as far as the window fits on it with its frame, and the window's current size, to which it may
    /// have been dragged. The smallest is first.
    /// </summary>
    public static List<ScreenResolution> FindResolutions()
    {
        HashSet<(int Width, int Height)> sizes = [.. Desktop.Window?.FindDisplaySizes() ?? []];
        if (!FullScreen && Desktop.Window is { Room: var room })
        {
            var first = new WindowSettings();
            sizes.RemoveWhere(size => size.Width > room.Width || size.Height > room.Height);
            sizes.Add((Math.Min(first.Width, room.Width), Math.Min(first.Height, room.Height)));   // the way back to the first size
        }
        sizes.Add((Screen.Width, Screen.Height));
        return [.. sizes.Order().Select(size => Resolution with { Width = size.Width, Height = size.Height })];
    }

    /// <summary>Applies the stored settings when the program starts.</summary>
    public static void Restore()
    {
        if (Desktop.Window is not { } window)
            return;

        ApplyFrame();   // first, because it moves the window

        Restore(WINDOW_WIDTH, WINDOW_HEIGHT, window.Resize);
        Restore(DRAGGED_WIDTH, DRAGGED_HEIGHT, window.ResizeFloating);
        if (PersistentData.GetBool(FULL_SCREEN, false))
            window.Fullscreen = true;
        GameLoop.Quitting += KeepDraggedSize;
    }

    /// <summary>Hides or shows the frame, as <see cref="SettingsController.BorderlessWindow"/> says.</summary>
    public static void ApplyFrame()
    {
        if (SettingsController.BorderlessWindow && BorderlessWindow.framed)
            BorderlessWindow.SetFramelessWindow();
        else if (!SettingsController.BorderlessWindow && !BorderlessWindow.framed)
            BorderlessWindow.SetFramedWindow();
    }

    // The display may be a smaller one than last time.
    private static void Restore(string widthKey, string heightKey, Action<int, int> resize)
    {
        int width = PersistentData.GetInt(widthKey, 0), height = PersistentData.GetInt(heightKey, 0);
        if (width > 0 && height > 0 && Fits(width, height))
            resize(width, height);
    }

    private static void KeepDraggedSize()
    {
        if (Desktop.Window is not { IsFloating: true } window)
            return;

        PersistentData.SetInt(DRAGGED_WIDTH, window.Width);
        PersistentData.SetInt(DRAGGED_HEIGHT, window.Height);
        PersistentData.Save();
    }

    private static bool Fits(int width, int height) =>
        Desktop.Window?.FindDisplaySizes().Any(size => size.Width >= width && size.Height >= height) == true;
}
