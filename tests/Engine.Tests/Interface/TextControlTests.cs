/*
 * Checks text entry from the player's side: typing, composing, clipboard, selection, caret, focus
 * and the events that report them. Every test starts with the same empty, unfocused field from the
 * constructor, and its three events write into heard, so both their order and their number can be
 * compared. Input goes through the stage and takes effect as frames are stepped.
 */
using System.Numerics;

namespace EmberAndOath.Engine.Tests;

public sealed class TextControlTests : IDisposable
{
    /// <summary>
    /// Made before the constructor body runs, which already adds the field to it.
    /// </summary>
    private readonly TestStage stage = new();
    private readonly TextControl field;
    private readonly List<string> heard = [];

    public TextControlTests()
    {
        field = AddField(Place.Centre(800, 100));
        field.onSubmit += text => heard.Add($"submit {text}");
        field.onEndEdit += text => heard.Add($"end {text}");
        field.onValueChanged += text => heard.Add(text);
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("march at dawn")]
    [InlineData("새벽에 진군")]
    [InlineData("نتقدم عند الفجر")]
    public void A_text_is_typed_selected_copied_and_pasted(string text)
    {
        stage.Click(field);
        foreach (char letter in text)
        {
            // The letter is first offered as a composition and must not be part of Text until it
            // is typed. At the last letter, Text therefore still lacks the full string.
            stage.Input.Compose(letter.ToString(), 1);
            stage.Step();
            Assert.DoesNotContain(text, field.Text);
            stage.Type(letter.ToString());
        }

        Assert.Equal(text, field.Text);
        Hold(Key.CONTROL, Key.A, Key.C);
        // End drops the selection and puts the caret last. Without it the paste would replace the
        // selected text and leave a single copy.
        stage.Press(Key.END);
        Hold(Key.CONTROL, Key.V);
        Assert.Equal(text + text, field.Text);

        TextControl other = AddField(Place.At(Spot.TOP, 0, 0, 800, 100));
        stage.Click(other);
        Hold(Key.CONTROL, Key.V);
        Assert.Equal(text, other.Text);
    }

    [Fact]
    public void Submit_and_end_of_editing_are_both_reported_and_a_change_only_once()
    {
        stage.Click(field);
        stage.Type("to war");
        stage.Press(Key.HOME);
        // Setting the same text again is no change and must not be reported.
        field.Text = "to war";
        stage.Press(Key.ENTER);
        // Submit comes before the end of editing, and the text typed in one go is one change.
        Assert.Equal(["to war", "submit to war", "end to war"], heard);

        heard.Clear();
        // Empties the field without adding to heard, so the list compared next begins with "x".
        field.SetSilently("");
        stage.Click(field);
        stage.Type("x");
        // Clicking elsewhere ends the editing without a submit.
        stage.Click(Vector2.Zero);
        Assert.Equal(["x", "end x"], heard);

        field.StaysOnSubmit = true;
        stage.Click(field);
        stage.Press(Key.ENTER);
        Assert.True(field.IsFocused);
    }

    [Fact]
    public void A_syllable_in_the_making_is_kept_when_the_player_clicks_elsewhere()
    {
        stage.Click(field);
        stage.Type("안");
        stage.Input.Compose("녕", 1);
        stage.Step();
        Assert.Equal("안", field.Text);
        stage.Press(Key.ENTER);   // ends the word, not the line
        Assert.True(field.IsFocused);
        stage.Click(Vector2.Zero);
        // The unfinished syllable becomes part of the text before the end is reported, and Enter
        // has caused no submit.
        Assert.Equal(["안", "안녕", "end 안녕"], heard);
    }

    [Fact]
    public void The_mouse_selects_letters_then_words_then_all()
    {
        field.Text = "one two three";
        // Just inside the left edge of the field, before the first letter.
        Vector2 left = TestStage.MiddleOf(field) - new Vector2(198, 0);
        stage.Click(left);
        Assert.Equal(0, field.Caret);
        stage.Click(left);
        Assert.Equal("one", field.SelectedText);
        stage.Click(left);
        Assert.Equal("one two three", field.SelectedText);

        // The pause ends the series of clicks, so the next press begins a new selection instead of
        // counting as a fourth click.
        stage.StepSeconds(1);
        stage.Drag(left, left + new Vector2(8, 0), steps: 1);   // a short way counts as well
        Assert.Equal("o", field.SelectedText);
        stage.Input.Press(Key.SHIFT);
        stage.StepSeconds(1);
        // With Shift the selection runs from where the drag began to the end of the text.
        stage.Click(left + new Vector2(380, 0));
        stage.Input.Release(Key.SHIFT);
        Assert.Equal("one two three", field.SelectedText);
    }

    [Fact]
    public void Only_the_part_around_the_caret_of_a_long_text_shows_and_a_click_finds_it()
    {
        stage.Click(field);
        stage.Type(string.Concat(Enumerable.Repeat("0123456789", 20)));
        Vector2 right = TestStage.MiddleOf(field) + new Vector2(199, 0);
        stage.StepSeconds(1);
        stage.Click(right);
        // After typing, the view shows the end, so a click at the right edge lands behind the last
        // of the 200 letters.
        Assert.Equal(200, field.Caret);
        stage.Press(Key.HOME);
        stage.StepSeconds(1);
        stage.Click(right);
        // Home brings the beginning into view, so the same spot now stands for the last letter
        // that fits and not for the end.
        Assert.InRange(field.Caret, 10, 60);
    }

    [Fact]
    public void Holding_the_mouse_beyond_the_edge_selects_ever_more()
    {
        field.Text = string.Concat(Enumerable.Repeat("0123456789", 20));
        stage.Input.MoveMouse(TestStage.MiddleOf(field));
        stage.Input.Press(MouseButton.LEFT);
        stage.Step();
        stage.Input.MoveMouse(TestStage.MiddleOf(field) + new Vector2(400, 0));
        stage.Step(2);
        int atOnce = field.Caret;
        stage.StepSeconds(0.5);
        // The mouse rests outside the field, and time alone moves the caret: at least 5 letters in
        // half a second, but not straight to the end at 200.
        Assert.InRange(field.Caret, atOnce + 5, 150);
        stage.Input.Release(MouseButton.LEFT);
        stage.Step();
        int released = field.Caret;
        stage.StepSeconds(0.5);
        Assert.Equal(released, field.Caret);
    }

    [Fact]
    public void The_caret_shows_at_once_after_a_key_and_blinks()
    {
        stage.Click(field);
        int shown = BrightPixels();
        stage.StepSeconds(0.6);
        int hidden = BrightPixels();
        // The field is empty, so the key can't move the caret. It only makes it visible again,
        // which gives the same count of pixels as at first.
        stage.Press(Key.LEFT);
        Assert.True(shown > hidden);
        Assert.Equal(shown, BrightPixels());
    }

    [Fact]
    public void Tab_leads_on_and_what_follows_it_is_typed_there()
    {
        TextControl next = AddField(Place.At(Spot.BOTTOM, 0, 0, 800, 100));
        next.Text = "old";
        stage.Click(field);
        // All three arrive in one frame and must be handled in order, or "b" would end up in the
        // first field. The "old" in the second is replaced, not added to.
        stage.Input.Type("a");
        stage.Input.Press(Key.TAB);
        stage.Input.Type("b");
        stage.Step();
        Assert.Equal(("a", "b"), (field.Text, next.Text));
    }

    [Fact]
    public void Enter_begins_a_line_where_there_are_several()
    {
        field.HasLines = true;
        stage.Click(field);
        stage.Type("a");
        stage.Press(Key.ENTER);
        stage.Type("b");
        // From behind "b" the caret goes up to the same column, behind "a", so "c" joins the first
        // line.
        stage.Press(Key.UP);
        stage.Type("c");
        Assert.Equal("ac\nb", field.Text);
    }

    [Fact]
    public void A_field_that_is_disabled_or_hidden_lets_go_of_the_keyboard()
    {
        stage.Click(field);
        field.Interactable = false;
        stage.Type("a");
        Assert.Equal("", field.Text);
        field.Interactable = true;
        stage.Click(field);
        field.Active = false;
        // Hiding the field drops the focus at once, with no frame in between.
        Assert.Null(Pointers.Focused);
        // One end for disabling and one for hiding, both with empty text, as the "a" never
        // arrived.
        Assert.Equal(["end ", "end "], heard);
    }

    private TextControl AddField(Place place) => stage.Add(new TextControl { Place = place, Format = new TextFormat { Size = 40 } });

    /// <summary>
    /// Keeps one key down while the others are pressed in turn. The last step lets the release take
    /// effect before the test goes on.
    /// </summary>
    private void Hold(Key held, params Key[] keys)
    {
        stage.Input.Press(held);
        foreach (Key key in keys)
            stage.Press(key);
        stage.Input.Release(held);
        stage.Step();
    }

    /// <summary>
    /// Counts pixels with a red value above 128. The caret is bright, so comparing two counts tells
    /// whether it is showing.
    /// </summary>
    private int BrightPixels()
    {
        using Picture picture = stage.Draw();
        int count = 0;
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
                count += picture[x, y].Red > 128 ? 1 : 0;
        }

        return count;
    }
}
