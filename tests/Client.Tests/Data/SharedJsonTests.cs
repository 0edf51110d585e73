/*
 * Pins down what SharedJson promises when it reads, fills and writes records. One group of tests
 * covers what is tolerated: unknown names are skipped and a null is kept out of places that can't
 * hold it. Another covers what is refused, which must surface as a JsonException or, with TryRead,
 * as false and a line in the log. Most tests read a short text into a UserInfo; the filling tests
 * call Populate on an object that already has values, since keeping the existing objects is part
 * of the promise.
 */
using Newtonsoft.Json;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

public sealed class SharedJsonTests : ClientTest
{
    /// <summary>
    /// Objects and lists keep their identity, because others may hold references or listeners to
    /// them. The list's content is replaced (three colors become two), and what the second text
    /// doesn't mention, like ownedSkins, stays. Dictionaries merge by key, but a season that is
    /// sent again is read afresh: season 2 loses its group 9 and ends as (20, 0), while season 1
    /// stays.
    /// </summary>
    [Fact]
    public void Filling_in_place_keeps_every_identity_replaces_lists_and_merges_dictionaries()
    {
        UserInfo user = SharedJson.Read<UserInfo>("""
            { economyInfo: { softCurrency: 120, ownedColors: ['RED', 'BLUE', 'GREEN'], ownedSkins: ['DEFAULT'] },
              policyInfo: { blockedUserIds: [1, 2] }, userSeasons: { 1: { points: 1 }, 2: { points: 2, group: 9 } } }
            """);
        (EconomyInfo economy, List<ColorType> colors) = (user.economyInfo, user.economyInfo.ownedColors);
        // Subscribed after the first reading, so only the step from 120 to 150 may be recorded,
        // and only once.
        List<(int, int)> changes = [];
        economy.softCurrency.OnValueChanged += (now, before) => changes.Add((now, before));

        SharedJson.Populate("""
            { economyInfo: { softCurrency: 150, ownedColors: ['BLUE', 'RED'] }, unheardOf: [{}],
              policyInfo: { blockedUserIds: [3] }, userSeasons: { 2: { points: 20 }, 3: { points: 30 } } }
            """, user);

        Assert.Same(economy, user.economyInfo);
        Assert.Same(colors, economy.ownedColors);
        Assert.Equal([(150, 120)], changes);
        Assert.Equal([ColorType.BLUE, ColorType.RED], colors);
        Assert.Equal([SkinType.DEFAULT], economy.ownedSkins);
        Assert.Equal([3], user.policyInfo.blockedUserIds);
        Assert.Equal([(1, 0), (20, 0), (30, 0)], user.userSeasons.Values.Select(season => (season.points, season.group)));
    }

    /// <summary>
    /// Callers need to catch just one family of exceptions, whether a value has the wrong type, a
    /// number exceeds 32 bits, the text breaks off or something follows its end. Newtonsoft alone
    /// would return null for the text null, so that refusal has to come from SharedJson.
    /// </summary>
    [Theory]
    [InlineData("{ accountInfo: { spinWheel: 'SOMETIMES' } }")]
    [InlineData("{ newDeckInfo: { cards: { BUNKER: 'broken' } } }")]
    [InlineData("{ economyInfo: { softCurrency: null } }")]
    [InlineData("{ statsInfo: { points: 99999999999 } }")]
    [InlineData("{ economyInfo: {} } and more")]
    [InlineData("{ economyInfo: {")]
    [InlineData("[]")]
    [InlineData("null")]
    [InlineData("")]
    public void Whatever_is_wrong_with_a_text_is_one_kind_of_error(string json) =>
        Assert.ThrowsAny<JsonException>(() => SharedJson.Read<UserInfo>(json));

    /// <summary>
    /// Has no assertion: the test passes when Rehearse gets through the type without an exception.
    /// </summary>
    [Theory]
    [InlineData(typeof(UserInfo))]
    [InlineData(typeof(GameData))]   // must not be empty
    public void All_that_a_record_may_hold_can_be_read_once_for_practice(Type record) => SharedJson.Rehearse(record);

    /// <summary>
    /// The unknown chestType is a whole object instead of a name. The reader must skip it to its
    /// closing brace, and reading "last" after it proves that it did.
    /// </summary>
    [Fact]
    public void A_catalog_name_from_a_newer_game_does_not_end_the_reading()
    {
        RankedReward reward = SharedJson.Read<RankedReward>("{ cardType: 'OF_TOMORROW', chestType: { a: 1 }, _id: 'last' }");
        Assert.Equal((CardType.UNSUPPORTED, ChestType.UNSUPPORTED, "last"), (reward.cardType, reward.chestType, reward.id));
    }

    /// <summary>
    /// Unlike an unknown value, an unknown key has no substitute, so its entry is dropped. The
    /// entry's content isn't interpreted either: level [4] would not fit the field that takes 3 for
    /// BUNKER.
    /// </summary>
    [Fact]
    public void A_table_leaves_out_what_only_a_newer_game_knows()
    {
        UserInfo user = SharedJson.Read<UserInfo>("""
            { newDeckInfo: { cards: { OF_TOMORROW: { level: [4] }, BUNKER: { level: 3 } } },
              userGameEvents: { SOMEWHERE_NEW: { 1: {} } }, discordUserId: 'read to the end' }
            """);

        Assert.Equal(3, Assert.Single(user.newDeckInfo.cards).Value.level);
        Assert.Empty(user.userGameEvents);
        Assert.Equal("read to the end", user.discordUserId);
    }

    /// <summary>
    /// Only discordUserId becomes null. An object stays as it was, a list ends up empty, a null
    /// element or dictionary entry is left out, and a text becomes "". A null for softCurrency is
    /// an error instead, as the cases above show.
    /// </summary>
    [Fact]
    public void A_null_gets_only_to_places_that_are_declared_to_hold_one()
    {
        // Starts with values in place, so that clearing them can be told from never having set
        // them.
        var user = new UserInfo { discordUserId = "linked", economyInfo = { ownedColors = [ColorType.RED] } };
        AccountInfo account = user.accountInfo;
        SharedJson.Populate("""
            { discordUserId: null, accountInfo: null, economyInfo: { ownedColors: null }, statsInfo: { battlePositions: null },
              userAwards: [null, {}], userSeasons: { 1: null }, userFeedbacks: [{ text: null }] }
            """, user);

        Assert.Null(user.discordUserId);
        Assert.Same(account, user.accountInfo);
        Assert.Empty(user.economyInfo.ownedColors);
        Assert.Empty(user.statsInfo.battlePositions);
        Assert.NotNull(Assert.Single(user.userAwards));
        Assert.Empty(user.userSeasons);
        Assert.Equal("", user.userFeedbacks[0].text);
    }

    /// <summary>
    /// Newtonsoft's default handling may turn a text of this form into a date, and writing that
    /// back as text could change its format.
    /// </summary>
    [Fact]
    public void What_is_computed_does_not_travel_and_a_text_that_looks_like_a_date_stays_one()
    {
        Assert.DoesNotContain("WinRate", SharedJson.Write(new StatsInfo()));
        Assert.Equal("2026-01-02T03:04:05Z", SharedJson.Read<NotificationInfo>("{ parameters: ['2026-01-02T03:04:05Z'] }").parameters[0]);
    }

    /// <summary>
    /// SKRect keeps its edges, so reading has to add: 10 + 300 = 310 on the right, 20 + 400 = 420
    /// at the bottom. A missing h is an error and not a height of 0.
    /// </summary>
    [Fact]
    public void A_rectangle_travels_as_its_corner_and_its_size()
    {
        string json = SharedJson.Write(SKRect.Create(10, 20, 300, 400));
        Assert.Equal("""{"x":10.0,"y":20.0,"w":300.0,"h":400.0}""", json);
        Assert.Equal(new SKRect(10, 20, 310, 420), SharedJson.Read<SKRect>(json));
        Assert.ThrowsAny<JsonException>(() => SharedJson.Read<SKRect>("{ x: 1, y: 2, w: 3 }"));
    }

    /// <summary>
    /// Conversion errors of Newtonsoft usually quote the text they failed on, so passing such a
    /// message on would put personal data in the log. The path is enough to find the place.
    /// </summary>
    [Fact]
    public void The_log_says_where_a_record_is_broken_and_not_what_it_holds()
    {
        List<string> lines = [];
        Log.Write = (_, line) => lines.Add(line);
        Assert.False(SharedJson.TryRead<UserInfo>("{ accountInfo: { userId: 'anna@example.org' } }", out _));
        Assert.Contains("accountInfo.userId", Assert.Single(lines));
        Assert.DoesNotContain("anna", lines[0]);
    }
}
