/*
 * Checks the socket session of WebSocketManager: opening the link, queuing pushes, matching
 * answers to requests, and pings. FakeSocket takes the place of the network: a test pushes frames
 * or replies into it, and they are handled when the stage steps. Pushes wait in a list until Take
 * fetches one kind of them, while answers to requests reach the callback given to UserModule. Time
 * passes only through the stage, so limits of seconds are tested by stepping just short of them
 * and then beyond.
 */
using static EmberAndOath.Client.WebSocketConnectState;

namespace EmberAndOath.Client.Tests;

public sealed class SessionTests : ServedTest
{
    /// <summary>
    /// Answers heard by the running test. It starts empty because xUnit makes a new instance for
    /// each test.
    /// </summary>
    private readonly List<UserModuleResult> results = [];

    private static WebSocketManager Session => WebSocketManager.Instance;

    [Fact]
    public void Only_name_and_value_of_the_cookie_open_the_socket()
    {
        // The space before the value goes, as do the attributes after the semicolon, but the
        // equals signs within the value have to survive.
        PersistentData.SetString(SessionCookie.KEY, "PLAY_SESSION= a=b==; Path=/; HttpOnly");
        Assert.Equal("PLAY_SESSION=a=b==", FakeSocket.Linked(Stage).Cookie);
    }

    [Fact]
    public void What_comes_before_the_link_is_dropped_and_what_follows_it_waits_for_its_consumer()
    {
        var socket = new FakeSocket { LinksAtOnce = false };
        Session.Connect("ws://game.example", null);
        Message[] frames =
        [
            new MatchCanceledMessage(9), new SocketLinkedMessage(), new MatchCanceledMessage(1), new EmailConfirmedMessage(),
            new MatchCanceledMessage(2),
        ];
        // All five frames wait for the same step, so only their order counts: match 9 stands
        // before the link message and is lost, while 1 and 2 stay in order although another kind
        // lies between them.
        Array.ForEach(frames, socket.Push);
        Stage.Step();

        Assert.Equal([1, 2], Take(GameMessageType.MATCH_CANCELED).Cast<MatchCanceledMessage>().Select(push => (int)push.matchId));
        // Taking removes the pushes, so a second consumer finds none.
        Assert.Empty(Take(GameMessageType.MATCH_CANCELED));
        Assert.Single(Take(GameMessageType.EMAIL_CONFIRMED));
    }

    [Fact]
    public void Of_pushes_that_nobody_takes_the_newest_are_kept()
    {
        FakeSocket socket = FakeSocket.Linked(Stage);
        for (int match = 1; match <= PushList.MOST_PUSHES + 10; match++)
            socket.Push(new MatchCanceledMessage(match));
        Stage.Step();

        // The first ten are pushed out. With a limit of 100, matches 1 to 110 are sent and 11 to
        // 110 remain; the second argument of Range is a count, not the last number.
        Assert.Equal(Enumerable.Range(11, PushList.MOST_PUSHES),
            Take(GameMessageType.MATCH_CANCELED).Cast<MatchCanceledMessage>().Select(push => (int)push.matchId));
    }

    [Fact]
    public void Without_the_link_message_the_attempt_ends_after_five_seconds()
    {
        List<WebSocketConnectState> told = [];
        var socket = new FakeSocket { LinksAtOnce = false };
        Session.Connect("ws://game.example", told.Add);
        Stage.StepSeconds(4.9);
        Assert.Empty(told);
        Stage.StepSeconds(0.2);

        Assert.Equal([DISCONNECTED], told);
        Assert.False(socket.IsOpen);
    }

    [Fact]
    public void A_request_gets_one_answer_whatever_happens()
    {
        UserModule.ChangeAlias("without a link", results.Add);
        Assert.Single(results);

        FakeSocket socket = FakeSocket.Linked(Stage);
        UserModule.ChangeAlias("answered too late", results.Add);
        // The time-out has to follow the time of the frames, since a wall clock that jumps back
        // would otherwise postpone it.
        WallClock.Source = () => 0;   // somebody sets the clock back
        Stage.StepSeconds(4.9);
        Assert.Single(results);
        Stage.StepSeconds(0.2);
        // The request has already failed after 5.1 seconds. This late reply must not call its
        // callback again, or the final count would be four.
        socket.Reply();
        Stage.Step();

        UserModule.ChangeAlias("cut off", results.Add);
        Session.Disconnect();
        Assert.Equal(Enumerable.Repeat(UserModuleResult.CONNECTION_FAILED, 3), results);
    }

    [Fact]
    public void A_callback_that_fails_or_ends_the_link_harms_no_other_request()
    {
        FakeSocket socket = FakeSocket.Linked(Stage);
        // In the first round the callback throws and the link lives on, so the second request
        // succeeds. In the next one the callback disconnects, so the second request fails although
        // its reply is already waiting.
        foreach (Action first in new Action[] { () => throw new InvalidDataException(), Session.Disconnect })
        {
            UserModule.ChangeAlias("first", _ => first());
            socket.Reply();
            UserModule.ChangeAlias("second", results.Add);
            socket.Reply();
            Stage.Step();
        }

        Assert.Equal([UserModuleResult.SUCCESS, UserModuleResult.CONNECTION_FAILED], results);
    }

    [Fact]
    public void An_answer_for_a_screen_that_has_closed_is_dropped_and_ends_its_spinner()
    {
        FakeSocket socket = FakeSocket.Linked(Stage);
        Box screen = Stage.Add(new Box());
        ServerCall.Start(screen, _ => UserModule.ChangeAlias("Anna", results.Add).CancelWith(screen.SceneObject));
        // The request is still out when the screen closes, so the spinner stays until the reply
        // comes.
        screen.Active = false;
        Assert.True(SpinnerViewController.Instance.IsOpen);
        socket.Reply();
        Stage.Step();

        Assert.Empty(results);
        Assert.False(SpinnerViewController.Instance.IsOpen);
    }

    [Fact]
    public void Whoever_asks_has_one_request_out_at_a_time_and_hears_whether_another_was_sent()
    {
        FakeSocket socket = FakeSocket.Linked(Stage);
        Box anna = Stage.Add(new Box());
        Assert.True(Ask());
        Assert.False(Ask());

        socket.Reply();
        Stage.Step();
        Assert.True(Ask());

        // The call ends only when the reply runs this callback, so a second Ask before that
        // returns false.
        bool Ask() => ServerCall.Start(anna, call => UserModule.ChangeAlias("Anna", _ => call.End()));
    }

    [Fact]
    public void Pings_are_answered_and_one_pong_forgives_three_silences()
    {
        FakeSocket socket = FakeSocket.Linked(Stage);
        socket.AnswersPings = false;
        socket.Push(new PingMessage());
        Stage.StepUntil(() => socket.CountOf(GameMessageType.PING) == 3);
        socket.Push(new PongMessage());
        Stage.StepUntil(() => Session.ConnectState == DISCONNECTED);

        // Three pings go unanswered, the pong clears that count, and four more follow before the
        // link ends: 3 + 4 = 7. The single pong answers the ping pushed at the start, and together
        // they use up message ids 1 to 8.
        Assert.Equal((1, 7), (socket.CountOf(GameMessageType.PONG), socket.CountOf(GameMessageType.PING)));
        Assert.Equal(Enumerable.Range(1, 8), socket.Frames.Select(frame => (int)frame["messageId"]!));
    }

    /// <summary>
    /// Collects the waiting pushes of one kind at once, without a step. Other kinds stay in the
    /// list, because the consumer declines them.
    /// </summary>
    private static List<Message> Take(GameMessageType kind)
    {
        var consumer = new Consumer(kind, []);
        WebSocketManager.ProcessMessages(consumer);
        return consumer.Taken;
    }

    private sealed record Consumer(GameMessageType Kind, List<Message> Taken) : IMessageConsumer
    {
        public bool CanHandleMessage(GameMessageType type) => type == Kind;

        public void HandleMessage(Message message) => Taken.Add(message);
    }
}
