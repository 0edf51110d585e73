/*
 * Turns one input into calls on a TextEditor, which holds the text, caret and selection; nothing
 * is kept here between inputs. Finished text is inserted and composed text is handed over as
 * provisional. A key is offered to the shortcuts, then to deletion, then to caret movement, until
 * one reports changed text. Moving the caret, selecting or copying therefore gives false.
 */
namespace EmberAndOath.Engine;

/// <summary>Applies typed text and keys to a text. Enter is handled by the field.</summary>
public static class TextEditorKeys
{
    /// <summary>Applies one input. The layout is that of the shown text. Returns whether the text has changed.</summary>
    public static bool Follow(this TextEditor editor, Typing typing, TextLayout layout)
    {
        switch (typing)
        {
            case TextTyped typed:
                return editor.Insert(typed.Text);
            case TextComposed composed:
                // The caret goes to the end of the input method's own selection; the editor clamps
                // it to the composed text.
                editor.Compose(composed.Text, composed.SelectionStart + composed.SelectionLength);
                return false;
            case KeyTyped key when editor.Composition.Length == 0:   // While composing, the keys are the input method's.
                // With no composition the shown text equals the editor's text, so the caret's
                // index fits the layout that Move reads.
                return key.IsShortcut && Shortcut(editor, key) || Edit(editor, key) || Move(editor, key, layout);
            default:
                return false;
        }
    }

    private static bool Shortcut(TextEditor editor, KeyTyped key)
    {
        bool shift = key.Modifiers.HasFlag(Modifiers.SHIFT);
        switch (key.Key)
        {
            case Key.A:
                editor.SelectAll();
                return false;
            case Key.C:
                return editor.Copy();
            case Key.X:
                return editor.Cut();
            case Key.V:
                return editor.Paste();
            case Key.Z:
                return shift ? editor.Redo() : editor.Undo();
            case Key.Y:
                return editor.Redo();
            default:
                return false;
        }
    }

    private static bool Edit(TextEditor editor, KeyTyped key) => key.Key switch
    {
        Key.BACKSPACE => StepsWords(key) ? editor.DeleteWordLeft() : editor.DeleteLeft(),
        Key.DELETE => StepsWords(key) ? editor.DeleteWordRight() : editor.DeleteRight(),
        _ => false,
    };

    private static bool Move(TextEditor editor, KeyTyped key, TextLayout layout)
    {
        bool select = key.Modifiers.HasFlag(Modifiers.SHIFT), far = StepsWords(key);
        // Means towards the text's start, not the screen's left: in a right-to-left layout the
        // right arrow sets it and lowers the caret's index.
        bool left = key.Key == (layout.IsRightToLeft ? Key.RIGHT : Key.LEFT);
        switch (key.Key)
        {
            // The guarded cases must stay above the bare one, which takes what is left: an arrow
            // with neither far nor left, so one character onward.
            case Key.LEFT or Key.RIGHT when far && left:
                editor.MoveWordLeft(select);
                break;
            case Key.LEFT or Key.RIGHT when far:
                editor.MoveWordRight(select);
                break;
            case Key.LEFT or Key.RIGHT when left:
                editor.MoveLeft(select);
                break;
            case Key.LEFT or Key.RIGHT:
                editor.MoveRight(select);
                break;
            case Key.UP:
                editor.MoveLines(-1, layout, select);
                break;
            case Key.DOWN:
                editor.MoveLines(1, layout, select);
                break;
            case Key.HOME when far:
                editor.MoveToStart(select);
                break;
            case Key.END when far:
                editor.MoveToEnd(select);
                break;
            case Key.HOME:
                editor.MoveToLineStart(layout, select);
                break;
            case Key.END:
                editor.MoveToLineEnd(layout, select);
                break;
        }
        return false;
    }

    /// <summary>
    /// Also decides whether HOME and END go to the ends of the whole text instead of the line's.
    /// </summary>
    private static bool StepsWords(KeyTyped key) =>
        key.Modifiers.HasFlag(OperatingSystem.IsMacOS() ? Modifiers.ALT : Modifiers.CONTROL);
}
