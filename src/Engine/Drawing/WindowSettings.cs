namespace EmberAndOath.Engine;

public sealed record WindowSettings
{
    public const int SMALLEST_WIDTH = 1280, SMALLEST_HEIGHT = 720;

    public string Title { get; init; } = "";

    /// <summary>The first size. A window is made smaller when the screen has no room for it.</summary>
    public int Width { get; init; } = 1920;
    public int Height { get; init; } = 1080;

    public bool Fullscreen { get; init; }

    /// <summary>The built-in file of the window's icon. Windows shows the program's own icon instead, in sharper small sizes.</summary>
    public string? Icon { get; init; }

    /// <summary>Draws off screen even if there is a display: for tests and screenshots.</summary>
    public bool Offscreen { get; init; }

    /// <summary>
    /// Waits in <see cref="Window.EndFrame"/>, so that frames keep to the display's rate and to
    /// <see cref="Screen.TargetFrameRate"/>. Without it frames follow as fast as they are drawn.
    /// </summary>
    public bool Vsync { get; init; } = true;
}
