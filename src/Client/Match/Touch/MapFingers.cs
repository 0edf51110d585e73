using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The fingers on the screen, or the mouse with its left button as the only one.</summary>
internal static class MapFingers
{
    private static Input Input => Pointers.Input;

    private static bool IsMouseUsed =>
        Input.IsDown(MouseButton.LEFT) || Input.WasPressed(MouseButton.LEFT) || Input.WasReleased(MouseButton.LEFT);

    /// <summary>Whether the button went down and up within this frame, as with a tap on a touchpad.</summary>
    public static bool IsQuickClick => Input.Touches.Count == 0 && Input.WasPressed(MouseButton.LEFT) && !Input.IsDown(MouseButton.LEFT);

    public static int Count => Input.Touches.Count > 0 ? Input.Touches.Count : IsMouseUsed ? 1 : 0;

    public static Vector2 PositionOf(int index) => index >= Count ? Vector2.Zero
        : Input.Touches.Count > 0 ? Input.Touches[index].Position : Input.MousePosition;

    public static TouchState StateOf(int index)
    {
        if (index >= Count)
            return TouchState.NONE;
        if (Input.Touches.Count == 0)
        {
            return Input.WasPressed(MouseButton.LEFT) ? TouchState.DOWN
                : Input.WasReleased(MouseButton.LEFT) ? TouchState.RELEASED
                : TouchState.HELD;
        }

        Touch touch = Input.Touches[index];
        return touch.Phase == TouchPhase.BEGAN ? TouchState.DOWN : touch.IsOver ? TouchState.RELEASED : TouchState.HELD;
    }
}
