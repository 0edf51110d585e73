/*
 * Checks the JSON of socket messages in both directions. Requests are made through the modules and
 * compared as SharedJson writes them, while incoming text goes straight into Message.ParseMessage,
 * which gives null for a frame that it can't read. What is logged as an error on the way is found
 * in Stage.Errors.
 */
namespace EmberAndOath.Client.Tests;

public sealed class MessageTests : ServedTest
{
    [Fact]
    public void Every_kind_has_its_number_and_all_but_58_can_be_read()
    {
        GameMessageType[] kinds = Enum.GetValues<GameMessageType>();
        // Any line logged during the parsing must start this way. For a kind that can't be read
        // ParseMessage gives null, which equals no kind and so drops out of the list.
        Log.Write = (_, line) => Assert.StartsWith("Unknown message type received: ", line);
        GameMessageType[] read = [.. kinds.Where(kind => Message.ParseMessage($$"""{"type": "{{kind}}"}""")?.type == kind)];

        // The values must run from 0 to 185 without a gap or a double, and 186 less the 58
        // unreadable ones leaves 128.
        Assert.Equal(Enumerable.Range(0, 186), kinds.Select(kind => (int)kind));
        Assert.Equal(128, read.Length);
    }

    [Fact]
    public void A_request_travels_with_its_own_members_and_nothing_else()
    {
        FakeSocket socket = FakeSocket.Linked(Stage);
        PlayerLobbyModule.JoinQueue(QueueType.CLASSIC, false, null, [CardType.AIR_RAID], false, [], null, true, (_, _) => { })
            .CancelWith(Stage.Root);
        UserModule.SetAdvertisingId("ad");
        PubSubModule.Subscribe("news");

        // Whole texts are compared, so the order of members and the nulls written out count too.
        // The ids follow the order of the three calls above.
        Assert.Equal(
        [
            """{"messageId":1,"type":"JOIN_QUEUE","queue":"CLASSIC","force":false,"mapType":null,"deck":["AIR_RAID"],"clan":false,"""
            + "\"teammateUserIds\":[],\"eliminationMatchId\":null,\"notify\":true}",
            """{"messageId":2,"type":"SET_ADVERTISING_ID","platform":"android","advertisingId":"ad"}""",
            """{"messageId":3,"type":"SUBSCRIBE","channels":["news"]}""",
        ], socket.Frames.Select(SharedJson.Write));
    }

    [Fact]
    public void Pushes_are_read_whole_and_a_text_that_looks_like_a_date_stays_a_text()
    {
        var draft = (UpdateDraftMessage)Message.ParseMessage(
            """{"messageId":9,"type":"UPDATE_DRAFT","matchId":5,"mapVotes":{"RETRO":[{"userId":7,"vip":true}]},"chosenMapType":null}""")!;
        var relayed = (PlayerActionMessage)Message.ParseMessage("""{"type":"PLAYER_ACTION","actionJson":"2024-01-02T03:04:05Z"}""")!;

        Assert.Equal((9, 5, 7, null), (draft.messageId, draft.matchId, draft.mapVotes[MapType.RETRO][0].userId, draft.chosenMapType));
        // Json.NET by default turns such a text into a date when it reads into tokens, and the
        // string made from that would differ from the one sent.
        Assert.Equal(("2024-01-02T03:04:05Z", null), (relayed.actionJson, relayed.Callback));
    }

    [Theory]
    [InlineData("secret")]
    [InlineData("""["secret"]""")]
    [InlineData("""{"type": "secret"}""")]
    [InlineData("""{"type": 1}""")]
    [InlineData("""{"type": "GET_CLAN"}""")]
    [InlineData("""{"type": "PING"} secret""")]
    [InlineData("""{"type": "TURN_TIMER_TICK", "turnTime": "secret"}""")]
    public void A_frame_that_can_not_be_read_is_dropped_and_not_quoted(string frame)
    {
        Assert.Null(Message.ParseMessage(frame));
        // One error for each frame, without the word that marks the frame's own text.
        Assert.DoesNotContain("secret", Assert.Single(Stage.Errors));
    }
}
