/*
 * Checks at which side a text begins by drawing it and looking for bright pixels, so the result
 * counts as the player sees it and not as a widget reports it. StandsAtRight builds one widget on
 * a stage of its own, and Letters yields the pixels that belong to text.
 */
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class ReadingSideTests : ClientTest
{
    private const string ARABIC = "كل معركة", ENGLISH = "Every battle";

    [Theory]
    [InlineData(Language.AR, true)]
    [InlineData(Language.EN, false)]
    public void Only_sentences_and_what_stands_over_them_begin_at_the_right_in_Arabic(Language language, bool isAtRight)
    {
        // Without LocalizesAlignment a text must not move to the right, even in Arabic.
        Assert.False(StandsAtRight(language, () => new Caption { Text = Words() }));
        Assert.False(StandsAtRight(language, () => new Heading { Text = Words() }));
        Assert.Equal(isAtRight, StandsAtRight(language, () => new Caption { Text = Words(), LocalizesAlignment = true }));
        Assert.Equal(isAtRight, StandsAtRight(language, () => new Heading { Text = Words(), LocalizesAlignment = true }));

        string Words() => language == Language.AR ? Localization.Prepare(ARABIC) : ENGLISH;
    }

    [Theory]
    [InlineData(Language.AR)]
    [InlineData(Language.EN)]
    public void What_a_player_wrote_begins_where_its_own_language_does(Language language)
    {
        // The expected side is the same for both interface languages, because the direction comes
        // from the message itself.
        Assert.True(StandsAtRight(language, () => Message(ARABIC)));
        Assert.False(StandsAtRight(language, () => Message(ENGLISH)));

        static Caption Message(string text)
        {
            var message = new Caption { LocalizesAlignment = true };
            message.ShowInOwnDirection(text);
            return message;
        }
    }

    [Fact]
    public void A_rules_name_and_explanation_share_an_edge()
    {
        using var stage = new TestStage();
        Localization.SelectedLanguage = Language.AR;
        stage.Add(new RuleTile
        {
            Text = Localization.Prepare("الحظ"), Explanation = Localization.Prepare(ARABIC),
            Place = Place.At(Spot.TOP_LEFT, 0, 0, 1000, RuleTile.HEIGHT),
        });
        using Picture picture = stage.Draw();

        // The name is sought in rows 10 to 55 and the explanation in rows 60 to 114. The largest X
        // is the right edge of each, and the two may differ by 4 pixels, since letters differ in
        // shape.
        int name = Letters(picture, 10, 56).Max(letter => letter.X), explanation = Letters(picture, 60, 115).Max(letter => letter.X);
        Assert.InRange(explanation - name, -4, 4);
    }

    /// <summary>
    /// The widget comes as a function because its text depends on the selected language, which must
    /// be set before the widget is built.
    /// </summary>
    private static bool StandsAtRight(Language language, Func<Widget> build)
    {
        using var stage = new TestStage();
        Localization.SelectedLanguage = language;
        Widget widget = stage.Add(build());
        widget.Place = Place.Top(100);
        using Picture picture = stage.Draw();

        int[] places = [.. Letters(picture, 0, 50).Select(letter => letter.X)];
        Assert.NotEmpty(places);
        // Even the leftmost letter must lie in the right half, so a centred text counts as not at
        // the right. This needs texts shorter than half the picture.
        return places.Min() > picture.Width / 2;
    }

    // Letters are the brightest pixels of the picture.
    private static IEnumerable<SKPointI> Letters(Picture picture, int top, int bottom) =>
        from y in Enumerable.Range(top, bottom - top)
        from x in Enumerable.Range(0, picture.Width)
        where picture[x, y] is { Red: > 120, Blue: > 100 }
        select new SKPointI(x, y);
}
