using System.Text;

namespace EmberAndOath.Engine;

/// <summary>
/// A text while somebody writes it: caret, selection, clipboard, undo, and what an input method is composing. It knows
/// no window; a text field feeds it and shows it. Places count in characters of <see cref="string"/>, and never
/// lie inside what a reader sees as one character.
/// </summary>
public sealed class TextEditor
{
    private readonly TextHistory history = new();
    private string text = "";

    /// <summary>Setting it puts the caret at the end and forgets what could be undone. Neither limit nor filter apply.</summary>
    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;
            text = value;
            Caret = Anchor = value.Length;
            Composition = "";
            history.Clear();
        }
    }

    /// <summary>0: no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Otherwise line breaks that are pasted become spaces.</summary>
    public bool HasLines { get; set; }

    /// <summary>A password: it can't be copied, and steps over words don't tell where they are.</summary>
    public bool IsSecret { get; set; }

    /// <summary>
    /// Asked for each character with the text so far and its place there; answers with what to put in, or '\0' for nothing.
    /// </summary>
    public Func<string, int, char, char>? Filter { get; set; }

    public Func<string> ReadClipboard { get; set; } = () => "";

    public Action<string> WriteClipboard { get; set; } = _ => { };

    public int Caret { get; private set; }

    /// <summary>The selection's other end; the caret's own place if there is none.</summary>
    public int Anchor { get; private set; }

    public int SelectionStart => int.Min(Caret, Anchor);

    public int SelectionEnd => int.Max(Caret, Anchor);

    public bool HasSelection => Caret != Anchor;

    public string SelectedText => text[SelectionStart..SelectionEnd];

    /// <summary>What an input method is composing at the caret. It isn't part of the text yet.</summary>
    public string Composition { get; private set; } = "";

    /// <summary>The text as it looks at the moment, with the composition in its place.</summary>
    public string ShownText => text.Insert(Caret, Composition);

    /// <summary>The caret's place in <see cref="ShownText"/>.</summary>
    public int ShownCaret => Caret + compositionCaret;

    private int compositionCaret;

    // Moving. With "select", the selection's other end stays where it is.

    public void MoveTo(int place, bool select = false)
    {
        history.Pause();
        Caret = TextSteps.Snap(text, place);
        if (!select)
            Anchor = Caret;
    }

    public void MoveLeft(bool select = false) =>
        MoveTo(HasSelection && !select ? SelectionStart : TextSteps.CharacterBefore(text, Caret), select);

    public void MoveRight(bool select = false) =>
        MoveTo(HasSelection && !select ? SelectionEnd : TextSteps.NextCharacter(text, Caret), select);

    public void MoveWordLeft(bool select = false) => MoveTo(WordLeft(), select);

    public void MoveWordRight(bool select = false) => MoveTo(WordRight(), select);

    public void MoveToStart(bool select = false) => MoveTo(0, select);

    public void MoveToEnd(bool select = false) => MoveTo(text.Length, select);

    /// <summary>The start of the line as the layout broke it.</summary>
    public void MoveToLineStart(TextLayout layout, bool select = false) => MoveTo(layout.LineStart(Caret), select);

    public void MoveToLineEnd(TextLayout layout, bool select = false) => MoveTo(layout.LineEnd(Caret), select);

    /// <summary>Up (negative) or down; beyond the first and the last line to the text's start and end.</summary>
    public void MoveLines(int lines, TextLayout layout, bool select = false)
    {
        SkiaSharp.SKRect caret = layout.CaretAt(Caret);
        float y = caret.MidY + lines * caret.Height;
        MoveTo(y < layout.Top ? 0 : y > layout.Top + layout.Height ? text.Length : layout.IndexAt(caret.Left, y), select);
    }

    public void SelectAll()
    {
        MoveToStart();
        MoveToEnd(select: true);
    }

    public void SelectWordAt(int place) => SelectWords(place, place);

    /// <summary>All words from one place to another, with the caret at the latter.</summary>
    public void SelectWords(int from, int to)
    {
        if (IsSecret)
        {
            SelectAll();
            return;
        }
        int start = int.Clamp(int.Min(from, to), 0, text.Length), end = int.Clamp(int.Max(from, to), 0, text.Length);
        start = TextSteps.StartOfWord(text, TextSteps.EndOfWord(text, start));
        end = TextSteps.EndOfWord(text, end);
        MoveTo(to < from ? end : start);
        MoveTo(to < from ? start : end, select: true);
    }

    // Editing. Each answers whether the text changed.

    /// <summary>Puts text in place of the selection, as far as filter and limit allow.</summary>
    public bool Insert(string added) => Insert(added, TextEdit.TYPING);

    public bool DeleteLeft() => Delete(TextSteps.CharacterBefore(text, Caret));

    public bool DeleteRight() => Delete(TextSteps.NextCharacter(text, Caret));

    public bool DeleteWordLeft() => Delete(WordLeft());

    public bool DeleteWordRight() => Delete(WordRight());

    public bool Copy()
    {
        if (HasSelection && !IsSecret)
            WriteClipboard(SelectedText);
        return false;
    }

    public bool Cut()
    {
        Copy();
        return HasSelection && !IsSecret && Delete(Caret);
    }

    public bool Paste()
    {
        history.Pause();
        return Insert(ReadClipboard(), TextEdit.OTHER);
    }

    public bool Undo() => Restore(history.Undo(State));

    public bool Redo() => Restore(history.Redo(State));

    /// <summary>
    /// Shows what an input method has so far; empty when it gave up. The finished text comes by <see cref="Insert(string)"/>.
    /// </summary>
    public void Compose(string composition, int caret)
    {
        if (composition.Length > 0 && HasSelection)
            Delete(Caret);
        Composition = composition;
        compositionCaret = int.Clamp(caret, 0, composition.Length);
    }

    /// <summary>Takes what an input method has so far as finished, for whoever clicks elsewhere in the middle of a word.</summary>
    public bool FinishComposition() => Composition.Length > 0 && Insert(Composition);

    private TextHistory.State State => new(text, Caret, Anchor);

    private int WordLeft() => IsSecret ? 0 : TextSteps.WordBefore(text, Caret);

    private int WordRight() => IsSecret ? text.Length : TextSteps.NextWord(text, Caret);

    private bool Insert(string added, TextEdit edit)
    {
        Compose("", 0);
        string before = text[..SelectionStart], after = text[SelectionEnd..];
        string accepted = Accept(added, before, after);
        if (accepted.Length == 0)
            return false;
        history.Remember(State, HasSelection ? TextEdit.OTHER : edit);
        text = before + accepted + after;
        Caret = Anchor = before.Length + accepted.Length;
        if (char.IsWhiteSpace(accepted[^1]))
            history.Pause();
        return true;
    }

    private string Accept(string added, string before, string after)
    {
        var accepted = new StringBuilder();
        added = added.ReplaceLineEndings("\n");
        for (int at = 0, next; at < added.Length; at = next)
        {
            next = TextSteps.NextCharacter(added, at);
            string character = Accept(added[at..next], before + accepted + after, before.Length + accepted.Length);
            if (MaxLength > 0 && before.Length + accepted.Length + character.Length + after.Length > MaxLength)
                break;
            accepted.Append(character);
        }
        return accepted.ToString();
    }

    // What looks like one character is taken or refused as a whole.
    private string Accept(string character, string soFar, int place)
    {
        if (character is "\n" or "\t")
            character = HasLines && character == "\n" ? character : " ";
        if (char.IsControl(character[0]) && character != "\n")
            return "";
        if (Filter == null)
            return character;
        char[] filtered = [.. character.Select(part => Filter(soFar, place, part))];
        return filtered.Contains('\0') ? "" : new string(filtered);
    }

    private bool Delete(int to)
    {
        Compose("", 0);
        int start = HasSelection ? SelectionStart : int.Min(to, Caret);
        int end = HasSelection ? SelectionEnd : int.Max(to, Caret);
        if (start == end)
            return false;
        history.Remember(State, HasSelection ? TextEdit.OTHER : TextEdit.DELETING);
        text = text.Remove(start, end - start);
        Caret = Anchor = start;
        return true;
    }

    private bool Restore(TextHistory.State? state)
    {
        if (state is not { } then)
            return false;
        Compose("", 0);
        text = then.Text;
        Caret = then.Caret;
        Anchor = then.Anchor;
        return true;
    }
}
