/*
 * Checks what happens when a font is missing and whether the two families used by players have the
 * letters they need. The constructor puts a collector in place of Log.Write and Dispose restores
 * it, which xUnit does around each test.
 */
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class FontsTests : IDisposable
{
    private readonly Action<LogLevel, string> before = Log.Write;
    private readonly List<string> lines = [];

    public FontsTests() => Log.Write = (_, line) => lines.Add(line);

    public void Dispose() => Log.Write = before;

    [Fact]
    public void A_missing_font_is_named_once_and_another_stands_in()
    {
        Fonts.Register("lost", 600, "lost.ttf");
        foreach (string family in new[] { "lost", "lost", "never heard of", "never heard of" })
        {
            using TextLayout layout = TextLayout.Create("Still there", new TextFormat { Family = family, Size = 50 });
            // A plausible width shows that real letters were laid out with some other font.
            Assert.InRange(layout.Width, 100, 400);
        }

        // Four layouts but two lines: each name is reported the first time only.
        Assert.Equal(2, lines.Count);
        Assert.Contains("lost.ttf", lines[0]);
        Assert.Contains("never heard of", lines[1]);
    }

    [Theory]
    [InlineData("body")]
    [InlineData("display")]
    public void Every_script_that_players_use_has_its_letters(string family)
    {
        // U+E000 is a private character, so its picture shows what a missing letter looks like. A
        // letter that looks like it, or like a space, is lacking.
        byte[] blank = Draw(" ", family), unknown = Draw("\uE000", family);
        Assert.NotEqual(blank, unknown);
        foreach (string letter in "A z ß ğ İ ñ Ж я 가 힣 뷁 \uFEE3 \uFEFC \uFBFC 名 あ 😀 ❤️ 🔥".Split(' '))
        {
            byte[] drawn = Draw(letter, family);
            Assert.False(drawn.SequenceEqual(blank) || drawn.SequenceEqual(unknown), $"{family} lacks {letter}");
        }
    }

    /// <summary>
    /// The size is fixed, so two pictures can be compared byte by byte.
    /// </summary>
    private static byte[] Draw(string text, string family)
    {
        using var picture = new SKBitmap(80, 80);
        using var canvas = new SKCanvas(picture);
        using TextLayout layout = TextLayout.Create(text, new TextFormat { Family = family, Size = 50 });
        layout.Draw(canvas);
        return picture.Bytes;
    }
}
