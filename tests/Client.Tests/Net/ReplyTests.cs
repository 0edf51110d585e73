/*
 * Checks how a reply turns into the values that a callback receives, for modules over a fake
 * socket and for services over a local HTTP server. Find picks an Operation by its name, and Ask
 * runs it with a given reply and returns the callback's values, the result enum first. The fields
 * answer and asked link the test with the server's handler: Ask sets the one before the call, and
 * the handler fills the other. They hold a single exchange, so operations run one after the other.
 */
using System.Text;

namespace EmberAndOath.Client.Tests;

public sealed class ReplyTests : ServedTest
{
    private readonly FakeSocket socket;
    private (int Status, string Body) answer = (200, "");
    private string asked = "";

    public ReplyTests()
    {
        socket = FakeSocket.Linked(Stage);
        UseServer(Serve(web =>
        {
            string body = new StreamReader(web.Request.InputStream).ReadToEnd();
            // Filled before the reply is written, so it is complete once Ask returns. Trim drops
            // the blanks that a missing content type or body leaves at the end.
            asked = $"{web.Request.HttpMethod} {web.Request.RawUrl} {web.Request.ContentType} {body}".Trim();
            web.Response.StatusCode = answer.Status;
            web.Response.OutputStream.Write(Encoding.UTF8.GetBytes(answer.Body));
        }));
    }

    [Fact]
    public void Every_operation_reads_a_good_reply_and_gives_nothing_of_a_refusal()
    {
        foreach (Operation operation in Operation.All)
        {
            // An operation without a payload must succeed on an empty reply.
            string good = operation.Payload == null ? "" : operation.Wrap(operation.Payload);
            object?[] told = Ask(operation, 200, good);
            Assert.True((int)told[0]! == 0, $"{operation} gave {told[0]}");
            // LinkWithSteam may succeed with a null among its values, as the case "SUCCESS||50"
            // further down shows.
            if (operation.Payload != null && $"{operation}" != "AuthService.LinkWithSteam")
                Assert.False(told.Contains(null), $"{operation} left a value out");

            // The same good data comes with a refusal, and none of it may reach the caller.
            told = Ask(operation, 403, good);
            // Compared by name, because the operations have result enums of different types.
            Assert.Equal("UNKNOWN_ERROR", $"{told[0]}");
            // A boxed 0 and a boxed 0L are different objects to a pattern, so both are listed.
            Assert.True(told.Skip(1).All(value => value is null or false or 0 or 0L), $"{operation} gave a value");
        }
        Assert.Empty(Stage.Errors);
    }

    /// <summary>
    /// 299 is a success even with the name of an error, and 300 is not. The codes 0, 408 and 503
    /// mean a failed connection. With 400 and 404 the message decides, but only as an exact name:
    /// other case, the number 8 and SUCCESS itself give UNKNOWN_ERROR. The match id is read for
    /// ALREADY_IN_MATCH and not for NOT_IN_QUEUE, and where it is missing the result is unknown.
    /// </summary>
    [Theory]
    [InlineData(299, "NOT_IN_QUEUE", "", "SUCCESS 0")]
    [InlineData(300, null, "", "UNKNOWN_ERROR 0")]
    [InlineData(0, null, "", "CONNECTION_FAILED 0")]
    [InlineData(408, "NOT_IN_QUEUE", "", "CONNECTION_FAILED 0")]
    [InlineData(503, null, "", "CONNECTION_FAILED 0")]
    [InlineData(401, "NOT_IN_QUEUE", "", "UNKNOWN_ERROR 0")]
    [InlineData(400, "not_in_queue", "", "UNKNOWN_ERROR 0")]
    [InlineData(400, "8", "", "UNKNOWN_ERROR 0")]
    [InlineData(400, "SUCCESS", "", "UNKNOWN_ERROR 0")]
    [InlineData(400, "NEED_RESYNC", "", "UNKNOWN_ERROR 0")]
    [InlineData(400, "NOT_IN_QUEUE", "{matchId: 42}", "NOT_IN_QUEUE 0")]
    [InlineData(404, "ALREADY_IN_MATCH", "{matchId: 42}", "ALREADY_IN_MATCH 42")]
    [InlineData(404, "ALREADY_IN_MATCH", "{}", "UNKNOWN_ERROR 0")]
    public void Code_and_message_decide_the_result_of_a_module(int code, string? message, string data, string expected) =>
        Assert.Equal(expected, string.Join(' ', Ask(Find("PlayerLobbyModule.JoinQueue"), code, data, message)));

    /// <summary>
    /// The last text joins the values after the result, and a null leaves its place empty: "||7" is
    /// two empty values and a 7. The same data gives the game with NEED_RESYNC and nothing with
    /// NOT_IN_MATCH.
    /// </summary>
    [Theory]
    [InlineData("GameEventModule.InviteToGameEvent", 400, "ALREADY_HAS_TEAM", "{userId: 7}", "||7")]
    [InlineData("GameEventModule.InviteToGameEvent", 400, "ALREADY_HAS_INVITATION_FROM_USER", "{_id: 'a'}", "a|{_id: 'a'}|0")]
    [InlineData("GameEventModule.AcceptGameEventInvitation", 200, null, "{joined: true, userGameEvent: {}}", "True|{}|")]
    [InlineData("GameEventModule.AcceptGameEventInvitation", 200, null, "{joined: false, userGameEvent: {}}", "False||")]
    [InlineData("PlayerMatchModule.CommitRoundActions", 400, "NEED_RESYNC", "packed {gameJson: 'game', turnActionsJson: {}}", "game|{}")]
    [InlineData("PlayerMatchModule.CommitRoundActions", 400, "NOT_IN_MATCH", "packed {gameJson: 'game', turnActionsJson: {}}", "|")]
    [InlineData("PlayerMatchModule.PlayerAction", 400, "NEED_RESYNC", "packed {gameJson: 'game'}", "game")]
    [InlineData("ShopModule.GetSteamPriceMatrix", 400, "STEAM_API_ERROR", "{resultCode: 8}", "|8")]
    [InlineData("ShopModule.FinalizeSteamPurchase", 200, null, "anything", "1")]
    [InlineData("UserModule.DismissNews", 200, null, "", "")]
    [InlineData("UserModule.Feedback", 200, null, "null", "null")]
    public void Some_replies_carry_more_or_less_than_usual(string name, int code, string? message, string data, string expected)
    {
        // Attributes take only constants, so the data is compressed here. The word "packed" and
        // its blank are the seven characters cut off.
        object?[] told = Ask(Find(name), code, data.StartsWith("packed") ? Gzip.Compress(data[7..]) : data, message);
        Assert.Equal((message ?? "SUCCESS", expected), ($"{told[0]}", string.Join('|', told[1..])));
    }

    /// <summary>
    /// Services differ from modules: 201 is an error here. 500 and 502 mean a failed connection,
    /// but 501 doesn't. With 400 or 404 the resultCode in the body decides, as a number or as text,
    /// and 42 stays a bare number because no name belongs to it. A resultCode of 0 can't turn a
    /// refusal into a success, and with 401 the code in the body is ignored.
    /// </summary>
    [Theory]
    [InlineData("ClanService.LeaveClan", 201, "", "UNKNOWN_ERROR")]
    [InlineData("ClanService.LeaveClan", 500, "", "CONNECTION_FAILED")]
    [InlineData("ClanService.LeaveClan", 502, "<html>", "CONNECTION_FAILED")]
    [InlineData("ClanService.LeaveClan", 501, "", "UNKNOWN_ERROR")]
    [InlineData("ClanService.LeaveClan", 400, "{resultCode: '9'}", "CLAN_FULL")]
    [InlineData("ClanService.LeaveClan", 404, "{resultCode: 42}", "42")]
    [InlineData("ClanService.LeaveClan", 400, "{resultCode: 0}", "UNKNOWN_ERROR")]
    [InlineData("ClanService.LeaveClan", 401, "{resultCode: 9}", "UNKNOWN_ERROR")]
    [InlineData("ClanService.LeaveClan", 404, "<html>secret</html>", "UNKNOWN_ERROR")]
    [InlineData("MapService.ValidateMap", 401, "", "AUTHENTICATION_FAILED")]
    [InlineData("MapService.UploadMap", 200, "{data: {version: 4}}", "SUCCESS|4")]
    [InlineData("ClanService.InviteUserToClan", 200, "{data: '{joined: true, request: {}}'}", "SUCCESS|True|")]
    [InlineData("SocialService.AddFriend", 200, "{data: '{accepted: false, friendship: {}, presence: {}}'}", "SUCCESS|False|{}|")]
    [InlineData("LeaderboardService.GetRank", 200, "secret", "UNKNOWN_ERROR|0|0")]
    [InlineData("LeaderboardService.GetUserRange", 200, "{totalCount: 3}", "UNKNOWN_ERROR|")]
    [InlineData("AuthService.LinkWithSteam", 200, "{hardReward: 50}", "SUCCESS||50")]
    [InlineData("AuthService.LinkWithFacebook", 400, "{resultCode: 2, data: {userId: 7}}", "SOCIAL_ID_ALREADY_IN_USE|{\"userId\":7}|0")]
    public void Status_and_body_decide_the_result_of_a_service(string name, int status, string body, string expected)
    {
        Assert.Equal(expected, string.Join('|', Ask(Find(name), status, body)));
        // A body that can't be read must not be quoted in the log.
        Assert.DoesNotContain(Stage.Errors, line => line.Contains("secret"));
    }

    [Theory]
    [InlineData("ClanService.LeaveClan", "POST /api/clan/leaveClan application/json")]
    [InlineData("MapService.UploadMap",
        """POST /api/map/uploadMap application/json {"mapId":"text","name":"text","mapData":"Aw==","thumbnailData":"Aw=="}""")]
    [InlineData("AuthService.AuthenticateAsGuest", "POST /api/auth/authenticateAsGuest application/x-www-form-urlencoded deviceId=text")]
    [InlineData("AuthService.LinkWithSteam",
        "POST /api/auth/linkWithSteam application/x-www-form-urlencoded steamId=text&userId=3&requireExistingAccount=True")]
    [InlineData("LeaderboardService.GetClanRange", "GET /api/v2/leaderboards/getClanRange?leaderboardName=text&limit=3&skip=3")]
    public void A_service_asks_in_the_form_of_its_kind(string name, string expected)
    {
        // Only the request matters here, so any reply that ends the call will do.
        Ask(Find(name), 500, "");
        Assert.Equal(expected, asked);
    }

    [Fact]
    public void A_list_or_table_that_is_null_is_empty_and_one_that_is_missing_is_an_error()
    {
        Operation search = Find("ClanService.GetClans");
        // Search has both members as null, and the callback gets empty collections instead.
        object?[] told = Ask(search, 200, search.Wrap("{clans: null, requests: null}"));
        Assert.Equal(ClanServiceResult.SUCCESS, told[0]);
        Assert.All(told[1..], value => Assert.Empty((System.Collections.IEnumerable)value!));
        // Here requests is missing rather than null, and the whole reply fails although clans is
        // sound.
        Assert.Equal(ClanServiceResult.UNKNOWN_ERROR, Ask(search, 200, search.Wrap("{clans: []}"))[0]);
    }

    [Fact]
    public void Positions_count_over_the_whole_board()
    {
        object?[] told = Ask(Find("LeaderboardService.GetUserRange"), 200, "{entries: [{}, {}]}");
        // The entries come without positions and get them from the sample skip of 3 plus their
        // index: 3 + 0 and 3 + 1.
        Assert.Equal([3L, 4], ((UserLeaderboardInfo)told[1]!).entries.Select(entry => (long)entry.position));
    }

    [Fact]
    public void A_result_without_words_of_its_own_is_an_unknown_error_and_is_logged()
    {
        Assert.Equal(LocKey.BATTLE_PASS_COMING_SOON, BattlePassServiceResult.BATTLE_PASS_NOT_FOUND.GetLocKey());
        Assert.Equal(LocKey.ERROR_SOCIAL_ID_ALREADY_IN_USE, AuthServiceResult.SOCIAL_ID_ALREADY_IN_USE.GetLocKey());
        // The same name has words in AuthServiceResult but none here, so words belong to the enum
        // type and not to the name.
        Assert.Equal(LocKey.ERROR_UNKNOWN_ERROR, DiscordServiceResult.SOCIAL_ID_ALREADY_IN_USE.GetLocKey());
        Assert.Equal(LocKey.ERROR_UNKNOWN_ERROR, ((ClanServiceResult)42).GetLocKey());
        // Only the two lookups without words are logged; a number without a name appears as the
        // number.
        Assert.Equal(
            ["DiscordServiceResult enum has unlocalized keys SOCIAL_ID_ALREADY_IN_USE", "ClanServiceResult enum has unlocalized keys 42"],
            Stage.Errors);
    }

    [Fact]
    public void What_is_too_large_is_refused_before_it_takes_room()
    {
        // Equal characters compress very well, so a short text unpacks to four times the limit.
        string bomb = Gzip.Compress(new string('0', 4 * Gzip.LARGEST_TEXT));
        byte[] lying = Convert.FromBase64String(bomb);
        // The last four bytes of gzip data state the unpacked size. With 100 written there a check
        // of that figure passes, and the unpacking itself has to stop at the limit.
        BitConverter.GetBytes(100).CopyTo(lying, lying.Length - 4);
        // Read after the inputs are built, which takes far more room than the test allows. The
        // counter covers this thread only.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Null(Gzip.Decompress(bomb));
        Assert.Null(Gzip.Decompress(Convert.ToBase64String(lying)));
        // Both attempts together may take 1,048,576 bytes, including the Base64 text made for the
        // second.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);

        // A body of 5,242,880 blanks counts as a failed connection in spite of its status 200.
        Assert.Equal(ClanServiceResult.CONNECTION_FAILED, Ask(Find("ClanService.LeaveClan"), 200, new string(' ', 5 << 20))[0]);
    }

    /// <summary>
    /// Throws if no operation has the name, so a renamed method fails its cases. Of overloads it
    /// takes the first.
    /// </summary>
    private static Operation Find(string name) => Operation.All.First(operation => $"{operation}" == name);

    /// <summary>
    /// The code is the HTTP status for a service and the code of the reply for a module; the
    /// message is used for modules only.
    /// </summary>
    private object?[] Ask(Operation operation, int code, string data, string? message = null)
    {
        List<object?[]> told = [];
        answer = (code, data);
        operation.Call(told.Add);
        // The reply follows the call, since a module's request must be out before it can be
        // answered. A service gets its reply from the server's handler.
        if (operation.IsOverTheSocket)
            socket.Reply(code, message, data);
        WaitUntil(() => told.Count > 0);
        // Fails if the callback has come a second time by the end of the wait.
        return Assert.Single(told);
    }
}
