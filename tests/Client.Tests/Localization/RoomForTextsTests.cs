/*
 * Runs TextCheck over samples and compares its report with what it must find. The theory takes
 * existing samples and wants an empty report, while the facts build samples with texts that must
 * be reported and some that must not.
 */
namespace EmberAndOath.Client.Tests;

public sealed class RoomForTextsTests
{
    [Theory]
    [InlineData("Practice.AllRules")]
    [InlineData("Practice.TeamLobby")]
    [InlineData("Hud.ManyPlannedActions")]
    [InlineData("Hud.RichRoundStart")]
    [InlineData("Dialog.Menu")]
    [InlineData("Dialog.RankedVictory")]
    public void The_longest_languages_fit(string screen) =>
        Assert.Equal([], TextCheck.Run(Sample.FindAll().Single(sample => sample.Name == screen), [Language.DE, Language.FR, Language.RU]));

    /// <summary>
    /// Plain "1350" is reported, but "12,480" has a separator, and the digits of "June 2026" and
    /// "RedFox2018" belong to a date and a name, so those three must pass.
    /// </summary>
    [Fact]
    public void Texts_are_found_in_any_language_that_are_tiny_or_have_a_long_number_in_plain_digits()
    {
        var sample = new Sample("Bad", stage =>
        {
            foreach (string text in (string[])["1350", "x20000", "12,480", "June 2026", "RedFox2018", "<size=10%>Tiny</size> print"])
                stage.Add(new Label { Text = text, Place = Place.At(Spot.CENTRE, 0, 0, 800, 80) });
        });
        // A report line quotes the text, so the piece after the first quotation mark is the text
        // itself.
        Assert.Equal(["1350", "x20000", "<size=10%>Tiny</size> print"], TextCheck.Run(sample, [Language.EN]).Select(line => line.Split('"')[1]));
    }

    [Fact]
    public void Sentences_are_found_that_do_not_begin_at_the_right_in_Arabic()
    {
        var sample = new Sample("Bad", stage =>
        {
            foreach (bool isRight in (bool[])[false, true])
                stage.Add(new Caption { Text = Localization.Prepare("كل معركة."), LocalizesAlignment = isRight, Place = Place.Top(100) });
        });
        Assert.Single(TextCheck.Run(sample, [Language.AR]));
    }

    [Fact]
    public void Texts_are_found_that_are_cut_off_tiny_or_unfinished_but_no_long_names()
    {
        var sample = new Sample("Bad", stage =>
        {
            // Read while the stage is filled, so the German words appear only if TextCheck selects
            // the language before it builds the sample.
            bool isGerman = Localization.SelectedLanguage == Language.DE;
            Add("Maximiliane von Hohenfels", leastSize: 40);
            Add(isGerman ? "Donaudampfschifffahrt" : "Boat", leastSize: 40);
            Add(isGerman ? "Donaudampfer" : "Ship", leastSize: 10);
            Add(isGerman ? "{0}" : "1", leastSize: 40);

            void Add(string text, float leastSize) =>
                stage.Add(new Label { Text = text, Format = TextStyle.Display(54) with { MinSize = leastSize }, Place = Place.At(Spot.CENTRE, 0, 0, 140, 80) });
        });
        Assert.Equal(["Donaudampfschifffahrt", "Donaudampfer", "{0}"], TextCheck.Run(sample, [Language.DE]).Select(line => line.Split('"')[1]));
    }
}
