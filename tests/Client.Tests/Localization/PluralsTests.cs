/*
 * Checks how Plurals.Format fills placeholders: a value picks one of the forms between the bars by
 * the rules of the language, and # in a form stands for the value. The tests cover the rule of
 * each language, values that arrive as text, the way numbers are written, and texts the game
 * builds from them.
 */
namespace EmberAndOath.Client.Tests;

public sealed class PluralsTests : ClientTest
{
    [Theory]
    [InlineData(Language.EN, "0:other 1:one 2:other 21:other -1:one 1.5:other")]
    [InlineData(Language.DE, "0:other 1:one 2:other 101:other")]
    [InlineData(Language.ES, "0:other 1:one 2:other")]
    [InlineData(Language.IT, "0:other 1:one 2:other")]
    [InlineData(Language.FR, "0:one 1:one 1.5:one 2:other")]
    [InlineData(Language.PT, "0:one 1:one 2:other")]
    [InlineData(Language.RU, "0:many 1:one 2:few 4:few 5:many 11:many 12:many 14:many 21:one 22:few 111:many 1001:one 1.5:few")]
    [InlineData(Language.AR, "0:zero 1:one 2:two 3:few 10:few 11:many 99:many 100:other 102:other 103:few 111:many 3.5:other")]
    [InlineData(Language.TR, "1:other 2:other")]
    [InlineData(Language.FA, "1:other 2:other")]
    [InlineData(Language.KO, "1:other 2:other")]
    [InlineData(Language.ID, "1:other 2:other")]
    public void A_number_chooses_the_form_that_its_language_wants(Language language, string cases)
    {
        // The forms are their own names, for English "{0:one|other|unused}", so the filled text
        // tells which one was chosen. The extra form also ensures a bar where a language has one
        // form, since without a bar this would be a number format.
        string text = $"{{0:{string.Join('|', Plurals.FormsOf(language)).ToLowerInvariant()}|unused}}";
        IEnumerable<double> numbers = cases.Split(' ').Select(entry => double.Parse(entry.Split(':')[0]));
        Assert.Equal(cases, string.Join(' ', numbers.Select(number => $"{number}:{Plurals.Format(language, text, number)}")));
    }

    /// <summary>
    /// Tags, signs and the language's separators are seen through when the number is read: "1.000"
    /// is a thousand in German, "1,5" is one and a half in French. What is no number, such as "?",
    /// takes the last form, and so does Arabic 11, whose own form is not given.
    /// </summary>
    [Theory]
    [InlineData(Language.EN, "<size=120%><color=#22ff00>1</color></size>", "a")]
    [InlineData(Language.EN, "+1", "a")]
    [InlineData(Language.EN, "1,000", "b")]
    [InlineData(Language.DE, "1.000", "b")]
    [InlineData(Language.FR, "1,5", "a")]
    [InlineData(Language.RU, "1\u00A0002", "b")]
    [InlineData(Language.AR, "<ltr>2</ltr>", "c")]
    [InlineData(Language.EN, "?", "c")]
    [InlineData(Language.AR, "11", "c")]   // fewer forms than the language has
    public void A_number_that_arrives_as_text_is_read_and_shown_as_it_came(Language language, string value, string form) =>
        Assert.Equal($"{value} {form}", Plurals.Format(language, "{0:# a|# b|# c}", value));

    [Theory]
    [InlineData(Language.EN, 1, "1 coin", "1\u00A0day")]
    [InlineData(Language.EN, 2, "2 coins", "2\u00A0days")]
    [InlineData(Language.RU, 22, "22 монеты", "22\u00A0дня")]
    public void A_word_after_a_number_that_the_game_writes_follows_it(Language language, int amount, string prize, string duration)
    {
        // The amounts are written by the game's own code, which takes no language as an argument,
        // so the selected one decides.
        Localization.SelectedLanguage = language;
        Assert.Equal(prize, new GameEventReward { softCurrency = amount }.GetDescription());
        Assert.Equal(duration, StringUtils.GetShortTimeStringFull(TimeSpan.FromDays(amount)));
    }

    [Theory]
    [InlineData(Language.EN, "12,480 / 20,000 · 1.25")]
    [InlineData(Language.DE, "12.480 / 20.000 · 1,25")]
    [InlineData(Language.FR, "12\u00A0480 / 20\u00A0000 · 1,25")]
    public void Numbers_are_written_as_in_the_players_language(Language language, string written)
    {
        Localization.SelectedLanguage = language;
        Assert.Equal(written, Formats.Write($"{12_480} / {20_000L} · {1.25f}"));
        // Each form is the bare number, so whichever is chosen, # must write it with the same
        // separators as a plain placeholder.
        Assert.Equal(written, Plurals.Format(language, "{0} / {1:#|#|#} · {2}", 12_480, 20_000L, 1.25f));
    }

    /// <summary>
    /// The first value looks like a placeholder but is put in untouched. Then 1 picks "a troop", 2
    /// is written and also picks "lands", and 000 has no bar, so it is a number format that turns 7
    /// into 007.
    /// </summary>
    [Fact]
    public void Each_value_chooses_for_itself_and_is_never_read_as_a_choice() => Assert.Equal(
        "{0:#|#} sends a troop to 2 lands, 007",
        Plurals.Format(Language.EN, "{0} sends {1:a troop|# troops} to {2} {2:land|lands}, {3:000}", "{0:#|#}", 1, 2, 7));
}
