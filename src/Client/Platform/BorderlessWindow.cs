/*
 * Passes changes of frame and position on to the desktop window, if there is one; framed records
 * the last state asked for, so it changes even when there is no window to apply it to.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Hides the window's frame, and shows it again.</summary>
public static class BorderlessWindow
{
    static BorderlessWindow() => SharedState.Register(static () => framed = true);

    public static bool framed { get; private set; } = true;

    public static void SetFramelessWindow() => SetFramed(false);

    public static void SetFramedWindow() => SetFramed(true);

    /// <param name="delta">To the right and up.</param>
    public static void MoveWindowPos(Vector2 delta, int newWidth, int newHeight) =>
        Desktop.Window?.MoveBy((int)delta.X, -(int)delta.Y, newWidth, newHeight);

    private static void SetFramed(bool isFramed)
    {
        framed = isFramed;
        Desktop.Window?.HasFrame = isFramed;
    }
}
