/*
 * Empties the queue that EventPump.Collect has filled, once for each call of Window.PumpEvents,
 * and passes what it finds to Input or to the window's state and callbacks. Positions reach Input
 * in pixels counted from the bottom left, while SDL counts from the top left. Finger numbers and a
 * missed mouse press are remembered between calls, because a touch or a click can span several of
 * them.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace EmberAndOath.Engine;

/// <summary>Turns the system's events into input, and into the window's own events and state.</summary>
internal sealed unsafe class WindowEvents(Window window)
{
    /// <summary>
    /// From SDL's finger id to the number Input knows the touch by. A new touch with the same id
    /// overwrites the old entry.
    /// </summary>
    private readonly Dictionary<SDL_FingerID, long> fingers = [];
    private long fingersSeen;

    // If the button is lifted while the window is hidden, SDL doesn't notice. It takes the next press for the old one then, and says nothing.
    private bool missesPress;

    /// <summary>Delivers the collected events. False when the player wants the window closed.</summary>
    public bool Deliver(Input input)
    {
        bool isOpen = true;
        SDL_Event next;
        // Takes events off the queue without asking the system for more. A request to close
        // doesn't end the loop, so what came after it is still delivered.
        while (SDL_PeepEvents(&next, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST) > 0)
        {
            if (next.Type is SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED)
                isOpen = false;
            else
                Deliver(next, input);
        }
        // The press never comes as an event, so the system itself is asked. The flag stays set
        // until the button is released, and this is repeated on each call while it is held over
        // the window.
        if (missesPress && SDL_GetMouseFocus() != null && IsLeftDown(SDL_GetGlobalMouseState(null, null)))
            input.Press(MouseButton.LEFT);
        return isOpen;
    }

    private void Deliver(in SDL_Event happened, Input input)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                window.Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                window.Exposed?.Invoke();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                window.SetFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                window.SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                // Comes first, so that nothing is held any more when the window's Paused callback
                // runs.
                input.ReleaseAll();
                window.SetMinimised(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                // SDL still counts the button as down while the system says it is up: the lift was
                // missed. Several of these events can follow each other, and |= keeps a later one
                // from clearing the flag.
                missesPress |= IsLeftDown(SDL_GetMouseState(null, null)) && !IsLeftDown(SDL_GetGlobalMouseState(null, null));
                window.SetMinimised(false);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                if (WindowKeys.Name(happened.key.key) is var pressed and not Key.NONE)
                    input.Press(pressed);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                input.Release(WindowKeys.Name(happened.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Compose(happened.edit, input);
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.MoveMouse(Place(happened.motion.x, happened.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                // Moving first makes the press land where the button went down, not at the last
                // reported motion.
                input.MoveMouse(Place(happened.button.x, happened.button.y));
                if (Name(happened.button.Button) is { } down)
                    input.Press(down);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                input.MoveMouse(Place(happened.button.x, happened.button.y));
                if (Name(happened.button.Button) is { } up)
                    Release(up, input);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.TurnWheel(new Vector2(happened.wheel.x, happened.wheel.y));
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(happened.tfinger, input);
                break;
        }
    }

    private void Release(MouseButton button, Input input)
    {
        if (missesPress && button == MouseButton.LEFT)
        {
            input.Press(button);   // a quick click; a longer press has been seen already
            missesPress = false;
        }
        input.Release(button);
    }

    private void Touch(in SDL_TouchFingerEvent finger, Input input)
    {
        // Fingers on a touch pad move the mouse; they point at nothing themselves.
        if (SDL_GetTouchDeviceType(finger.touchID) != SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT)
            return;
        // SDL gives fingers as fractions of the window: in one of 1000 × 800 pixels, (0.25, 0.1)
        // becomes (250, 720).
        var position = new Vector2(finger.x * window.Width, (1 - finger.y) * window.Height);
        if (finger.type == SDL_EventType.SDL_EVENT_FINGER_DOWN)
        {
            // Touch screens give the same id to finger after finger, and two quick taps must not become one.
            fingers[finger.fingerID] = fingersSeen;
            input.TouchBegan(fingersSeen++, position);
        }
        else if (!fingers.TryGetValue(finger.fingerID, out long id))
            return;
        else if (finger.type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
            input.TouchMoved(id, position);
        else if (finger.type == SDL_EventType.SDL_EVENT_FINGER_UP)
            input.TouchEnded(id, position);
        else
            input.TouchCanceled(id, position);
    }

    // The system counts in code points, we in UTF-16.
    private static void Compose(in SDL_TextEditingEvent edit, Input input)
    {
        string text = edit.GetText() ?? "";
        // In "a😀b", start 1 and length 1 select the emoji: 1 character lies before it and 3 before
        // its end, so Input gets start 1 and length 2.
        int start = Characters(text, edit.start);
        input.Compose(text, start, Characters(text, edit.start + edit.length) - start);
    }

    /// <summary>
    /// A negative count gives 0, and one beyond the end gives the whole length.
    /// </summary>
    private static int Characters(string text, int runes) => text.EnumerateRunes().Take(Math.Max(runes, 0)).Sum(rune => rune.Utf16SequenceLength);

    /// <summary>
    /// From the system's units to pixels, with y turned round: at density 2 and height 1200, (50,
    /// 100) becomes (100, 1000).
    /// </summary>
    private Vector2 Place(float x, float y) => new(x * window.PixelDensity, window.Height - y * window.PixelDensity);

    private static bool IsLeftDown(SDL_MouseButtonFlags buttons) => (buttons & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;

    /// <summary>
    /// Null for other buttons, whose presses and releases are then dropped, though the mouse still
    /// moves there.
    /// </summary>
    private static MouseButton? Name(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => MouseButton.LEFT,
        SDLButton.SDL_BUTTON_RIGHT => MouseButton.RIGHT,
        SDLButton.SDL_BUTTON_MIDDLE => MouseButton.MIDDLE,
        _ => null,
    };
}
