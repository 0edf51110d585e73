/*
 * Takes ConnectionManager through its steps with a FakeSocket and a local HTTP server, and
 * compares the results that it reports. ConnectionRequest only starts the sequence; it advances
 * while the test waits or steps the Stage, and the fetch of initial data needs a reply from the
 * test. Connect does all of this for tests that start from a working connection. The list reports
 * and the counters ready and lost gather what the manager tells, and a test reads them after each
 * stage.
 */
using static EmberAndOath.Client.ConnectionResult;

namespace EmberAndOath.Client.Tests;

/// <summary>The connection sequence from the session on.</summary>
public sealed class ReconnectionTests : ServedTest
{
    private const string REFUSED = "/refused";

    private readonly List<ConnectionResult> reports = [];
    private readonly FakeSocket socket;
    private int ready, lost;

    public ReconnectionTests()
    {
        socket = new FakeSocket();
        // Refuses web socket requests and one path, and accepts the rest. The first matters only
        // to the test that puts a real WebSocketLink in place of the fake.
        UseServer(Serve(web => web.Response.StatusCode = web.Request.IsWebSocketRequest || web.Request.RawUrl == REFUSED ? 401 : 200));
        PersistentData.SetString(SessionCookie.KEY, "PLAY_SESSION=abc");
        Manager.connectionReadyEvent += () => ready++;
        Manager.connectionLostEvent += () => lost++;
    }

    private static ConnectionManager Manager => ConnectionManager.Instance;

    [Fact]
    public void Without_a_session_it_stops_and_goes_on_from_there_after_the_sign_in()
    {
        SessionCookie.Drop();
        Manager.ConnectionRequest(reports.Add);
        WaitUntil(() => !Manager.IsRunning);
        Assert.Equal([CHECKING_VERSION, AUTHENTICATING, NEED_AUTHENTICATION], reports);

        PersistentData.SetString(SessionCookie.KEY, "PLAY_SESSION=abc");
        // The version is not checked again, since that step was done before the stop.
        Assert.Equal([AUTHENTICATING, CONNECTING_SOCKET, FETCHING_INITIAL_DATA, SUCCESS], Connect());
        Manager.ConnectionRequest(reports.Add);
        // A request on a standing connection adds one SUCCESS to the four reports of Connect and
        // raises no second ready event.
        Assert.Equal((SUCCESS, 5, 1), (reports[^1], reports.Count, ready));
    }

    [Fact]
    public void A_cut_link_is_noticed_at_the_fourth_ping_and_is_back_within_a_second_with_the_same_records()
    {
        Connect();
        UserInfo user = InformationController.Instance.UserInfo;
        socket.AnswersPings = false;
        Stage.Step();
        // Leaves out what the step itself sent, so that the count covers the pings from here to
        // the loss.
        socket.Frames.Clear();
        Stage.StepUntil(() => lost == 1);
        Assert.Equal(4, socket.CountOf(GameMessageType.PING));

        reports.Clear();
        Manager.ConnectionRequest(reports.Add);
        Stage.StepSeconds(0.1);
        // The initial data is not fetched again, which is why the same UserInfo object is still
        // there.
        Assert.Equal([CONNECTING_SOCKET, SUCCESS], reports);
        Assert.Equal(2, ready);
        Assert.Same(user, InformationController.Instance.UserInfo);
    }

    [Fact]
    public void After_a_shutdown_every_step_runs_again_and_a_preference_is_sent_only_once()
    {
        PersistentData.SetString(Variables.PREFERRED_COLOR_TYPE, "RED");
        PersistentData.SetString(Variables.PREFERRED_SKIN_TYPE, "3");
        Connect();
        Assert.Equal(("RED", null), ((string?)socket.LastRequest["colorType"], (string?)socket.LastRequest["skinType"]));
        Manager.Shutdown();

        Assert.Equal([CHECKING_VERSION, AUTHENTICATING, CONNECTING_SOCKET, FETCHING_INITIAL_DATA, SUCCESS], Connect());
        // The colour went out with the first connection and is not sent again. A shutdown is no
        // loss, so the lost event stays silent.
        Assert.Equal((null, 0), ((string?)socket.LastRequest["colorType"], lost));
    }

    [Fact]
    public void Initial_data_that_fails_is_asked_for_again_without_a_word_but_not_after_a_shutdown()
    {
        Manager.ConnectionRequest(reports.Add);
        WaitUntil(() => reports.Contains(FETCHING_INITIAL_DATA));
        // Seven letters are not valid Base64, so the data can't be unpacked and the fetch fails.
        socket.Reply(data: "damaged");
        // The next attempt has to fall between 2.9 and 3.2 seconds after the failure.
        Stage.StepSeconds(2.9);
        Assert.Equal(1, socket.TimesOpened);
        Stage.StepSeconds(0.3);
        // The three reports follow each other directly, so no CONNECTION_ERROR came between them.
        Assert.Equal([FETCHING_INITIAL_DATA, CONNECTING_SOCKET, FETCHING_INITIAL_DATA], reports[^3..]);

        Manager.Shutdown();
        Stage.StepSeconds(10);
        Assert.Equal((2, false), (socket.TimesOpened, Manager.IsRunning));
    }

    [Fact]
    public void Initial_data_that_fails_twice_is_reported_and_still_comes_when_it_can()
    {
        Manager.ConnectionRequest(reports.Add);
        for (int fetch = 1; fetch <= 2; fetch++)
        {
            WaitUntil(() => reports.Count(report => report == FETCHING_INITIAL_DATA) == fetch);
            socket.Reply(data: "damaged");
            Stage.StepSeconds(0.5);
            // False after the first failure and true after the second.
            Assert.Equal(fetch == 2, reports.Contains(CONNECTION_ERROR));
        }

        Assert.Equal(SUCCESS, Connect()[^1]);
    }

    [Fact]
    public void Whoever_disconnects_while_the_link_is_being_opened_does_not_end_the_attempts()
    {
        // Holds the link half open, so that Disconnect falls into the opening.
        socket.LinksAtOnce = false;
        Manager.ConnectionRequest(reports.Add);
        WaitUntil(() => socket.TimesOpened == 1);
        WebSocketManager.Instance.Disconnect();
        socket.LinksAtOnce = true;
        Stage.StepUntil(() => socket.TimesOpened == 2);
        Assert.Equal(CONNECTION_ERROR, reports[^1]);
    }

    [Fact]
    public void A_caller_that_fails_does_not_end_the_watch()
    {
        // Throws into the manager on SUCCESS. Connect puts reports.Add before this caller, so the
        // report is recorded first.
        Connect(result => _ = result == SUCCESS ? throw new InvalidDataException() : 0);
        WebSocketManager.Instance.Disconnect();
        // No new request is made, so only a watch that outlived the exception can bring the second
        // ready event.
        Stage.StepUntil(() => lost == 1 && ready == 2);
    }

    [Fact]
    public void A_session_that_the_server_refuses_is_dropped_and_nothing_else()
    {
        PersistentData.SetString(Variables.COUNTRY_CODE, "KR");
        // A real link, so that the refusal comes from the server's 401 to the web socket request.
        WebSocketManager.Instance.CreateSocket = (url, cookie) => new WebSocketLink(url) { Cookie = cookie };
        Manager.ConnectionRequest(reports.Add);
        WaitUntil(() => !Manager.IsRunning, frameSeconds: 0);   // no time-out, however busy the machine is

        Assert.Equal([CHECKING_VERSION, AUTHENTICATING, CONNECTING_SOCKET, NEED_AUTHENTICATION], reports);
        Assert.Equal((false, true), (SessionCookie.Exists, PersistentData.HasKey(Variables.COUNTRY_CODE)));
    }

    [Fact]
    public void A_service_that_refuses_the_session_gets_it_checked_by_one_new_link_and_no_more()
    {
        Connect();
        socket.LinksAtOnce = false;
        // The first refusal opens a second link to check the session. The one during the opening
        // and the one after it must not add a third.
        BeRefused();
        Stage.StepUntil(() => socket.TimesOpened == 2);
        BeRefused();   // while the link is being opened
        // With LinksAtOnce off, this message is what completes the link.
        socket.Push(new SocketLinkedMessage());
        Stage.StepUntil(() => ready == 2);
        BeRefused();
        Stage.StepSeconds(1);
        Assert.Equal((2, true), (socket.TimesOpened, Manager.IsConnected));

        void BeRefused()
        {
            bool isAnswered = false;
            RequestManager.Instance.PostJson(RequestManager.ServicesUrlFor(REFUSED), _ => isAnswered = true, null, timeout: 20);
            WaitUntil(() => isAnswered);
        }
    }

    /// <summary>
    /// Fits only where initial data will be fetched: a reconnection that keeps its records never
    /// reports that step, and the wait for it would be in vain. The list returned is reports
    /// itself, which the next call clears.
    /// </summary>
    private List<ConnectionResult> Connect(Action<ConnectionResult>? caller = null)
    {
        reports.Clear();
        // Adding a null caller leaves reports.Add alone.
        Manager.ConnectionRequest(reports.Add + caller);
        WaitUntil(() => reports.Contains(FETCHING_INITIAL_DATA));
        socket.Reply(data: Gzip.Compress(Recording.Text("recruit")));
        Stage.StepUntil(() => Manager.IsConnected);
        return reports;
    }
}
