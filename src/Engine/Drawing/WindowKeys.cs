/*
 * Translates an SDL keycode into the engine's Key with a single stateless switch, so the result
 * depends only on the keycode passed in. Keypad digits, Enter, plus and minus become the same Key
 * as their main counterparts, and left and right Shift, Alt and GUI keys merge too, while the two
 * Control keys stay distinct.
 */
using SDL;

namespace EmberAndOath.Engine;

/// <summary>Gives the system's keys our names, by what is printed on them.</summary>
internal static class WindowKeys
{
    /// <summary>
    /// The range arms add an offset, so Key must keep its letters, digits and F1 to F12 consecutive
    /// and in SDL's order: SDLK_KP_3 lies 2 past SDLK_KP_1 and gives DIGIT_1 + 2, the digit 3.
    /// Keypad 0 follows 9 in SDL, hence its own arm. The CHARACTER range also spans letters,
    /// digits, punctuation and Delete, so it must come after their arms; ö (246) reaches it and
    /// becomes CHARACTER + 246. Unlisted keys above char.MaxValue end as NONE.
    /// </summary>
    public static Key Name(SDL_Keycode key) => key switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (int)(key - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.DIGIT_0 + (int)(key - SDL_Keycode.SDLK_0),
        >= SDL_Keycode.SDLK_KP_1 and <= SDL_Keycode.SDLK_KP_9 => Key.DIGIT_1 + (int)(key - SDL_Keycode.SDLK_KP_1),
        SDL_Keycode.SDLK_KP_0 => Key.DIGIT_0,
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(key - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_ESCAPE => Key.ESCAPE,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.ENTER,
        SDL_Keycode.SDLK_TAB => Key.TAB,
        SDL_Keycode.SDLK_SPACE => Key.SPACE,
        SDL_Keycode.SDLK_BACKSPACE => Key.BACKSPACE,
        SDL_Keycode.SDLK_DELETE => Key.DELETE,
        SDL_Keycode.SDLK_INSERT => Key.INSERT,
        SDL_Keycode.SDLK_LEFT => Key.LEFT,
        SDL_Keycode.SDLK_RIGHT => Key.RIGHT,
        SDL_Keycode.SDLK_UP => Key.UP,
        SDL_Keycode.SDLK_DOWN => Key.DOWN,
        SDL_Keycode.SDLK_HOME => Key.HOME,
        SDL_Keycode.SDLK_END => Key.END,
        SDL_Keycode.SDLK_PAGEUP => Key.PAGE_UP,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PAGE_DOWN,
        SDL_Keycode.SDLK_MINUS or SDL_Keycode.SDLK_KP_MINUS => Key.MINUS,
        SDL_Keycode.SDLK_PLUS or SDL_Keycode.SDLK_KP_PLUS => Key.PLUS,
        SDL_Keycode.SDLK_EQUALS => Key.EQUALS,
        SDL_Keycode.SDLK_COMMA => Key.COMMA,
        SDL_Keycode.SDLK_PERIOD => Key.PERIOD,
        SDL_Keycode.SDLK_SLASH => Key.SLASH,
        SDL_Keycode.SDLK_GRAVE => Key.BACKQUOTE,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.SHIFT,
        SDL_Keycode.SDLK_LCTRL => Key.CONTROL,
        SDL_Keycode.SDLK_RCTRL => Key.RIGHT_CONTROL,
        SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.ALT,
        SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => Key.COMMAND,
        > SDL_Keycode.SDLK_SPACE and <= (SDL_Keycode)char.MaxValue => Key.CHARACTER + (char)key,
        _ => Key.NONE,
    };
}
