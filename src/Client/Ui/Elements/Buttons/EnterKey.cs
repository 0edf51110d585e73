using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Lets Enter press the only button of a message.</summary>
public static class EnterKey
{
    /// <summary>
    /// Presses the button if the player has just typed Enter. But not if he had no time to see it, if something covers it, or if the
    /// keyboard goes to another control. Call this in each frame while the button is shown.
    /// </summary>
    public static void Press(Button button)
    {
        if (!Pointers.Input.Typed.Any(static typing => typing is KeyTyped { Key: Key.ENTER, IsRepeat: false }))
            return;

        Vector3 middle = button.Rect.MiddleInWorld();
        bool hasKeyboard = Pointers.Focused is null or { TakesText: false } && !Pointers.ShowsFocus;
        if (hasKeyboard && button.CanBeUsed && Pointers.IsSeen(button.SceneObject) && Pointers.CanReach(button.SceneObject, new Vector2(middle.X, middle.Y)))
            button.StartRoutine(Routines.AfterReal(0, button.Submit));   // in the next frame, so that what lies behind doesn't get the key as well
    }
}
