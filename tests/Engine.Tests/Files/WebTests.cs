/*
 * Checks WebRequest and WebSocketLink against real sockets on this machine. Most tests start a
 * LocalServer with an answer of their own; those about stalled or reset connections use a bare
 * TcpListener, which gives control below HTTP. Ask sends a request and runs posted work until the
 * reply is there, so a test reads like a plain call. Variables captured by the server's answer
 * carry what arrived there back to the assertions.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;

namespace EmberAndOath.Engine.Tests;

public class WebTests
{
    [Fact]
    public void A_form_is_posted_and_the_answer_comes_whole_without_following_it_elsewhere()
    {
        string? sent = null, cookie = null;
        using var server = new LocalServer(async request =>
        {
            sent = await new StreamReader(request.Request.InputStream).ReadToEndAsync();
            cookie = request.Request.Headers["Cookie"];
            // A redirect has to come back as the reply itself, with its status and text, and must
            // not be followed.
            request.Response.StatusCode = 302;
            request.Response.Headers["Location"] = "/elsewhere";
            request.Response.AppendHeader("Set-Cookie", "a=1; Path=/");
            // The expiry contains a comma, so several cookies joined into one header could not
            // simply be split at commas.
            request.Response.AppendHeader("Set-Cookie", "b=2; Expires=Wed, 21 Oct 2099 07:28:00 GMT");
            request.Response.OutputStream.Write("später"u8);
        });
        string url = $"http://{server.Address}/";
        WebReply first = Ask(WebRequest.PostForm(url, [new("name", "Zoë & Co")]));

        // Form encoding turns the space into a plus, the ampersand into %26 and the two UTF-8
        // bytes of ë into %C3%AB.
        Assert.Equal("name=Zo%C3%AB+%26+Co", sent);
        Assert.Equal((302, "später"), (first.Status, first.Text));
        Assert.Contains("b=2", string.Join("; ", first.Header("set-cookie")));

        // The second request goes to the same server and overwrites the captured cookie. It stays
        // null, so cookies from one answer are not sent along by themselves.
        Ask(WebRequest.PostJson(url, "{}"));
        Assert.Null(cookie);
    }

    [Fact]
    public void Silence_and_an_unreachable_server_are_answers_too()
    {
        using var enough = new CancellationTokenSource();
        string address;
        // Answers only when the token is cancelled, so the request runs into its patience of 200
        // ms.
        using (var server = new LocalServer(_ => Task.Delay(Timeout.Infinite, enough.Token)))
        {
            address = $"http://{server.Address}/";
            WebRequest request = WebRequest.Get(address);
            request.Patience = TimeSpan.FromMilliseconds(200);
            WebReply late = Ask(request);
            // Running out of patience still ends the request with a reply, with status 0 as no
            // answer came.
            Assert.True(late is { TimedOut: true, Status: 0, IsSuccess: false });
            // Releases the waiting answer before the server is closed.
            enough.Cancel();
        }
        // The server is gone by now, so the connection fails. That differs from silence by
        // TimedOut being false and an error text being present.
        WebReply none = Ask(WebRequest.Get(address));
        Assert.True(none is { TimedOut: false, Status: 0, Error.Length: > 0 });
    }

    [Fact]
    public void A_connection_that_is_slow_to_come_about_gets_all_of_the_patience()
    {
        // The system accepts the connection for the listener, so the client gets as far as the TLS
        // handshake and waits there.
        using var silent = new TcpListener(IPAddress.Loopback, 0);   // it never answers the handshake
        silent.Start();
        WebRequest request = WebRequest.Get($"https://{silent.LocalEndpoint}/");
        request.Patience = TimeSpan.FromSeconds(6);
        var waited = Stopwatch.StartNew();

        Assert.True(Ask(request).TimedOut);
        // At least 5.7 of the 6 seconds must pass, so a shorter time limit for connecting alone
        // would be noticed.
        Assert.True(waited.Elapsed > 0.95 * request.Patience, $"It gave up after {waited.Elapsed}.");
    }

    [Fact]
    public void A_download_appears_when_it_is_complete_and_a_refused_or_oversized_one_never()
    {
        byte[] map = new byte[300_000];
        Random.Shared.NextBytes(map);
        using var server = new LocalServer(async request =>
        {
            // The body follows with a 404 as well, so a refused download has bytes that could
            // wrongly end up in the file.
            request.Response.StatusCode = request.Request.Url!.AbsolutePath == "/map.zip" ? 200 : 404;
            await request.Response.OutputStream.WriteAsync(map);
        });
        string folder = Directory.CreateTempSubdirectory().FullName;
        // The folder Maps does not exist yet, so the download has to create it.
        string there = Path.Combine(folder, "Maps", "map.zip"), missing = Path.Combine(folder, "missing.zip");

        Assert.True(Ask(WebRequest.Download($"http://{server.Address}/map.zip", there)).IsSuccess);
        Assert.Equal(404, Ask(WebRequest.Download($"http://{server.Address}/missing.zip", missing)).Status);
        // One byte less than the file has, so the limit is passed by the smallest possible amount.
        Assert.False(Ask(WebRequest.Download($"http://{server.Address}/map.zip", missing, largest: map.Length - 1)).IsSuccess);

        Assert.Equal(map, File.ReadAllBytes(there));
        // Just the complete file is left, so the two failed downloads leave neither a target nor a
        // partial file behind.
        Assert.Equal([there], Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_websocket_carries_its_cookie_and_keeps_texts_in_order()
    {
        string? cookie = null;
        using var server = new LocalServer(async request =>
        {
            cookie = request.Request.Headers["Cookie"];
            WebSocket socket = (await request.AcceptWebSocketAsync(null)).WebSocket;
            byte[] buffer = new byte[100_000];
            for (int i = 0; i < 20; i++)
            {
                ValueWebSocketReceiveResult text = await socket.ReceiveAsync(buffer.AsMemory(), default);
                // Sends back as many bytes as were received, with the same end mark, so a text
                // that arrives in pieces is returned in the same pieces.
                await socket.SendAsync(buffer.AsMemory(0, text.Count), WebSocketMessageType.Text, text.EndOfMessage, default);
            }
            // PolicyViolation has the code 1008, which the client must report together with the
            // reason.
            await socket.CloseAsync(WebSocketCloseStatus.PolicyViolation, "enough", default);
        });
        var heard = new List<string>();
        string? end = null;
        var link = new WebSocketLink($"ws://{server.Address}/") { Cookie = "PLAY_SESSION=abc" };
        // The texts are sent as soon as the link is open. Their umlauts show that they travel as
        // UTF-8 both ways.
        link.Opened += () => Enumerable.Range(0, 20).ToList().ForEach(i => link.Send($"{i} grüße"));
        link.TextReceived += heard.Add;
        link.Closed += (code, reason) => end = $"{code} {reason}";
        // A failure ends the wait as well, and its text then shows up in the comparison with the
        // expected end.
        link.Failed += (error, _) => end = error;
        link.Open();
        LocalServer.WaitUntil(() => end != null);

        Assert.Equal("PLAY_SESSION=abc", cookie);
        Assert.Equal(Enumerable.Range(0, 20).Select(i => $"{i} grüße"), heard);
        Assert.Equal("1008 enough", end);
        Assert.False(link.IsOpen);
    }

    [Fact]
    public void A_connection_that_is_given_up_is_reset_so_that_nothing_arrives_late()
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        WebRequest request = WebRequest.Get($"http://{server.LocalEndpoint}/");
        request.Send();
        // Passes the method itself, so the same check serves both kinds of connection.
        AssertReset(request.Abort);

        var link = new WebSocketLink($"ws://{server.LocalEndpoint}/");
        link.Open();
        AssertReset(link.Close);

        void AssertReset(Action giveUp)
        {
            using Socket connection = server.AcceptSocket();
            // Waits for the first byte, so that the connection is in use when it is given up. No
            // posted work runs in this method, so sending must not depend on the main thread's
            // queue.
            connection.Receive(new byte[1]);
            giveUp();
            // A reset shows as an error on the socket, whereas an ordinary close would make it
            // readable.
            Assert.True(connection.Poll(TimeSpan.FromSeconds(10), SelectMode.SelectError));
        }
    }

    private static WebReply Ask(WebRequest request)
    {
        request.Send();
        LocalServer.WaitUntil(() => request.IsDone);
        // A reply is present once the request is done, also after a failure or timeout.
        return request.Reply!;
    }
}
