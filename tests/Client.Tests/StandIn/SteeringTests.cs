/*
 * Checks how the client's services behave when the server they talk to is steered into faults,
 * refusals, nonsense and cut links. The constructor connects the recruit account before a test
 * starts. A test first tells the server how to behave, then sends a request through a service or
 * through Post, and waits for the callback or for the server's own records to show the outcome.
 * Steering has to come before the request it is meant for.
 */
namespace EmberAndOath.Client.Tests;

public class SteeringTests : OnlineTest
{
    private const string KIND = "SET_ADVERTISING_ID";

    public SteeringTests() => ConnectAs(Accounts.RECRUIT);

    [Theory]
    [InlineData("LATE", true, UserModuleResult.SUCCESS)]
    [InlineData("LOST", false, UserModuleResult.CONNECTION_FAILED)]
    [InlineData("UNANSWERED", true, UserModuleResult.CONNECTION_FAILED)]
    [InlineData("CUT", true, UserModuleResult.CONNECTION_FAILED)]
    [InlineData("REFUSED", false, UserModuleResult.INSUFFICIENT_HARD_CURRENCY)]
    public void A_fault_spoils_the_next_request_only(string fault, bool isHandled, UserModuleResult expected)
    {
        Server.Ask("fault", new { request = KIND, fault, result = "INSUFFICIENT_HARD_CURRENCY", seconds = 0.05 });
        UserModuleResult? answer = null;
        UserModule.SetAdvertisingId("first", result => answer = result);
        WaitUntil(() => Server.CountOf(KIND) == 1);
        // Set after the server has counted the request, and only in rows that end in
        // CONNECTION_FAILED; it is cleared again below, before the account reconnects.
        LetsAnswersBeLate = expected == UserModuleResult.CONNECTION_FAILED;
        WaitUntil(() => answer != null);

        Assert.Equal(expected, answer);
        // What the client is told and what the server did are separate things: UNANSWERED and CUT
        // report a failed connection although "first" was stored, while LOST and REFUSED leave it
        // unstored.
        Assert.Equal(isHandled, Server.Read(Accounts.RECRUIT).accountInfo.adid == "first");
        LetsAnswersBeLate = false;
        // After a new connection the same kind of request has to succeed, which proves that the
        // fault was used up by the first one.
        ConnectAs(Accounts.RECRUIT);
        Assert.Equal(UserModuleResult.SUCCESS, Ask<UserModuleResult>(done => UserModule.SetAdvertisingId("second", done)));
    }

    [Fact]
    public void Nonsense_is_no_success()
    {
        Server.AnswerWithNonsense("GET_BASIC_USER_INFO");

        Assert.NotEqual(UserModuleResult.SUCCESS, Ask<UserModuleResult, UserInfo?>(done => UserModule.GetBasicUserInfo(201, done)).Item1);
    }

    [Theory]
    [InlineData("/api/clan/getUserClan", typeof(ClanServiceResult))]
    [InlineData("/api/deck/upgradeCard", typeof(DeckServiceResult))]
    [InlineData("/api/chest/openFreeChest", typeof(ChestServiceResult))]
    [InlineData("/api/mission/changeMission", typeof(MissionServiceResult))]
    [InlineData("/api/map/getMap", typeof(MapServiceResult))]
    [InlineData("/api/matches/getMatch", typeof(ReplayServiceResult))]
    [InlineData("/api/v2/leaderboards/getRank", typeof(LeaderboardServiceResult))]
    [InlineData("/api/social/addFriend", typeof(SocialServiceResult))]
    [InlineData("/api/social/getLoginAccessToken", typeof(VoiceChatServiceResult))]
    [InlineData("/api/discord/unlinkDiscord", typeof(DiscordServiceResult))]
    [InlineData("/api/battlePass/getBattlePass", typeof(BattlePassServiceResult))]
    [InlineData("/api/shop/buyStoreProduct", typeof(ShopServiceResult))]
    [InlineData("/api/auth/unlinkEmail", typeof(AuthServiceResult))]
    [InlineData("/api/balancer/checkVersion", typeof(BalancerServiceResult))]
    public void Each_service_refuses_with_the_numbers_that_the_client_knows(string path, Type results)
    {
        // Enum.GetValues sorts by unsigned value, so Skip(1) drops the lowest number, wherever it
        // is declared.
        foreach (Enum result in Enum.GetValues(results).Cast<Enum>().Skip(1))
        {
            Server.Refuse(path, result);
            // The D format gives the number instead of the name, and the closing comma keeps 1
            // from matching 12.
            Assert.Contains($"\"resultCode\":{result:D},", Post(path).text);
        }
    }

    [Fact]
    public void A_changed_account_is_pushed_and_a_cut_link_comes_back()
    {
        int losses = 0;
        ConnectionManager.Instance.connectionLostEvent += () => losses++;
        Server.CutLink();
        // The loss is awaited too, because IsConnected alone could still be true from before the
        // cut.
        WaitUntil(() => losses == 1 && ConnectionManager.Instance.IsConnected);

        Server.Change(Accounts.RECRUIT, new { economyInfo = new { softCurrency = 5 } });
        // Nothing is requested here, so the new value can reach Me only by a push.
        WaitUntil(() => Me.economyInfo.softCurrency.Value == 5);
    }

    [Fact]
    public void Mischief_spoils_some_requests_and_leaves_others()
    {
        Server.StartMischief(seed: 1);
        List<BalancerServiceResult> answers = [];
        // All hundred requests start without waiting for one another; their callbacks fill the
        // list while WaitUntil runs.
        for (int i = 0; i < 100; i++)
            BalancerService.CheckVersion(answers.Add);

        WaitUntil(() => answers.Contains(BalancerServiceResult.SUCCESS) && answers.Contains(BalancerServiceResult.CONNECTION_FAILED));
    }

    [Fact]
    public void Unknown_and_incomplete_requests_are_refused_and_reported()
    {
        Assert.Equal(400, Post("/api/deck/shuffle").statusCode);
        Assert.Equal(400, Post("/api/auth/changePassword").statusCode);

        Assert.Equal(
            ["/api/deck/shuffle: the server doesn't know this request", "/api/auth/changePassword: \"password\" is missing"], Server.Problems);
        Server.NewWorld();
    }

    /// <summary>
    /// Goes round the service classes, so that a test sees the raw status code and text instead of
    /// a decoded result.
    /// </summary>
    private RequestResponse Post(string path) =>
        Ask<RequestResponse>(done => RequestManager.Instance.PostJson(RequestManager.ServicesUrlFor(path), done, null, timeout: 60));
}
