namespace EmberAndOath.Engine;

/// <summary>
/// One thing that happened at the keyboard. A text field follows these in order: somebody who types "ab", steps back
/// and types "c" within one frame still gets "acb".
/// </summary>
public abstract record Typing;

/// <summary>A key went down, or repeats because it is held.</summary>
public sealed record KeyTyped(Key Key, Modifiers Modifiers, bool IsRepeat = false) : Typing
{
    /// <summary>Held for copy, paste and the like: Control, or Command where that is the custom.</summary>
    public bool IsShortcut => Modifiers.HasFlag(OperatingSystem.IsMacOS() ? Modifiers.COMMAND : Modifiers.CONTROL)
        && !Modifiers.HasFlag(Modifiers.ALT);   // AltGr arrives as Control and Alt, and types letters
}

/// <summary>Finished text, to be put in at the caret.</summary>
public sealed record TextTyped(string Text) : Typing;

/// <summary>
/// What an input method is still composing; it replaces the composition before, and an empty one ends it.
/// The selection counts in characters of <see cref="string"/>.
/// </summary>
public sealed record TextComposed(string Text, int SelectionStart, int SelectionLength) : Typing;
