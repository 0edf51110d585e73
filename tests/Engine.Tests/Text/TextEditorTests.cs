/*
 * Drives a TextEditor with keys, typed text and compositions, and compares text, caret and
 * selection afterwards. Show sets the editor up from a string with marks and Shown writes its
 * state back in the same form, so a case reads as before and after. Press turns a name such as
 * "Shift+Ctrl+End" into a KeyTyped, and Follow hands it over with a fresh layout. The clipboard is
 * a plain field.
 */
namespace EmberAndOath.Engine.Tests;

public class TextEditorTests
{
    private readonly TextEditor editor = new();
    private string clipboard = "";

    public TextEditorTests()
    {
        editor.ReadClipboard = () => clipboard;
        editor.WriteClipboard = text => clipboard = text;
    }

    // "|" is the caret, "[" the selection's other end.
    [Theory]
    [InlineData("one two|", "Backspace", "one tw|")]
    [InlineData("one two|", "Ctrl+Backspace", "one |")]
    [InlineData("one| two", "Ctrl+Delete", "one|two")]
    [InlineData("one |two", "Ctrl+Left", "|one two")]
    [InlineData("|one, two", "Ctrl+Right", "one|, two")]
    [InlineData("one [two|", "Left", "one |two")]
    [InlineData("one [two|", "Delete", "one |")]
    [InlineData("one\ntw|o", "Home", "one\n|two")]
    [InlineData("one\ntw|o", "Up", "on|e\ntwo")]
    [InlineData("o|ne\ntwo", "Shift+Down", "o[ne\nt|wo")]
    [InlineData("o|ne\ntwo", "Shift+Ctrl+End", "o[ne\ntwo|")]
    [InlineData("👨‍👩‍👧é|", "Backspace", "👨‍👩‍👧|")]
    [InlineData("👨‍👩‍👧|é", "Backspace", "|é")]
    public void Keys_do_what_they_do_everywhere(string before, string keys, string after)
    {
        Show(before);
        Press(keys);
        Assert.Equal(after, Shown());
    }

    [Fact]
    public void Limit_and_filter_hold_for_whatever_way_a_text_comes_in()
    {
        editor.MaxLength = 5;
        // Returning '\0' drops the character.
        editor.Filter = (_, _, character) => character is '<' or '>' ? '\0' : character;

        editor.Insert("a<b>");
        clipboard = "c\r\n👍👍";
        editor.Paste();

        // "a<b>" leaves "ab", then "c" follows and the line break becomes one space, which makes
        // four of five characters. A thumb takes two, so it is refused whole, while "!" still
        // fits.
        Assert.Equal("abc ", editor.Text);   // half a thumb would have fitted
        Assert.False(editor.Insert("👍"));
        Assert.True(editor.Insert("!"));
    }

    [Fact]
    public void Undo_goes_back_word_by_word_and_redo_forward()
    {
        // Letters come in one by one, yet undo takes them back by words.
        foreach (char letter in "to war now")
            editor.Insert(letter.ToString());
        editor.SelectAll();
        editor.Cut();
        Assert.Equal(("", "to war now"), (editor.Text, clipboard));

        // The first undo brings back the cut text with its selection, the second takes away "now".
        // Typing after an undo gives up what could have been redone.
        Press("Ctrl+Z");
        Assert.Equal("[to war now|", Shown());
        Press("Ctrl+Z");
        Assert.Equal("to war |", Shown());
        Press("Shift+Ctrl+Z");
        Assert.Equal("to war now", editor.Text);
        Press("Ctrl+Z");
        editor.Insert("!");
        Assert.False(editor.Redo());
    }

    [Fact]
    public void A_composition_is_shown_but_belongs_to_the_text_only_when_finished()
    {
        Show("ab|cd");
        Follow(new TextComposed("ㅎ", 1, 0));
        // The second composition replaces the first and isn't added to it.
        Follow(new TextComposed("하", 1, 0));
        Press("Backspace");   // meant for the input method
        // The shown caret is 3: two letters before the composition and one inside it. The text
        // itself is untouched, also by Backspace.
        Assert.Equal(("ab하cd", 3, "abcd"), (editor.ShownText, editor.ShownCaret, editor.Text));

        Follow(new TextTyped("한"));
        Assert.Equal("ab한|cd", Shown());
        Assert.Equal(editor.Text, editor.ShownText);
    }

    [Fact]
    public void A_password_is_not_copied()
    {
        editor.IsSecret = true;
        Show("[open sesame|");
        Press("Ctrl+C");
        Press("Ctrl+X");
        // Cutting a secret neither fills the clipboard nor removes the text.
        Assert.Equal(("", "open sesame"), (clipboard, editor.Text));
    }

    private void Show(string state)
    {
        editor.Text = state.Replace("|", "").Replace("[", "");
        // Each mark is looked up with the other one removed, so both numbers are places in the
        // plain text: "one [two|" gives anchor 4 and caret 7.
        int anchor = state.Replace("|", "").IndexOf('['), caret = state.Replace("[", "").IndexOf('|');
        // The first move sets the anchor and the second, with select, stretches the selection from
        // there.
        if (anchor >= 0)
            editor.MoveTo(anchor);
        editor.MoveTo(caret, select: anchor >= 0);
    }

    private string Shown()
    {
        string text = editor.Text.Insert(editor.Caret, "|");
        // The caret's mark is already in the text and moves all behind it by one. With caret 1 and
        // anchor 3, "[" therefore goes in at 4.
        return editor.HasSelection ? text.Insert(editor.Anchor + (editor.Anchor > editor.Caret ? 1 : 0), "[") : text;
    }

    private void Press(string keys)
    {
        string[] parts = keys.Split('+');
        Modifiers held = parts.Contains("Shift") ? Modifiers.SHIFT : Modifiers.NONE;
        if (parts.Contains("Ctrl"))
            held |= Modifiers.CONTROL;
        // The last part is the key, whatever its case; those before it are held.
        Follow(new KeyTyped(Enum.Parse<Key>(parts[^1], ignoreCase: true), held));
    }

    /// <summary>
    /// The layout is made from the shown text just before each call, because keys such as Up need
    /// to know the present lines. Without rich text a "&lt;" remains a letter, and places in layout
    /// and editor agree.
    /// </summary>
    private void Follow(Typing typing)
    {
        using TextLayout layout = TextLayout.Create(editor.ShownText, new TextFormat { RichText = false });
        editor.Follow(typing, layout);
    }
}
