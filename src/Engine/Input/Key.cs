namespace EmberAndOath.Engine;

/// <summary>The keys that a program asks about. Text arrives as text, whatever keys it was typed with.</summary>
public enum Key
{
    NONE,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    DIGIT_0, DIGIT_1, DIGIT_2, DIGIT_3, DIGIT_4, DIGIT_5, DIGIT_6, DIGIT_7, DIGIT_8, DIGIT_9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    ESCAPE, ENTER, TAB, SPACE, BACKSPACE, DELETE, INSERT,
    LEFT, RIGHT, UP, DOWN, HOME, END, PAGE_UP, PAGE_DOWN,
    MINUS, PLUS, EQUALS, COMMA, PERIOD, SLASH, BACKQUOTE,
    SHIFT, CONTROL, ALT, COMMAND,

    /// <summary><see cref="CONTROL"/> is the left one. As a modifier they are the same.</summary>
    RIGHT_CONTROL,

    /// <summary>A key without a name here is this plus its character, as in <c>Key.CHARACTER + 'ö'</c>.</summary>
    CHARACTER = 1 << 16,
}

[Flags]
public enum Modifiers { NONE = 0, SHIFT = 1, CONTROL = 2, ALT = 4, COMMAND = 8 }

public enum MouseButton { LEFT, RIGHT, MIDDLE }
