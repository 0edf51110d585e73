using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The mouse with its left button as a finger, which does one thing in a frame. A mouse can be pressed, moved and released
/// within a single one; then the release waits for the next, so that neither a quick click nor the end of a flick is lost.
/// </summary>
internal sealed class MouseFinger
{
    private Vector2 position;
    private bool isDown, isLifted;

    /// <summary>To be asked once in each frame. None while the button is up.</summary>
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
