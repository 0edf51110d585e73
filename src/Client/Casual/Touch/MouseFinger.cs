using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Turns the mouse into a finger. A finger reports only one event per frame, while a mouse can be moved, pressed and released in the same
/// frame. Then the release is reported in the next frame, so that quick clicks aren't lost.
/// </summary>
internal sealed class MouseFinger
{
    private Vector2 position;
    private bool isDown, isLifted;

    /// <summary>To be called once in each frame. Null if there is nothing to report, because the button is up.</summary>
    public Touch? Read(Input input)
    {
        if (isLifted)
            return Lift();

        bool hasMoved = position != input.MousePosition;
        position = input.MousePosition;
        if (!isDown)
        {
            isDown = input.WasPressed(MouseButton.LEFT);
            isLifted = isDown && !input.IsDown(MouseButton.LEFT);
            return isDown ? Report(TouchPhase.BEGAN) : null;
        }

        isLifted = input.WasReleased(MouseButton.LEFT);
        return hasMoved ? Report(TouchPhase.MOVED) : isLifted ? Lift() : Report(TouchPhase.STATIONARY);
    }

    private Touch Lift()
    {
        isDown = isLifted = false;
        return Report(TouchPhase.ENDED);
    }

    private Touch Report(TouchPhase phase) => new(Pointer.MOUSE, position, phase);
}
