/*
 * Checks what the client reports to its statistics, crash and attribution services when a player
 * connects, starts a match, comes back, buys or subscribes. Each test initializes
 * AnalyticsController before it logs, directly or through StartAs, which also connects an account.
 * The tests then read what the recording services have stored, and compare both the events and the
 * values that were attached to them.
 */
using static EmberAndOath.Client.AnalyticsController;

namespace EmberAndOath.Client.Tests;

public sealed class AnalyticsTests : ServiceTest
{
    private static List<AttributionReport> Attributed => Pretend.Get<RecordedAttribution>().Reports;

    [Fact]
    public void A_connection_tells_the_services_who_plays_and_the_server_how_the_device_is_reached()
    {
        Pretend.Get<PretendAdvertising>().Id = new AdvertisingId("follow-me", IsTrackingEnabled: true);
        // The token comes before there is a connection and must still reach the server once, as
        // the count at the end shows.
        Pretend.Get<RecordedNotifications>().GiveToken("early");
        Assert.Null(NotificationManager.Instance.PushToken);   // not on the service's thread
        // The trial is set on the server before the connection, so the client learns of it from
        // the account it receives.
        Server.Change(Accounts.VETERAN, new { economyInfo = new { vipSubscriptionActive = true, vipSubscriptionInfo = new { inFreeTrial = true } } });
        StartAs(Accounts.VETERAN);
        // The advertising id and the crash keys arrive some time after the connection, so
        // asserting without this wait would be a race.
        WaitUntil(() => Server.Read(Accounts.VETERAN).accountInfo.adid == "follow-me" && Statistics.CrashKeys.Count > 0);

        Assert.Equal(($"{Me.accountInfo.userId}", $"{Me.accountInfo.userId}"), (Statistics.UserId, Statistics.CrashKeys["User"]));
        Assert.Equal(["trial", "android", $"{Me.statsInfo.league}", "True", "follow-me"],
            new[] { VIP, GAME_VERSION, LEAGUE, NOTIFICATIONS_ENABLED, ADID }.Select(key => Statistics.UserProperties[key]));
        Assert.Contains("Organic", PersistentData.GetString(Variables.INSTALL_DATA, ""));
        Assert.Equal(1, Server.CountOf("SET_PUSH_TOKEN"));
    }

    /// <summary>
    /// Both calls carry match id 5. Online the second one is dropped, which leaves one event; a
    /// local match is logged at each call, which gives 2.
    /// </summary>
    [Theory]
    [InlineData(GameContext.ONLINE, 1, "online")]
    [InlineData(GameContext.LOCAL, 2, "offline")]
    public void An_online_match_starts_once_however_often_it_is_entered(GameContext context, int starts, string type)
    {
        StartAs(Accounts.VETERAN);
        var match = new Data { gameContext = context, matchId = 5, gameSettings = GameSettings.CreateMockGameSettings(), timeInQueue = 1500 };
        Analytics.LogStartMatch(match, 2);
        Analytics.LogStartMatch(match, 2);

        Assert.Equal(starts, Statistics.Named(MATCH_START_EVENT).Count);
        Assert.Equal([type, 2L, 1500L],
            new[] { "type", STARTING_POSITION, TIME_IN_QUEUE }.Select(key => Statistics.Named(MATCH_START_EVENT)[0][key]));
        Assert.Equal(Enumerable.Repeat(new AttributionReport.Event(MATCH_START_EVENT), starts), Attributed);
    }

    /// <summary>
    /// The limit itself still belongs to the old session: 300,000 leaves the count at 1, and one
    /// more makes it 2.
    /// </summary>
    [Theory]
    [InlineData(300_000, 1)]
    [InlineData(300_001, 2)]
    public void Only_a_long_absence_begins_a_new_session(long away, int sessions)
    {
        Analytics.Initialize();
        GameLoop.FocusChanged.Invoke(false);
        TimeUtils.Offset += away;
        GameLoop.FocusChanged.Invoke(true);
        Assert.Equal(sessions, Statistics.Named(SESSION_START_EVENT).Count);
    }

    [Fact]
    public void The_age_of_the_account_goes_into_a_copy_and_a_failing_service_stops_nobody()
    {
        StartAs(Accounts.VETERAN);
        // Each attribution call now throws. The two errors expected at the end are one for each
        // logged event, while the statistics still get both.
        PlatformServices.Attribution = null!;
        Dictionary<string, object?> parameters = new() { [STEP] = 1 };
        Analytics.LogEvent(TUTORIAL_START, parameters);
        Analytics.LogEvent(TUTORIAL_START, parameters);

        // Had the age been added to the caller's dictionary, it would hold two entries here.
        Assert.Single(parameters);
        Assert.Equal([true, true], Statistics.Named(TUTORIAL_START).Select(logged => logged[DAYS_AFTER_INSTALL] is > 0d));
        Assert.Equal(2, Stage.Errors.Count);
    }

    /// <summary>
    /// 10 EUR become 11.8 dollars, a rate of 1.18. XXX has no rate, so the product's reference
    /// price of 4.5 is reported. Attribution gets the unconverted 10 and the currency in both
    /// cases.
    /// </summary>
    [Theory]
    [InlineData("EUR", 11.8)]
    [InlineData("XXX", 4.5)]
    public void Revenue_is_reported_in_dollars_or_at_the_reference_price(string currency, double dollars)
    {
        Analytics.Initialize();
        Analytics.LogPurchase("order", new StoreProduct { type = StoreProductType.BUNDLE_BASIC, referencePrice = 4.5f }, 10, currency, null);
        Assert.Equal(dollars, (double)Statistics.Named(PURCHASE).Single()[PRICE], 3);
        Assert.Equal(new AttributionReport.Event(PURCHASE, 10, currency), Attributed.Single());
    }

    [Fact]
    public void A_subscription_is_reported_from_its_receipt()
    {
        Analytics.Initialize();
        string json = SharedJson.Write(new { orderId = "order", purchaseToken = "token", purchaseTime = 1234 });
        // The receipt is JSON within JSON within JSON: Payload is a string, and so is the json
        // field inside it.
        string receipt = SharedJson.Write(new { Payload = SharedJson.Write(new { json, signature = "signed" }) });
        // This receipt can't be parsed and must leave no report, which Single proves below. The
        // valid one turns 4.99 into 4990000, the price in millionths.
        Analytics.LogSubscription(new PurchaseEvent("vip", "order", "no receipt", 4.99m, "EUR"));
        Analytics.LogSubscription(new PurchaseEvent("VIP_SUBSCRIPTION_1", "order", receipt, 4.99m, "EUR") { storeSpecificId = "vip" });
        Assert.Equal(new AttributionReport.Subscription("4990000", "EUR", "vip", "order", "signed", "token", "1234"), Attributed.Single());
    }

    [Fact]
    public void A_second_service_gets_only_the_values_that_it_has_a_type_for()
    {
        var second = new RecordedStatistics();
        PlatformServices.SecondAnalytics = second;
        Analytics.Initialize();
        // The enum value is left out, the integer is kept, and null is passed on as the text
        // "null".
        Analytics.LogEvent(OPEN_CHEST, new() { [CHEST_TYPE] = ChestType.FREE, [DAY] = 3, [SOURCE] = null });
        Assert.Equal(new Dictionary<string, object> { [DAY] = 3, [SOURCE] = "null" }, second.Named(OPEN_CHEST).Single());
    }
}
