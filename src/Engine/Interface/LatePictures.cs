namespace EmberAndOath.Engine;

/// <summary>
/// Lets a screen come in before all of its pictures are there: other threads unpack them, and the widget is drawn again in
/// the next frame. Only a widget that was never complete may lack some, so nothing flickers that stands on the screen.
/// </summary>
internal static class LatePictures
{
    /// <summary>
    /// How many pixels may be drawn for the first time in one frame: those of eight cards. Skia makes smaller copies on the main thread.
    /// </summary>
    private const float MOST_NEW = 1_200_000;

    private static readonly List<Widget> INCOMPLETE = [];

    private static bool areAllowed, mayBeLeftOut, wasLeftOut;
    private static float newInThisFrame;

    /// <param name="areAllowed">Only where frame follows frame: a single picture must be complete.</param>
    public static void BeginFrame(bool areAllowed)
    {
        LatePictures.areAllowed = areAllowed;
        newInThisFrame = 0;
    }

    public static void EndFrame()
    {
        foreach (Widget widget in INCOMPLETE)
            widget.Redraw();
        INCOMPLETE.Clear();
    }

    /// <summary>Whether a picture that was never drawn before can be drawn now.</summary>
    public static bool CanDraw(Sprite sprite)
    {
        if (!mayBeLeftOut || (sprite.IsUnpacked && newInThisFrame < MOST_NEW))
        {
            newInThisFrame += sprite.Width * sprite.Height;
            return true;
        }

        sprite.Prepare();
        wasLeftOut = true;
        return false;
    }

    /// <summary>A widget begins to draw. Others may be drawn within it, as on a map that it shows.</summary>
    /// <returns>What <see cref="Leave"/> wants to have back.</returns>
    public static (bool, bool) Enter(bool wasComplete)
    {
        (bool, bool) outer = (mayBeLeftOut, wasLeftOut);
        mayBeLeftOut = areAllowed && !wasComplete;
        wasLeftOut = false;
        return outer;
    }

    /// <returns>Whether the widget is complete.</returns>
    public static bool Leave(Widget widget, (bool, bool) outer)
    {
        bool isComplete = !wasLeftOut;
        if (!isComplete)
            INCOMPLETE.Add(widget);
        (mayBeLeftOut, wasLeftOut) = outer;
        return isComplete;
    }
}
