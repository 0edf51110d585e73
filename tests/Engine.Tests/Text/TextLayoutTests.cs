/*
 * Checks how a text is broken into lines, sized, aligned, drawn and searched by position. Most
 * tests create a TextLayout from a variation of the plain format and ask it for lines, carets or
 * rectangles. Where the look matters, Draw renders into bitmaps of one size, and two texts that
 * should look alike are compared byte by byte. Lines rebuilds the lines in the order of the text,
 * while LineTexts gives them as they are read.
 */
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class TextLayoutTests
{
    private static readonly TextFormat plain = new() { Size = 50 };

    [Theory]
    [InlineData("one two three four", 220, "one two |three four")]
    [InlineData("one\ntwo<br>three", 500, "one|two|three")]
    [InlineData("승리의 불꽃이 타오른다", 300, "승리의 불꽃이 |타오른다")]            // Korean words stay whole
    [InlineData("e\u0301e\u0301e\u0301e\u0301", 60, "e\u0301e\u0301|e\u0301e\u0301")]   // and so do letters with their accents
    [InlineData("名前、日本語", 120, "名|前、|日本|語")]                             // no comma begins a line
    [InlineData("12-13 well-known", 230, "12-13 well-|known")]
    public void Lines_end_where_a_reader_expects_it(string text, float width, string expected)
    {
        using TextLayout layout = TextLayout.Create(text, plain, width);

        Assert.Equal(expected, string.Join('|', Lines(layout)));
        // Half a unit is allowed for rounding.
        Assert.True(layout.Width <= width + 0.5f);
        Assert.False(layout.IsCutOff);
    }

    [Fact]
    public void Lines_of_foreign_words_are_told_as_they_are_read()
    {
        using TextLayout layout = TextLayout.Create("ruof eerht owt eno", plain with { RightToLeft = true }, 220);
        // The letters arrive back to front, so reading starts at the string's end. Breaking must
        // start there too: cut from the front, the first line would hold the last words.
        Assert.Equal(["one two ", "three four"], layout.LineTexts);
    }

    /// <summary>
    /// Tags that are known vanish, even when nothing was opened or closed to match. Unknown names,
    /// an impossible colour and an unfinished tag stay as letters. A picture counts as the one
    /// character U+FFFC, so places in the text still fit.
    /// </summary>
    [Theory]
    [InlineData("<color=#f5ff8d>gold</color> and <b>more</b>", "gold and more")]
    [InlineData("<font=display>War</font> room", "War room")]
    [InlineData("<size=80%>5<br><sprite name=\"key\"></size>", "5\n\uFFFC")]
    [InlineData("<noparse><b>bold</b></noparse>!", "<b>bold</b>!")]
    [InlineData("1 < 2 <3 <unknown> <color=none>", "1 < 2 <3 <unknown> <color=none>")]
    [InlineData("</b></color>still<i", "still<i")]
    [InlineData("<#ff0000>red</color> <link=\"a\">here", "red here")]
    public void Known_tags_disappear_and_all_else_is_shown(string text, string expected)
    {
        using TextLayout layout = TextLayout.Create(text, plain);
        Assert.Equal(expected, layout.Text);
    }

    /// <summary>
    /// At the left a line takes what fits, but gives up a word when the last line would have only
    /// one. Centred lines are evened out instead, each paragraph for itself. In the last case the
    /// huge letter leaves no choice, and the single "i" stays.
    /// </summary>
    [Theory]
    [InlineData(TextAlignment.Center, "Doubles the next 200 tokens you earn", "Doubles the next |200 tokens you earn")]
    [InlineData(TextAlignment.Left, "Doubles the next 200 tokens you earn", "Doubles the next 200 tokens |you earn")]
    [InlineData(TextAlignment.Center, "Doubles the next 200 tokens that you can earn", "Doubles the next 200 |tokens that you can earn")]
    [InlineData(TextAlignment.Left, "Doubles the next 200 tokens that you can earn", "Doubles the next 200 tokens that |you can earn")]
    [InlineData(TextAlignment.Center, "One line\nDoubles the next 200 tokens you earn", "One line|Doubles the next |200 tokens you earn")]
    [InlineData(TextAlignment.Center, "<size=1000>W</size> i", "W |i")]
    public void No_line_is_left_with_a_single_word_and_centred_lines_are_even(TextAlignment alignment, string text, string expected)
    {
        TextFormat format = plain with { Alignment = alignment };
        using TextLayout layout = TextLayout.Create(text, format, 720);

        Assert.Equal(expected, string.Join('|', layout.LineTexts));
        // Measure must break lines just as Create does, or the room asked for would not suit the
        // text.
        Assert.Equal(layout.Width, TextLayout.Measure(text, format, 720).Width, 0.1f);
    }

    [Fact]
    public void Right_to_left_lines_are_drawn_back_to_front_and_tags_keep_their_letters()
    {
        // Only this side has letter spacing, so the pictures can agree only if right-to-left text
        // ignores it.
        TextFormat reversed = plain with { RightToLeft = true, LetterSpacing = 9 };

        // Both strings show the same line, one stored from its end. The accent stays behind its
        // letter in both, since a letter and its accent are turned as one.
        SKBitmap arrived = Draw("<color=red>NIH</color> 204 <u>)88(</u> 😀e\u0301", reversed with { Alignment = TextAlignment.Left });
        SKBitmap read = Draw("e\u0301😀 <u>(88)</u> 402 <color=red>HIN</color>", plain);

        // Without this, both pictures could lose the colour and still agree.
        Assert.Contains(arrived.Pixels, pixel => pixel is { Red: 255, Green: 0 });
        // Right-to-left text has no kerning, which moves an edge by part of a pixel; a turned bracket differs by thousands.
        int different = read.Bytes.Zip(arrived.Bytes).Count(pair => int.Abs(pair.First - pair.Second) > 128);
        Assert.True(different < 1000, $"{different} bytes differ");
    }

    [Fact]
    public void Foreign_lines_follow_each_other_also_where_people_read_from_the_right()
    {
        const string text = "We hold the north until the snow melts.";
        TextFormat format = plain with { Alignment = TextAlignment.Right };
        SKBitmap arrived = Draw(new string([.. text.Reverse()]), format with { RightToLeft = true }), read = Draw(text, format);
        int different = read.Bytes.Zip(arrived.Bytes).Count(pair => int.Abs(pair.First - pair.Second) > 128);
        Assert.True(different < 1000, $"{different} bytes differ");

        const string arabic = "\uFEE3\uFEAE\uFEA3\uFE92\uFE8E";
        using TextLayout name = TextLayout.Create($"{arabic} <link=\"second\">uaN</link> <link=\"first\">cirdlA</link> {arabic}", format with { RightToLeft = true }, 260);
        // "first" stands later in the string, but the foreign words are read from their end, so
        // its link belongs on the upper line.
        Assert.Equal(["first", "second"], Enumerable.Range(0, name.LineCount).Select(LinkInLine));

        // Tries each whole x along the middle of the line and takes the first link it meets. It
        // throws if the line has none.
        string? LinkInLine(int line) => Enumerable.Range(0, 260).Select(x => name.LinkAt(x, (line + 0.5f) * name.Height / name.LineCount)).First(link => link != null);
    }

    [Fact]
    public void Lines_that_are_read_from_the_right_begin_at_one_edge()
    {
        using TextLayout layout = TextLayout.Create("\uFEE3\uFEAE\uFEA3\uFE92\uFE8E\n\uFE8E", plain with { RightToLeft = true }, 600);
        // The first line has five letters and the break is at 5, so 6 is where the second line
        // begins. Short or long, both start at the same right edge.
        Assert.Equal(layout.CaretAt(0).Left, layout.CaretAt(6).Left, 0.01f);
        // That edge is the width of the text and not the 600 units of room.
        Assert.Equal(layout.Width, layout.CaretAt(0).Left, 0.01f);   // and the whole stays at the left
    }

    [Fact]
    public void Right_to_left_text_is_broken_before_it_is_reversed()
    {
        const string first = "\uFEE3\uFEAE\uFEA3\uFE92\uFE8E", second = "\uFE91\uFE8E\uFEDF\uFECC\uFE8E\uFEDF\uFEE2";
        TextFormat format = plain with { RightToLeft = true, Alignment = TextAlignment.Right };
        using TextLayout layout = TextLayout.Create($"{first} {second}", format, 170);

        Assert.Equal([first + " ", second], Lines(layout));
        // The text begins at the right edge and its second place lies further left. The second
        // line begins behind the first word and its space, again at the edge.
        Assert.Equal(170, layout.CaretAt(0).Left, 0.1f);
        Assert.True(layout.CaretAt(1).Left < 170);
        Assert.Equal(170, layout.CaretAt(first.Length + 1).Left, 0.1f);
    }

    // Places from left to right. A caret stands behind what was just typed, so two of them can share a spot.
    [Theory]
    [InlineData("abc", false, "0 1 2 3")]
    [InlineData("سبت", true, "3 2 1 0")]
    [InlineData("ab سب", false, "0 1 2 35 4")]
    [InlineData("سب ab 12", true, "4 5 6 7 38 2 1 0")]
    [InlineData("سب 1,5%", true, "4 5 6 37 2 1 0")]
    public void A_typed_text_is_ordered_as_it_is_read(string text, bool rightToLeft, string order)
    {
        using TextLayout layout = TextLayout.Create(text, plain with { IsTyped = true, RightToLeft = rightToLeft });
        // Places whose carets round to the same x form one group. In "ab سب" the caret behind the
        // space (3) and the one behind the last letter (5) both stand at the left end of the
        // Arabic, which gives "35"; 4 lies between its two letters.
        var places = Enumerable.Range(0, text.Length + 1).GroupBy(place => MathF.Round(layout.CaretAt(place).Left)).OrderBy(group => group.Key);
        Assert.Equal(order, string.Join(' ', places.Select(group => string.Concat(group))));
        Assert.All(Enumerable.Range(0, text.Length), place =>
        {
            // The middle of each character's rectangle must lead back to that character. Single
            // also demands that one character never gives two rectangles.
            SKRect character = layout.SelectionRects(place, place + 1).Single();
            Assert.Equal(place, layout.CharacterAt(character.MidX, character.MidY));
        });
    }

    [Theory]
    [InlineData("body", 600)]
    [InlineData("display", 800)]
    public void A_line_in_the_middle_is_centred_by_its_capitals(string family, int weight)
    {
        SKBitmap picture = Draw("H", new TextFormat { Family = family, Weight = weight, Size = 100, VerticalAlignment = VerticalAlignment.Middle });
        // Collects the rows where some pixel is more than half opaque. With equal room above and
        // below, first row plus last row plus one is the height: rows 40 to 109 of 150 give 40 +
        // 109 + 1 = 150.
        int[] inked = [.. Enumerable.Range(0, picture.Height).Where(y => Enumerable.Range(0, picture.Width).Any(x => picture.GetPixel(x, y).Alpha > 128))];

        Assert.InRange(inked[0] + inked[^1] + 1, picture.Height - 2, picture.Height + 2);
    }

    [Theory]
    [InlineData("Ready", 400, 80, 60, 60)]                       // fits as it is
    [InlineData("A caption that is too wide", 300, 40, 25, 40)]  // becomes one smaller line
    [InlineData("Unbreakable", 150, 400, 25, 45)]                // shrinks before a word is broken
    [InlineData("Much more text than this tiny room can hold", 60, 30, 20, 20)]
    public void Automatic_size_takes_the_largest_that_fits(string text, float width, float height, float least, float most)
    {
        TextFormat format = plain with { Size = 60, MinSize = 20 };
        using TextLayout layout = TextLayout.Create(text, format, width, height);

        Assert.InRange(layout.FontSize, least, most);
        using TextLayout larger = TextLayout.Create(text, format with { Size = layout.FontSize * 1.02f, MinSize = 0 }, width, height);
        // Two percent more must be too much, unless the size is already the full 60. Too much
        // means that the text is cut off or a word is broken; the latter shows as a line that the
        // text continues with "e", as "Unbreakabl" does.
        Assert.True(layout.FontSize == 60 || larger.IsCutOff || Lines(larger).Any(line => text.Contains(line + "e")));
        // In these cases the text is cut off exactly when the size has reached its minimum.
        Assert.Equal(layout.FontSize == 20, layout.IsCutOff);
    }

    [Fact]
    public void A_text_measured_fits_the_room_it_asked_for()
    {
        foreach (string text in new[] { "Attack", "Two words", "AVATAR <b>Wave</b> 1,204", "<size=60%>small</size> <sprite name=\"x\">" })
        {
            // The measured size is used without any reserve, so a slight difference between
            // measuring and laying out would break or cut the line.
            SKSize size = TextLayout.Measure(text, plain);
            using TextLayout layout = TextLayout.Create(text, plain, size.Width, size.Height);
            Assert.Equal((1, false), (layout.LineCount, layout.IsCutOff));
        }
    }

    [Fact]
    public void An_ellipsis_ends_what_does_not_fit()
    {
        TextFormat format = plain with { Ellipsis = true, MaxLines = 2 };
        using TextLayout layout = TextLayout.Create("A long story about many troops and their brave commander", format, 400, 130);

        Assert.True(layout.IsCutOff);
        Assert.Equal(2, layout.LineCount);
        // The lower bound makes sure that the shortened text still fills most of its line.
        Assert.InRange(layout.Width, 300, 400);
    }

    [Fact]
    public void A_line_below_words_ends_with_the_last_word_of_each_line()
    {
        // The first text breaks by itself and keeps a space at the line's end, the second has a
        // break written there. Equal pictures mean that the underline doesn't run on below that
        // space.
        SKBitmap broken = Draw("<u>one two three four five six seven</u>", plain), apart = Draw("<u>one two three four five</u>\n<u>six seven</u>", plain);
        Assert.Equal(apart.Bytes, broken.Bytes);
    }

    [Fact]
    public void A_link_is_found_under_its_words_only()
    {
        using TextLayout layout = TextLayout.Create("Read <link=\"rules\">the rules</link> first", plain);
        // Places count without the tags: "Read " takes five characters and "the rules" nine, hence
        // 5 to 14.
        SKRect link = layout.SelectionRects(5, 14).Single();

        Assert.Equal("rules", layout.LinkAt(link.MidX, link.MidY));
        Assert.Null(layout.LinkAt(link.Left - 3, link.MidY));
        Assert.Null(layout.LinkAt(link.Right + 3, link.MidY));
        Assert.Null(layout.LinkAt(link.MidX, link.Bottom + 3));
    }

    [Fact]
    public void Every_caret_is_found_again_where_it_stands()
    {
        // Has an empty line and a break at the very end, the two spots where a caret has no letter
        // beside it. The narrow width adds lines broken within a paragraph.
        const string text = "ab c\n\nde fghij\n";
        using TextLayout layout = TextLayout.Create(text, plain with { RichText = false, Alignment = TextAlignment.Center }, 90);

        // Includes the place behind the last character.
        for (int i = 0; i <= text.Length; i++)
        {
            SKRect caret = layout.CaretAt(i);
            Assert.Equal(i, layout.IndexAt(caret.Left, caret.MidY));
        }
    }

    [Fact]
    public void Drawing_allocates_nothing()
    {
        using var surface = SKSurface.Create(new SKImageInfo(400, 100));
        using TextLayout layout = TextLayout.Create("<color=red>Attack</color> <u>now</u>", plain with { OutlineWidth = 4, ShadowColor = new(0, 0, 0), ShadowBlur = 5 });
        // Draws once before counting, so that whatever is made on first use isn't held against the
        // hundred draws below.
        layout.Draw(surface.Canvas, new SKColorF(1, 0.5f, 1), 0.5f);

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            layout.Draw(surface.Canvas, new SKColorF(1, 0.5f, 1), 0.5f);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private static IEnumerable<string> Lines(TextLayout layout)
    {
        // Walks through the text and ends a line at a break or where LineStart names another
        // beginning. A break belongs to no line and is stepped over: "one\ntwo" gives 0 to 3, then
        // starts at 4. A space before an automatic break stays with its line, and an empty line
        // gives an empty string.
        for (int start = 0, line = 0; line < layout.LineCount; line++)
        {
            int end = start;
            while (end < layout.Text.Length && layout.Text[end] != '\n' && layout.LineStart(end) == start)
                end++;
            yield return layout.Text[start..end];
            start = end < layout.Text.Length && layout.Text[end] == '\n' ? end + 1 : end;
        }
    }

    private static SKBitmap Draw(string text, TextFormat format)
    {
        // A fixed size keeps the bytes of two pictures comparable. It is also the room given to
        // the layout, so long texts break at 600.
        var picture = new SKBitmap(600, 150);
        using var canvas = new SKCanvas(picture);
        using TextLayout layout = TextLayout.Create(text, format, picture.Width, picture.Height);
        layout.Draw(canvas);
        return picture;
    }
}
