using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// What the player's hands did since the last frame. The window fills it, a test can do the same, and readers can't tell
/// the difference. <see cref="NextFrame"/> is called once everybody has read a frame's input.
/// </summary>
public sealed class Input
{
    private readonly TouchList touches = new();
    private readonly Switches<MouseButton> buttons = new();
    private readonly Switches<Key> keys = new();
    private readonly List<Typing> typed = [];

    /// <summary>The fingers on the screen, oldest first. One that was lifted is listed once more, as ended.</summary>
    public IReadOnlyList<Touch> Touches => touches.Now;

    /// <summary>In pixels from the window's bottom left corner.</summary>
    public Vector2 MousePosition { get; private set; }

    /// <summary>Notches turned in this frame: y is positive away from the player, x to the right.</summary>
    public Vector2 Wheel { get; private set; }

    public Modifiers Modifiers =>
        (IsDown(Key.SHIFT) ? Modifiers.SHIFT : 0) | (IsDown(Key.CONTROL) || IsDown(Key.RIGHT_CONTROL) ? Modifiers.CONTROL : 0) |
        (IsDown(Key.ALT) ? Modifiers.ALT : 0) | (IsDown(Key.COMMAND) ? Modifiers.COMMAND : 0);

    /// <summary>Keys, text and compositions of this frame in the order in which they came.</summary>
    public IReadOnlyList<Typing> Typed => typed;

    public bool IsDown(MouseButton button) => buttons.IsDown(button);
    public bool WasPressed(MouseButton button) => buttons.WasPressed(button);
    public bool WasReleased(MouseButton button) => buttons.WasReleased(button);

    public bool IsDown(Key key) => keys.IsDown(key);
    public bool WasPressed(Key key) => keys.WasPressed(key);
    public bool WasReleased(Key key) => keys.WasReleased(key);

    public void TouchBegan(long id, Vector2 position) => touches.Begin(id, position);
    public void TouchMoved(long id, Vector2 position) => touches.Move(id, position);
    public void TouchEnded(long id, Vector2 position) => touches.End(id, position, TouchPhase.ENDED);
    public void TouchCanceled(long id, Vector2 position) => touches.End(id, position, TouchPhase.CANCELED);

    public void MoveMouse(Vector2 position) => MousePosition = position;
    public void Press(MouseButton button) => buttons.Press(button);
    public void Release(MouseButton button) => buttons.Release(button);
    public void TurnWheel(Vector2 notches) => Wheel += notches;

    public void Press(Key key)
    {
        bool isRepeat = keys.IsDown(key);
        keys.Press(key);
        typed.Add(new KeyTyped(key, Modifiers, isRepeat));
    }

    public void Release(Key key) => keys.Release(key);

    public void Type(string text) => typed.Add(new TextTyped(text));

    public void Compose(string text, int selectionStart = 0, int selectionLength = 0) =>
        typed.Add(new TextComposed(text, selectionStart, selectionLength));

    /// <summary>Lifts every finger, button and key, for when the window stops hearing of them.</summary>
    public void ReleaseAll()
    {
        touches.CancelAll();
        buttons.ReleaseAll();
        keys.ReleaseAll();
    }

    public void NextFrame()
    {
        touches.NextFrame();
        buttons.NextFrame();
        keys.NextFrame();
        typed.Clear();
        Wheel = Vector2.Zero;
    }
}
