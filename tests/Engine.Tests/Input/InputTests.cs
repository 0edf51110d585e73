/*
 * Checks how Input collects events into the state of one frame. Presses, releases, touches and
 * typed entries are reported as they come in, and NextFrame then clears what was true for that
 * frame alone and moves touches on to their next phase. The tests feed events directly and read
 * the state on both sides of NextFrame.
 */
using System.Numerics;

namespace EmberAndOath.Engine.Tests;

public class InputTests
{
    /// <summary>
    /// xUnit creates a new instance for each test, so no keys or touches carry over.
    /// </summary>
    private readonly Input input = new();

    [Fact]
    public void A_click_and_a_key_within_one_frame_are_seen_as_pressed_and_released()
    {
        input.Press(MouseButton.LEFT);
        input.Release(MouseButton.LEFT);
        input.Press(Key.ESCAPE);
        input.Release(Key.ESCAPE);

        // Both marks hold for the rest of the frame although the button is up again. A click
        // shorter than a frame would otherwise be lost to code that asks once per frame.
        Assert.True(input.WasPressed(MouseButton.LEFT) && input.WasReleased(MouseButton.LEFT) && !input.IsDown(MouseButton.LEFT));
        Assert.True(input.WasPressed(Key.ESCAPE) && input.WasReleased(Key.ESCAPE) && !input.IsDown(Key.ESCAPE));

        input.NextFrame();
        Assert.False(input.WasPressed(MouseButton.LEFT) || input.WasReleased(Key.ESCAPE));
    }

    [Fact]
    public void A_tap_within_one_frame_begins_in_it_and_ends_in_the_next()
    {
        input.TouchBegan(7, new Vector2(10, 20));
        input.TouchMoved(7, new Vector2(11, 20));
        input.TouchEnded(7, new Vector2(12, 20));
        // The phase stays BEGAN while the position is already the last one. The end is held back
        // for a frame, so a reader sees both phases of the tap.
        Assert.Equal([new Touch(7, new Vector2(12, 20), TouchPhase.BEGAN)], input.Touches);

        input.NextFrame();
        Assert.Equal([new Touch(7, new Vector2(12, 20), TouchPhase.ENDED)], input.Touches);

        input.NextFrame();
        // An ended touch is reported for one frame and then removed.
        Assert.Empty(input.Touches);
    }

    [Fact]
    public void A_second_finger_keeps_its_place_while_the_first_one_moves_and_leaves()
    {
        input.TouchBegan(1, Vector2.Zero);
        input.TouchBegan(2, Vector2.One);
        input.NextFrame();
        input.TouchMoved(1, Vector2.UnitX);
        // The second finger did not move, so it counts as stationary after its first frame. The
        // order of the touches is that of their arrival.
        Assert.Equal([TouchPhase.MOVED, TouchPhase.STATIONARY], input.Touches.Select(touch => touch.Phase));

        input.NextFrame();
        input.TouchCanceled(1, Vector2.UnitX);
        Assert.Equal([TouchPhase.CANCELED, TouchPhase.STATIONARY], input.Touches.Select(touch => touch.Phase));

        input.NextFrame();
        // The cancelled touch disappears in the next frame, and the remaining one keeps its id
        // although its index changes.
        Assert.Equal(2, Assert.Single(input.Touches).Id);
    }

    [Fact]
    public void Keys_and_text_keep_their_order()
    {
        input.Type("ab");
        input.Press(Key.CONTROL);
        input.Press(Key.V);
        input.Release(Key.V);
        input.Release(Key.CONTROL);
        input.Press(Key.LEFT);
        // A second press without a release in between counts as a repeat from holding the key.
        input.Press(Key.LEFT);
        input.Type("c");

        // Text and keys share one list, so "ab" comes before the shortcut and "c" after the
        // arrows. A modifier key already counts itself, releases add no entry, and after the
        // release of CONTROL the arrows carry no modifier.
        Assert.Equal(
        [
            new TextTyped("ab"), new KeyTyped(Key.CONTROL, Modifiers.CONTROL), new KeyTyped(Key.V, Modifiers.CONTROL),
            new KeyTyped(Key.LEFT, Modifiers.NONE), new KeyTyped(Key.LEFT, Modifiers.NONE, IsRepeat: true), new TextTyped("c"),
        ], input.Typed);
    }
}
