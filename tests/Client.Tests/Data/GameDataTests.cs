/*
 * Checks how the game configuration is read and what the rules computed from it give. The first
 * tests change single members of a sample configuration and read it again, since some lists are
 * packed as JSON text inside the JSON. The others call static members of GameData, which work on
 * the shared configuration and the server clock. They therefore set the values they need first,
 * and the rotation tests do so through Rotate.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

public sealed class GameDataTests : RecordTest
{
    [Fact]
    public void Packed_values_are_unpacked_and_unknown_kinds_left_out_of_the_lookups()
    {
        Assert.Equal([1000, 2000, -3000], GameData.rankedPointsList);
        Assert.Equal([0.5f, 1.25f], GameData.rankedLossMultiplierList);
        Assert.Equal([ChestType.BATTLE_SILVER, ChestType.FREE], GameData.chestSequenceList);
        Assert.Equal(400, GameData.deviceSafeAreasMap["Slate"].Height);
        Assert.Equal(2, GameData.chests.Count);
        // The list keeps both chests, but the lookup holds just the one whose kind is known, so
        // the two can differ in size.
        Assert.Equal([ChestType.FREE], GameData.chestsMap.Keys);
    }

    /// <summary>
    /// A required list must be present, well formed and, as the "[]" case shows, not empty. One bad
    /// value fails the whole read, so no half-read configuration comes into use.
    /// </summary>
    [Theory]
    [InlineData("rankedPointsV3", null)]
    [InlineData("rankedPointsV3", "[]")]
    [InlineData("rankedLeagueStepsV3", "[1, two]")]
    [InlineData("chestSequence", "[free]")]
    [InlineData("deviceSafeAreas", null)]
    [InlineData("casualGameRewards", "[{")]
    public void A_configuration_with_a_broken_value_is_not_read(string member, string? value)
    {
        JObject configuration = Configuration();
        configuration[member] = value;
        Assert.ThrowsAny<JsonException>(() => SharedJson.Read<GameData>(configuration));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("null")]
    public void An_optional_value_that_says_nothing_is_empty(string? value)
    {
        JObject configuration = Configuration();
        // Both members are set, but the check on disableAds is merely that reading doesn't throw.
        configuration["disableAds"] = configuration["gameModeRotation"] = value;
        Assert.Empty(SharedJson.Read<GameData>(configuration).gameModeRotationList);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void What_belongs_to_a_later_season_is_hidden(int season, bool isShown)
    {
        SceneObject thing = Stage.Root.AddChild(new SceneObject("Thing", new EnableForSeason { season = season }));
        // The component sets the object's state while the stage runs, so a step has to come before
        // Active is read.
        Stage.Step();
        Assert.Equal(isShown, thing.Active);
    }

    [Fact]
    public void The_server_clock_runs_with_the_device_and_follows_a_developer()
    {
        Stage.Step(1, 30);
        TimeUtils.Offset = HOUR;
        Assert.Equal(NOW + HOUR + 30 * SECOND, ServerClock.Now);
        // The message replaces the server time, but the developer's offset still comes on top:
        // noon + 11 h - 30 s + 1 h is 23:59:30, which leaves 30 s of the day.
        Information.HandleMessage(new ServerTimeUpdatedMessage(NOW + 11 * HOUR - 30 * SECOND));
        Assert.Equal(30, GameData.GetSecondsToNextDay());
    }

    /// <summary>
    /// A league spans 100 points, so league 5 starts at 500. Whoever holds it keeps it at 405; at
    /// 399 it is lost, but the player drops just to 4, although 399 points reached from below would
    /// give 3.
    /// </summary>
    [Theory]
    [InlineData(99, 0, 0)]
    [InlineData(100, 0, 1)]
    [InlineData(1100, 0, 11)]
    [InlineData(405, 5, 5)]
    [InlineData(399, 5, 4)]
    public void A_league_is_kept_a_little_below_its_threshold(int points, int current, int league) =>
        Assert.Equal(league, GameData.GetLeagueFromPoints(points, current));

    [Fact]
    public void Progress_levels_and_season_rewards_follow_their_formulas()
    {
        // 450 points in league 5 lie below its start, so progress stops at 0 instead of going
        // negative. League 11 counts as complete whatever the points.
        Assert.Equal([0.5f, 0, 1], [GameData.GetLeagueProgress(0, 50), GameData.GetLeagueProgress(5, 450), GameData.GetLeagueProgress(11, 0)]);
        // Level 1 ends at 100 and the tested levels add 25 apiece: 100 + 35 * 25 = 975.
        Assert.Equal([0, 100, 975, 1000], new[] { 0, 1, 36, 37 }.Select(GameData.GetXpCeilingForLevel));
        Assert.Equal([5500, 2750, 1375, 0], new[] { 0, 3, 7, 10 }.Select(position => GameData.GetEndOfSeasonSoftReward(10, position)));
        Assert.Equal([150, 0], new[] { 9, 10 }.Select(league => GameData.GetEndOfSeasonHardReward(league, 0)));
    }

    /// <summary>
    /// A turn is over only once more than its duration has passed, so exactly 60 minutes move
    /// nothing. After 150 minutes two turns are done and the timestamp moves by 120, which keeps
    /// the 30 minutes already spent in the third. Three turns wrap round to position 0, and a
    /// duration of 0 stops the rotation.
    /// </summary>
    [Theory]
    [InlineData(60, 60, 0, 0)]
    [InlineData(60, 150, 2, 120)]
    [InlineData(60, 200, 0, 180)]
    [InlineData(0, 150, 0, 0)]
    public void The_rotation_catches_up_with_the_clock(int duration, int minutesPast, int position, int minutesMoved)
    {
        Rotate(duration, minutesPast);
        Assert.Equal(position, GameData.gameModeRotationPosition);
        Assert.Equal(NOW + (minutesMoved - minutesPast) * MINUTE, GameData.lastGameModeRotationTimestamp);
    }

    [Fact]
    public void A_mode_waits_for_its_turn_in_the_rotation_and_an_empty_one_has_none()
    {
        Rotate(60, minutesPast: 70);
        // After 70 minutes mode 3 is 10 minutes into its turn, so mode 4 follows in 50 and mode 2
        // in 110. Mode 5 isn't in the rotation and also gives 0, so 0 alone doesn't mean
        // available.
        Assert.Equal([110 * 60, 0, 50 * 60, 0],
            new[] { 2, 3, 4, 5 }.Select(mode => GameData.GetRemainingTimeUntilGameModeAvailableSeconds((QueueType)mode)));
        Assert.True(GameData.IsGameModeAvailable((QueueType)3));

        GameData.gameModeRotationList.Clear();
        // With the last turn so far back, a great many are due, and an empty list must bring
        // neither an endless loop nor a division by zero.
        GameData.lastGameModeRotationTimestamp = 0;
        GameData.UpdateGameModeRotation();
        Assert.False(GameData.IsGameModeAvailable((QueueType)3));
    }

    /// <summary>
    /// As text, 5.9.0 would sort after a version such as 5.64.0. The running version itself needs
    /// no update and still has promo codes, while an unreadable one demands nothing and grants
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("99.0.0", true, true)]
    [InlineData("this one", false, true)]
    [InlineData("5.9.0", false, false)]
    [InlineData("soon", false, false)]
    public void Versions_compare_as_numbers(string version, bool isNewer, bool hasPromoCodes)
    {
        string? configured = version == "this one" ? VersionUtils.ApplicationVersion : version;
        GameData.minAppVersionAndroid = configured;
        GameData.promoCodesMaxAppVersion = configured;
        Assert.Equal((isNewer, hasPromoCodes), (GameData.IsNewVersionRequired(), GameData.HasPromoCodes()));
    }

    [Fact]
    public void A_card_grows_by_its_table()
    {
        CardStat medic = GameData.cardStatsMap[CardType.MEDIC];
        Assert.Equal((5, 36, 11), (medic.GetMaxLevel(), medic.GetMaxQuantity(), medic.GetTotalQuantity(3, 5)));
        Assert.Equal([1, 2, 5], new[] { 0, 5, 11 }.Select(medic.GetLevelForLeague));
        Assert.Equal(5, medic.GetLevelForDifficulty(AIDifficulty.HARD));
        Assert.Equal([5, 50], new[] { 1, 5 }.Select(level => CardType.MEDIC.GetClanCardRequestAmount(level)));
    }

    /// <summary>
    /// Relies on the rotation position still being 0 when the test begins, as it doesn't reset it.
    /// </summary>
    private static void Rotate(int duration, int minutesPast)
    {
        GameData.gameModeRotationList = [[(QueueType)2], [(QueueType)3], [(QueueType)4]];
        GameData.gameModeRotationDurationMinutes = duration;
        GameData.lastGameModeRotationTimestamp = NOW - minutesPast * MINUTE;
        GameData.UpdateGameModeRotation();
    }
}
