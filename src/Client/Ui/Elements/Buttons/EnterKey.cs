using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Lets Enter press its button, the only one of a message. But not if the player had no time to see it, if something covers it, or if the
/// keyboard goes to another control.
/// </summary>
public sealed class EnterKey : Component
{
    protected override void Update()
    {
        foreach (Typing typing in Pointers.Input.Typed)
        {
            if (typing is KeyTyped { Key: Key.ENTER, IsRepeat: false })
                Press(SceneObject.Get<Button>()!);
        }
    }

    private static void Press(Button button)
    {
        Vector3 middle = button.Rect.MiddleInWorld();
        bool hasKeyboard = Pointers.Focused is null or { TakesText: false } && !Pointers.ShowsFocus;
        if (hasKeyboard && button.CanBeUsed && Pointers.IsSeen(button.SceneObject) && Pointers.CanReach(button.SceneObject, new Vector2(middle.X, middle.Y)))
            button.StartRoutine(Routines.NextFrame(button.Submit));   // so that what lies behind doesn't get the key as well
    }
}
