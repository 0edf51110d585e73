/*
 * Checks how RequestManager treats sessions, redirects, time-outs and its log, against small HTTP
 * servers on this machine. Serve starts a server whose handler sets headers or records what
 * arrives, and Ask sends a request and steps frames until its callback has run, so the answer can
 * be read on the next line. The cookie tests call UseServer before they ask, because the address
 * set there decides whose cookies are stored and who gets them back. The last two tests need no
 * server and check the socket's address and the packing of texts.
 */
namespace EmberAndOath.Client.Tests;

public sealed class RequestTests : ServedTest
{
    private const string SESSION = "PLAY_SESSION=abc; Path=/; HttpOnly";

    private static string? StoredSession => PersistentData.GetString("prodquillonCookie", null);

    [Fact]
    public void The_session_comes_from_our_own_servers_and_goes_to_nobody_else()
    {
        // Cookie headers of both servers in order of arrival. Null stands for a request that
        // carried none.
        List<string?> seen = [];
        string ours = Serve(request =>
        {
            seen.Add(request.Request.Headers["Cookie"]);
            request.Response.AppendHeader("Set-Cookie", SESSION);
        });
        string stranger = Serve(request =>
        {
            seen.Add(request.Request.Headers["Cookie"]);
            request.Response.AppendHeader("Set-Cookie", "PLAY_SESSION=stolen");
        });
        UseServer(ours);

        Ask(stranger);
        Assert.Null(StoredSession);
        Ask(ours);
        Assert.Equal(SESSION, StoredSession);
        Ask(ours);
        Ask(stranger);
        // The order was stranger, ours, ours, stranger. Our server got nothing the first time
        // because no session was stored yet, and the stranger got nothing even when one was.
        Assert.Equal([null, null, SESSION, null], seen);
        Assert.Equal(SESSION, StoredSession);
    }

    [Fact]
    public void An_answer_from_before_a_sign_out_brings_no_session_back()
    {
        using var signedOut = new ManualResetEventSlim();
        string ours = Serve(request =>
        {
            signedOut.Wait();
            request.Response.AppendHeader("Set-Cookie", SESSION);
        });
        UseServer(ours);
        bool isAnswered = false;
        RequestManager.Instance.PostJson(ours, _ => isAnswered = true, null, 20);
        Stage.Step();

        // The session is dropped while the server still holds its answer back. Setting the event
        // earlier would let the cookie arrive before the sign-out, and the test would prove
        // nothing.
        SessionCookie.Drop();
        signedOut.Set();
        WaitUntil(() => isAnswered);
        Assert.Null(StoredSession);
    }

    [Fact]
    public void A_redirect_leads_nowhere()
    {
        bool wasFollowed = false;
        string stranger = Serve(_ => wasFollowed = true);
        string ours = Serve(request => request.Response.Redirect(stranger));
        UseServer(ours);

        Assert.Equal(302, Ask(ours).statusCode);
        Assert.False(wasFollowed);
    }

    [Fact]
    public void A_cookie_that_is_no_session_leaves_the_stored_one()
    {
        string ours = Serve(request => request.Response.AppendHeader("Set-Cookie", "theme=dark"));
        UseServer(ours);
        PersistentData.SetString("prodquillonCookie", SESSION);
        Ask(ours);

        Assert.Equal(SESSION, StoredSession);
    }

    [Fact]
    public void A_server_that_takes_too_long_counts_as_status_500()
    {
        // The server sleeps 1.5 seconds against a limit of 0.1, so the time-out wins and the
        // answer has no text.
        string address = Serve(_ => Thread.Sleep(1500));
        RequestResponse answer = Ask(address, timeout: 0.1f);

        Assert.Equal((500, null), (answer.statusCode, answer.text));
    }

    [Fact]
    public void A_service_gives_the_server_twenty_seconds()
    {
        WebRequest request = WebRequest.Get(Serve(_ => { }));
        bool isAnswered = false;
        Service.Send(request, _ => isAnswered = true, null);
        WaitUntil(() => isAnswered);

        Assert.Equal(TimeSpan.FromSeconds(20), request.Patience);
    }

    [Fact]
    public void Nobody_is_called_when_the_screen_that_asked_is_gone()
    {
        string address = Serve(_ => { });
        var screen = new SceneObject("Screen");
        Stage.Root.AddChild(screen);
        bool wasCalled = false, wasIgnored = false;
        RequestManager.Instance.Send(WebRequest.Get(address), _ => wasCalled = true, screen, 5);
        screen.Active = false;
        // The log line is the sign that the answer did arrive. Without waiting for it, wasCalled
        // could be false only because nothing had come yet.
        Log.Write = (_, line) => wasIgnored |= line.StartsWith("Ignoring", StringComparison.Ordinal);
        WaitUntil(() => wasIgnored);

        Assert.False(wasCalled);
    }

    [Fact]
    public void Neither_keys_nor_answers_are_logged()
    {
        List<string> lines = [];
        string address = Serve(request => request.Response.OutputStream.Write("secret answer"u8));
        Stage.Step(3);
        Log.Write = (_, line) => lines.Add(line);
        Ask($"{address}/json?key=secret");

        // The address is logged without its query, and the answer only by its size: "secret
        // answer" has 13 bytes.
        Assert.Equal([$"=> {address}/json (GET)", $"<= {address}/json 200, 13 bytes"], lines);
    }

    [Fact]
    public void The_socket_of_this_protocol_is_on_the_second_game_server()
    {
        ServiceSettings.Current = new ServiceSettings { GAME_SERVER_URL = "https://game-{0}.example" };
        Assert.Equal("wss://game-b.example/ws?a+b=%26c", RequestManager.WebSocketUrlFor("/ws", new Dictionary<string, string> { ["a b"] = "&c" }));
    }

    [Fact]
    public void Packed_texts_arrive_whole_or_not_at_all()
    {
        string text = string.Concat(Enumerable.Repeat("Ember & Oath – 전쟁 ", 5000)), packed = Gzip.Compress(text);
        Assert.Equal(text, Gzip.Decompress(packed));
        Assert.Equal("", Gzip.Decompress(Gzip.Compress("")));
        // Half of the text, cut to a multiple of four characters so that it stays valid base64: a
        // length of 100 gives 100 / 8 * 4 = 48. What fails is therefore the unpacking, not the
        // decoding.
        Assert.Null(Gzip.Decompress(packed[..(packed.Length / 8 * 4)]));
        Assert.Null(Gzip.Decompress("no base64"));
        // Valid base64, but its three bytes are too few for a gzip header.
        Assert.Null(Gzip.Decompress("AAAA"));
    }

    private RequestResponse Ask(string address, float timeout = 20)
    {
        RequestResponse? answer = null;
        RequestManager.Instance.Send(WebRequest.Get(address), response => answer = response, null, timeout);
        WaitUntil(() => answer != null);
        return answer!;
    }
}
