/*
 * Checks the helpers that turn times, numbers and sentences into text, and those that judge input
 * or pacing. The tests hand literal values to a helper and compare what comes back. The language
 * is shared state on which the expected words depend, so the constructor sets it before a test
 * runs. The width and spam tests also open a stage, which the spam test steps to let time pass.
 */
namespace EmberAndOath.Client.Tests;

public sealed class TimeAndTextTests : ClientTest
{
    public TimeAndTextTests() => Localization.SelectedLanguage = Language.EN;

    [Theory]
    [InlineData(3600, false, true, "1 h", "1 h")]
    [InlineData(3660, false, true, "1 h 1 m", "1 h")]
    [InlineData(86400, true, false, "1d 0h", "1d")]
    [InlineData(90061, false, false, "1d 1h", "1d")]
    [InlineData(59, true, true, "59 s", "59 s")]
    [InlineData(0, false, true, "0 s", "0 s")]
    public void A_duration_names_its_largest_units(long seconds, bool showZeros, bool spaces, string text, string shortText)
    {
        // 90061 s is 1 day, 1 hour, 1 minute and 1 second; the long form keeps the two largest
        // units and the short form one.
        Assert.Equal(Unbroken(text), StringUtils.GetTimeString(seconds, showZeros, spaces));
        Assert.Equal(Unbroken(shortText), StringUtils.GetShortTimeString(seconds, spaces));

        // The gap before a unit and the gap between two units must both be no-break spaces, so the
        // whole expected text is converted.
        static string Unbroken(string duration) => duration.Replace(' ', '\u00A0');
    }

    [Fact]
    public void A_number_stands_as_far_from_its_unit_as_any_two_words()
    {
        using var stage = new TestStage();
        Assert.Equal(WidthOf("4 hours"), WidthOf("4\u00A0hours"), 0.5);

        static float WidthOf(string text) => TextLayout.Measure(text, TextStyle.LABEL with { Weight = 900 }).Width;
    }

    [Fact]
    public void Ranks_and_rounds_are_named_from_the_top()
    {
        string roundOf16 = Localization.Fill(LocKey.ROUND_OF_X, 16), final = Localization.LocalizeKey(LocKey.FINAL);
        Assert.Equal(roundOf16, StringUtils.GetEliminationPositionText(8));
        Assert.Equal(final, StringUtils.GetEliminationPositionText(1));
        // Rounds count from 0: round 0 of 4 starts with 2^4 = 16 players and round 3 is the final.
        // Position 8 belongs to that same round of 16.
        Assert.Equal(roundOf16, StringUtils.GetEliminationRoundName(0, 4));
        Assert.Equal(final, StringUtils.GetEliminationRoundName(3, 4));
        Assert.Equal(Localization.Fill(LocKey.TOP_PLAYERS, 50), StringUtils.GetTournamentPositionText(10));
        Assert.Equal("", StringUtils.GetSeasonPositionText(100));
    }

    /// <summary>
    /// The break falls at the space nearest the middle: in 22 characters, the space at index 8
    /// beats those at 4 and 17.
    /// </summary>
    [Theory]
    [InlineData("Storm", "Storm", "")]
    [InlineData("Hold the northern pass", "Hold the", "northern pass")]
    [InlineData("Two nations fall", "Two nations", "fall")]
    public void A_sentence_is_split_into_two_lines(string text, string first, string second) =>
        Assert.Equal((first, second), StringUtils.SplitSentence(text));

    /// <summary>
    /// So many milliseconds exceed what DateTime can hold, so the value must be clamped instead of
    /// throwing.
    /// </summary>
    [Fact]
    public void A_time_beyond_the_calendar_is_its_last_day() =>
        Assert.Equal(9999, TimeUtils.TimestampToDateTimeInUtc(long.MaxValue).Year);

    [Fact]
    public void Persian_numbers_are_written_and_read()
    {
        Assert.Equal("۱۲,۳۴۵", StringUtils.ToPersianNumber(12345));
        // The trailing space and Latin 9 add nothing to the number, and Latin digits alone are
        // refused.
        Assert.True(StringUtils.TryParsePersianNumber("۱۲,۳۴۵ 9", out int number));
        Assert.Equal(12345, number);
        Assert.False(StringUtils.TryParsePersianNumber("12", out _));
    }

    [Theory]
    [InlineData("anna@example.org", true)]
    [InlineData("Anna <anna@example.org>", false)]
    [InlineData("anna", false)]
    [InlineData("", false)]
    public void A_mail_address_is_nothing_but_an_address(string text, bool isValid) =>
        Assert.Equal(isValid, StringUtils.IsValidEmail(text));

    [Fact]
    public void A_day_is_a_day_also_when_the_clocks_change()
    {
        // AddDays keeps the local hour, so two noons can lie 23 or 25 real hours apart. Cutting 23
        // hours down to whole days would give 0.
        for (var day = new DateTime(2027, 1, 1, 12, 0, 0, DateTimeKind.Local); day.Year == 2027; day = day.AddDays(1))
            Assert.Equal(1, TimeUtils.DaysBetween(day, day.AddDays(1)));
        // Only 25 hours lie between these two, yet the dates differ by 2: dates are counted, with
        // a minus when going back.
        Assert.Equal(-2, TimeUtils.DaysBetween(new DateTime(2027, 3, 3, 0, 5, 0), new DateTime(2027, 3, 1, 23, 0, 0)));
    }

    [Fact]
    public void A_few_messages_in_a_row_call_for_a_longer_rest()
    {
        using var stage = new TestStage();
        // Accepted events fall at 0, 600 and 1200 ms; after these three, the rest grows from 0.5 s
        // to 4 s. Rests run from the last accepted event: the one at 5300 ms passes 4100 ms after
        // it, though only 3500 ms after a refusal.
        var filter = new SpamFilter(0.5f, 4, 3);
        (int Pause, bool IsAccepted)[] messages = [(0, true), (400, false), (200, true), (600, true), (600, false), (3500, true), (600, true)];
        foreach ((int pause, bool isAccepted) in messages)
        {
            stage.Step(1, pause / 1000.0);
            Assert.Equal(isAccepted, filter.RegisterEvent());
            stage.SetClock(WallClock.Milliseconds - ServerClock.HOUR);   // the rests don't follow the device's clock
        }
    }

    [Fact]
    public void Purchases_are_added_up_in_dollars()
    {
        Assert.Equal(11.8f, Finance.ConvertToUSD("EUR", 10)!.Value, 3);
        // Currency codes are case-sensitive, and an unknown one gives null, not 0.
        Assert.Null(Finance.ConvertToUSD("eur", 10));
    }
}
