/*
 * Checks typing and keyboard focus. The first test draws a text once in an editable field and once
 * in a label, and compares the two pictures pixel by pixel, for left-to-right, right-to-left and
 * mixed texts. The others put a UIFocusController into the scene and check who gets the back key,
 * and when an input field counts as focused.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public sealed class TypingTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("march at 5:30")]
    [InlineData("سلام")]
    [InlineData("لا هجوم قبل 5:30 (Aldric و Mirova)، 50% فقط")]
    [InlineData("Aldric قائد الجيش")]
    public void What_is_typed_looks_as_it_will_when_it_is_shown(string text)
    {
        Localization.SelectedLanguage = Language.AR;
        var format = new TextFormat { Size = 60, Alignment = TextAlignment.Right, VerticalAlignment = VerticalAlignment.Middle, Wrap = false };
        Place place = Place.Centre(1800, 200);
        var field = new TextControl { Text = text, Format = format, RightToLeft = true, Place = place };
        // The direction of a typed text follows from its first letter, so the label gets the same direction.
        bool beginsAtLeft = char.IsAscii(text[0]);
        var label = new Label { Text = beginsAtLeft ? LeftToRight(text) : Localization.Prepare(text), Format = format, RightToLeft = !beginsAtLeft, Place = place };
        stage.Add(field);
        using Picture typed = stage.Draw();
        // Field and label share one place, so the field has to go before the label is drawn, or
        // the second picture would show both.
        field.Active = false;
        stage.Add(label);
        using Picture shown = stage.Draw();

        int drawn = 0, different = 0;
        for (int y = 0; y < typed.Height; y++)
        {
            for (int x = 0; x < typed.Width; x++)
            {
                // Counts the pixels that the label's text covers. The next line counts only strong
                // differences, above 150, so that softened edges of letters don't matter.
                drawn += shown[x, y].Red > 100 ? 1 : 0;
                different += int.Abs(shown[x, y].Red - typed[x, y].Red) > 150 ? 1 : 0;
            }
        }

        // Two empty pictures would also be equal. The lower bound proves that a text was drawn,
        // and the upper one that the picture isn't simply filled.
        Assert.InRange(drawn, 500, 50_000);
        // Kerning moves a letter by a pixel. Another order differs nearly everywhere.
        Assert.True(different < drawn / 4, $"{different} of {drawn} pixels differ");
    }

    [Fact]
    public void The_back_key_closes_an_open_list_before_its_screen()
    {
        Scenes.Add(new SceneObject("Focus", new UIFocusController()));
        var screen = new Screen();
        UIFocusController.Instance.Push(screen);
        DropDown choice = stage.Add(new DropDown { Choices = [new("One"), new("Two"), new("Three")], Width = 600, Place = Place.At(Spot.TOP) });
        stage.Click(choice);
        // The first press may reach only the open list. The screen below counts its calls in
        // Closed, which therefore stays 0 until the second press.
        stage.Press(Key.ESCAPE);
        Assert.Equal((false, 0), (choice.IsOpen, screen.Closed));
        stage.Press(Key.ESCAPE);
        Assert.Equal(1, screen.Closed);

        stage.Click(choice);
        ListRow row = Scenes.Active.Root.GetAllBelow<ListRow>()[1];
        stage.Click(row);
        Assert.Equal("Two", choice.Chosen?.Text);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Keys_typed_into_a_field_mean_nothing_else()
    {
        Scenes.Add(new SceneObject("Focus", new UIFocusController()));
        TextField field = stage.Add(new TextField { Width = 600 });
        Assert.False(UIFocusController.Instance.IsInputFieldFocused());
        stage.Click(field);
        Assert.True(UIFocusController.Instance.IsInputFieldFocused());
        // A click in the corner, away from the field, takes the focus from it.
        stage.Click(Vector2.Zero);
        Assert.False(UIFocusController.Instance.IsInputFieldFocused());
    }

    /// <summary>
    /// Arranges a mixed text that begins from the left. The first word and its space stay as they
    /// are, and the rest is arranged if the text has any right-to-left letter: "Aldric قائد الجيش"
    /// is split at 7. Without a space, IndexOf gives -1, start is 0 and the whole text is arranged.
    /// </summary>
    private static string LeftToRight(string text)
    {
        int start = text.IndexOf(' ') + 1;
        return text.Any(RightToLeftText.IsRightToLeft) ? text[..start] + RightToLeftText.ArrangeForLeftToRight(text[start..]) : text;
    }

    private sealed class Screen : INavigatable
    {
        public int Closed;

        public void HandleNavigationBack() => Closed++;
    }
}
