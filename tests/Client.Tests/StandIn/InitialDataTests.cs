/*
 * Signs in with the prepared accounts and compares what the server sent with what the client
 * holds. Both sides are turned into JSON and walked by Differences, which returns a readable line
 * for each deviation, so an empty result means agreement. Further tests check the configuration
 * against the client's own enums, the state promised by each account, and how events and seasons
 * react when the server's clock is moved.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

/// <summary>Server and client have separate classes for the same records, so only these tests find a misspelt member.</summary>
public class InitialDataTests : OnlineTest
{
    public static TheoryData<string> AllAccounts => [.. Accounts.ALL];

    [Theory]
    [MemberData(nameof(AllAccounts))]
    public void The_client_holds_exactly_the_record_that_the_server_sent(string account)
    {
        ConnectAs(account);

        // Checked in both directions: a member that the client dropped is reported, and so is one
        // that it has but the server never sent.
        Assert.Empty(Differences(Server.Ask("account", new { account }), AsJson(Me), bothWays: true));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void Nothing_of_the_configuration_is_lost()
    {
        Stage.SignIn();

        JObject sent = Recording.Read<JObject>("veteran", "gameData");
        // Only losses count here, so the client's configuration may have members that the
        // recording lacks.
        Assert.Empty(Differences(sent, AsJson(InformationController.Instance.GameData), bothWays: false));
    }

    [Fact]
    public void The_configuration_agrees_with_the_clients_catalogs()
    {
        ConnectAs(Accounts.RECRUIT);
        GameData game = InformationController.Instance.GameData;

        Assert.All(Enum.GetValues<CardType>().Skip(2), card => Assert.Equal(card.GetMaxLevel(), game.cardStatsMap[card].GetMaxLevel()));
        Assert.All(Enum.GetValues<ChestType>().Skip(2), chest => Assert.Contains(chest, game.chestsMap.Keys));
        // Goes from the skin to its product and back, so a product that sells a different skin is
        // found as well.
        Assert.All(Enum.GetValues<SkinType>().Where(skin => skin.IsPurchasableWithVirtualCurrency()),
            skin => Assert.Equal(skin, game.virtualCurrencyProductsMap[skin.GetVirtualProductType()].skinType));
        Assert.All(game.gameEvents, gameEvent => Assert.Contains(gameEvent.matchSettingsName!, game.matchSettingsMap.Keys));
        // There is a list of steps for each league but one, so the count has to change together
        // with LEAGUE_COUNT.
        Assert.Equal(Constants.LEAGUE_COUNT - 1, game.rankedLeagueStepsList.Count);
        Assert.False(game.IsNewVersionAvailable() || game.IsNewVersionRequired());
    }

    [Fact]
    public void Each_account_is_what_its_name_promises()
    {
        ConnectAs(Accounts.VETERAN);
        Assert.True(Me.statsInfo.league >= 7 && Me.userClan.role == ClanRole.ADMIN && Me.economyInfo.HasUnclaimedRankedReward());
        Assert.True(Me.economyInfo.IsFreeChestAvailable() && Me.userWheel.IsAvailable() && Me.userOffer.dailyOffers!.HasFreeDiamonds);
        Assert.NotEmpty(InformationController.Instance.UserPresences);

        ConnectAs(Accounts.RECRUIT);
        Assert.True(Me.statsInfo.league == 0 && !Me.IsTraining() && Me.CanAccessShop() && !Me.CanAccessClans());

        Assert.True(ConnectAs(Accounts.GUIDED).accountInfo.HasTasks);
        Assert.True(ConnectAs(Accounts.ADMIN).accountInfo.admin);

        PolicyInfo policy = ConnectAs(Accounts.BANNED).policyInfo;
        Assert.True(policy.HasChatBan() && policy.HasTemporaryOnlineBan() && policy.HasTemporaryFfaBan() && policy.HasPermanentOnlineBan());
    }

    [Fact]
    public void Events_and_seasons_follow_the_clock()
    {
        ConnectAs(Accounts.VETERAN);
        GameData game = InformationController.Instance.GameData;
        GameEvent tournament = game.gameEventsMap[GameEventType.TOURNAMENT], coming = game.gameEventsMap[GameEventType.TOURNAMENT_2V2];
        int season = game.GetCurrentSeason()!.season;
        Assert.Equal((GameEventState.ACTIVE, 0), (tournament.state, tournament.currentPhase));
        Assert.Equal(GameEventState.INACTIVE, coming.state);
        Assert.Equal(GameEventState.ELIMINATION_JOIN, game.gameEventsMap[GameEventType.ELIMINATION_2V2].state);

        // Goes a minute past the end of phase 0, so that the tournament is surely in its break and
        // not on the boundary.
        Server.AdvanceClock(TimeSpan.FromSeconds(tournament.GetSecondsToEndOfPhase() + 60));
        WaitUntil(() => tournament.state == GameEventState.BREAK);
        // Jumps to the start of the other event. By then the tournament's break must be over too,
        // which is why it is expected in phase 1 below.
        Server.SetClock(TimeUtils.DateTimeToTimestampUtc(coming.GetNextActivationTime()));
        WaitUntil(() => coming.state == GameEventState.ACTIVE);
        Assert.Equal((GameEventState.ACTIVE, 1), (tournament.state, tournament.currentPhase));

        Server.SetClock(game.GetCurrentSeason()!.endDate);
        // A new connection fetches the account again, now with the clock at the end of the old
        // season.
        ConnectAs(Accounts.VETERAN);
        Assert.Equal(season + 1, Me.GetCurrentUserSeason()!.season);
    }

    private static JObject AsJson(object record) => SharedJson.Read<JObject>(SharedJson.Write(record));

    /// <summary>
    /// Objects are compared member by member and arrays of equal length item by item. Everything
    /// else must be deeply equal, including arrays of different length, which give a single line
    /// for the whole array. If x was sent but isn't held, kept["x"] is null and the result is "x is
    /// lost". With bothWays, a member held but not sent gives "x wasn't sent".
    /// </summary>
    private static IEnumerable<string> Differences(JToken sent, JToken? held, bool bothWays) => (sent, held) switch
    {
        (JObject members, JObject kept) => members.Properties().SelectMany(member => Differences(member.Value, kept[member.Name], bothWays))
            .Concat(kept.Properties().Where(member => bothWays && !members.ContainsKey(member.Name))
                .Select(member => $"{member.Path} wasn't sent")),
        (JArray items, JArray kept) when items.Count == kept.Count =>
            items.Zip(kept).SelectMany(pair => Differences(pair.First, pair.Second, bothWays)),
        _ => JToken.DeepEquals(sent, held) ? [] : [$"{sent.Path} is {held?.ToString() ?? "lost"}"],
    };
}
