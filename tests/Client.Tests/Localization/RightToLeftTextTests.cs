/*
 * Checks how text is arranged for a label that draws its first character rightmost. Arrange gives
 * letters their joined shapes and turns round what reads from the left, such as numbers and Latin
 * names. Some tests compare its result directly; for mixed texts, Seen first turns it into what
 * stands on the screen.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace EmberAndOath.Client.Tests;

public sealed class RightToLeftTextTests
{
    [Theory]
    [InlineData("مرحبا", "\uFEE3\uFEAE\uFEA3\uFE92\uFE8E")]
    [InlineData("سلام", "\uFEB3\uFEFC\uFEE1")]                                   // lam and alef melt, joined to what is before
    [InlineData("لأن", "\uFEF7\uFEE5")]
    [InlineData("شكرًا", "\uFEB7\uFEDC\uFEAE\u064B\uFE8D")]                      // marks stay on their letter
    [InlineData("جزء", "\uFE9F\uFEB0\uFE80")]                                    // hamza joins nothing
    [InlineData("پژوهش", "\uFB58\uFB8B\uFEED\uFEEB\uFEB6")]
    [InlineData("گربه", "\uFB94\uFEAE\uFE91\uFEEA")]
    [InlineData("می\u200Cخواهم", "\uFEE3\uFBFD\uFEA7\uFEEE\uFE8D\uFEEB\uFEE2")]   // separated, and the separator is gone
    public void Letters_arrive_in_the_shape_they_are_drawn_in(string word, string shapes) =>
        Assert.Equal(shapes, RightToLeftText.Arrange(word));

    /// <summary>
    /// The second text is in screen order, from left to right. A number keeps its sign, separators
    /// and percent, and a name the order of its words, while the parts themselves follow each other
    /// from the right.
    /// </summary>
    [Theory]
    [InlineData("123", "123")]
    [InlineData("Karven 5", "Karven 5")]
    [InlineData("12 / 50", "12 / 50")]
    [InlineData("لب 12", "12 لب")]
    [InlineData("لب +5", "+5 لب")]
    [InlineData("لب -25% لب", "لب -25% لب")]
    [InlineData("لب 1,250 لب 3", "3 لب 1,250 لب")]
    [InlineData("لب (3)", "(3) لب")]
    [InlineData("لب Iron Wolf 7 لب", "لب Iron Wolf 7 لب")]
    [InlineData("<ltr>Karven</ltr>: <ltr>Iron Wolf!</ltr> لب", "لب Iron Wolf! :Karven")]
    [InlineData("لب 👩‍🚀 لب", "لب 👩‍🚀 لب")]
    public void Names_and_numbers_are_read_from_the_left(string text, string seen) => Assert.Equal(seen, Seen(text));

    /// <summary>
    /// Here the raw result is compared, so 123 appears as 321. Tags still open before they close,
    /// each line is turned by itself, and an accent or skin tone stays with its character.
    /// </summary>
    [Theory]
    [InlineData("<b>123</b>", "<b>321</b>")]
    [InlineData("ab<b>cd</b>", "<b>dc</b>ba")]
    [InlineData("<size=70%>12</size><br>34", "<size=70%>21</size><br>43")]
    [InlineData("12\n34", "21\n43")]
    [InlineData("<color=#a69f8d>د</color> <sprite name=\"token\"> 50", "<color=#a69f8d>\uFEA9</color> <sprite name=\"token\"> 05")]
    [InlineData("<link=\"http://a/b\"><u>د</u></link>", "<link=\"http://a/b\"><u>\uFEA9</u></link>")]
    [InlineData("<noparse><b></noparse>", "<noparse>>b<</noparse>")]
    [InlineData("1 < 2", "2 < 1")]
    [InlineData("e\u0301👍🏽!", "!👍🏽e\u0301")]
    public void Tags_and_whole_characters_survive(string text, string arranged) =>
        Assert.Equal(arranged, RightToLeftText.Arrange(text));

    [Fact]
    public void A_language_can_be_named_on_a_label_that_reads_from_the_left()
    {
        Assert.Equal("\uFEFB", RightToLeftText.ArrangeForLeftToRight("لا"));
        // The letters are joined as usual but stand in reverse, the last one first, because this
        // label draws from the left.
        Assert.Equal("\uFE8E\uFE92\uFEA3\uFEAE\uFEE3", RightToLeftText.ArrangeForLeftToRight("مرحبا"));
        Assert.Equal("Français", RightToLeftText.ArrangeForLeftToRight("Français"));
    }

    // What stands on the screen from left to right: the label draws the first character rightmost. The letters lam and
    // beh are written back in their plain shape.
    private static string Seen(string text)
    {
        string arranged = Regex.Replace(RightToLeftText.Arrange(text), "<[^>]+>", "");
        // Reversing whole text elements instead of single chars keeps an emoji or an accented
        // letter in one piece.
        int[] starts = StringInfo.ParseCombiningCharacters(arranged);
        string seen = string.Concat(starts.Reverse().Select(start => StringInfo.GetNextTextElement(arranged, start)));
        // After the reversal the final beh stands before the initial lam, hence this order.
        return seen.Replace("\uFE90\uFEDF", "لب");
    }
}
