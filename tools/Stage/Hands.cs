using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>The mouse and the keyboard of a player, for tests and tools that play the game.</summary>
public abstract class Hands
{
    public const double FRAME = 1.0 / 60;

    public Input Input => Pointers.Input;

    /// <summary>Lets frames pass.</summary>
    /// <param name="seconds">How long each of them takes.</param>
    public abstract void Step(int frames = 1, double seconds = FRAME);

    public virtual void StepSeconds(double seconds) => Step((int)Math.Ceiling(seconds / FRAME));

    /// <summary>Steps until something is true; fails if that takes longer than the given time of the game.</summary>
    public virtual void StepUntil(Func<bool> condition, double seconds = 30)
    {
        for (int left = (int)(seconds / FRAME); left > 0; left--)
        {
            if (condition())
                return;
            Thread.Sleep(1);   // files are read meanwhile, in real time
            Step();
        }

        throw new TimeoutException($"Still waiting after {seconds} seconds");
    }

    /// <summary>Clicks on the middle of a widget, even if something else lies over it.</summary>
    public void Click(Widget widget)
    {
        while (!Pointers.IsSeen(widget.SceneObject))
            Step();
        Click(MiddleOf(widget));
    }

    public void Click(Vector2 position)
    {
        Input.MoveMouse(position);
        Step();
        Input.Press(MouseButton.LEFT);
        Step();
        Input.Release(MouseButton.LEFT);
        Step();
    }

    /// <summary>Drags with the mouse in a few steps.</summary>
    public void Drag(Vector2 from, Vector2 to, int steps = 6)
    {
        Input.MoveMouse(from);
        Step();
        Input.Press(MouseButton.LEFT);
        Step();
        for (int i = 1; i <= steps; i++)
        {
            Input.MoveMouse(Vector2.Lerp(from, to, (float)i / steps));
            Step();
        }

        Input.Release(MouseButton.LEFT);
        Step();
    }

    public void Press(Key key)
    {
        Input.Press(key);
        Step();
        Input.Release(key);
        Step();
    }

    public void Type(string text)
    {
        Input.Type(text);
        Step();
    }

    /// <summary>Whether a click on the middle of a control reaches it and does something.</summary>
    public bool CanClick(Control control)
    {
        Step();
        return control.SceneObject.ActiveInHierarchy && control.CanBeUsed && Pointers.IsSeen(control.SceneObject)
            && Pointers.CanReach(control.SceneObject, MiddleOf(control));
    }

    public static Vector2 MiddleOf(Widget widget)
    {
        Vector3 middle = widget.Transform.ToWorld(new Vector3((widget.Rect.Min + widget.Rect.Max) / 2, 0));
        return new Vector2(middle.X, middle.Y);
    }
}
