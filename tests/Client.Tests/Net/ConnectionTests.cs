/*
 * Tests how the connection manager judges the first request, the version check, and what it does
 * after a failure. Each test points the client at a small local server or a bare TCP listener,
 * calls ConnectionRequest and steps the stage until enough results have been reported. An attempt
 * reports CHECKING_VERSION first and its outcome second, so two reports mean that it is over.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using static EmberAndOath.Client.ConnectionResult;

namespace EmberAndOath.Client.Tests;

public sealed class ConnectionTests : ServedTest
{
    private readonly List<ConnectionResult> reports = [];

    private static ConnectionManager Manager => ConnectionManager.Instance;

    /// <summary>
    /// Status and result code must both fit: code 2 asks for an update with 400 but is a plain
    /// error with 403. The code may be a number or a string. Even 204, a success by HTTP, is an
    /// error here.
    /// </summary>
    [Theory]
    [InlineData(204, "", CONNECTION_ERROR)]
    [InlineData(400, "{\"resultCode\": 2}", NEED_UPDATE)]
    [InlineData(404, "{\"resultCode\": \"1\"}", NO_SERVER_FOUND)]
    [InlineData(403, "{\"resultCode\": 2}", CONNECTION_ERROR)]
    [InlineData(404, "<html>Not found</html>", CONNECTION_ERROR)]
    [InlineData(400, "{}", CONNECTION_ERROR)]
    [InlineData(503, "", CONNECTION_ERROR)]
    public void The_version_check_decides_how_it_goes_on(int status, string body, ConnectionResult expected)
    {
        string? asked = null;
        UseServer(Serve(request =>
        {
            asked = request.Request.RawUrl;
            request.Response.StatusCode = status;
            if (body.Length > 0)
                request.Response.OutputStream.Write(Encoding.UTF8.GetBytes(body));
        }));
        Manager.ConnectionRequest(reports.Add);
        WaitUntil(() => reports.Count == 2);

        Assert.Equal("/api/balancer/checkVersion?protocolVersion=72", asked);
        Assert.Equal([CHECKING_VERSION, expected], reports);
    }

    /// <summary>
    /// In order: nobody listens, the connection closes without a byte, the reply isn't HTTP, and
    /// the body breaks off after 15 of 1000 promised bytes.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("NO HTTP AT ALL\r\n\r\n")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 1000\r\n\r\nthat is not all")]
    public void A_server_that_is_closed_or_lies_is_no_connection(string? greeting)
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // Port 0 lets the system choose a free one, so the address is known only after Start and
        // is read before the listener may be stopped.
        UseServer($"http://{listener.LocalEndpoint}");
        if (greeting == null)
            listener.Stop();
        else
            _ = Greet(listener, greeting);
        Manager.ConnectionRequest(reports.Add);
        WaitUntil(() => reports.Count == 2);

        Assert.Equal([CHECKING_VERSION, CONNECTION_ERROR], reports);
    }

    [Fact]
    public void Whoever_hears_of_a_failure_may_ask_again_at_once()
    {
        Manager.ConnectionRequest(Ask);
        WaitUntil(() => reports.Count == 4);

        Assert.Equal([CHECKING_VERSION, CONNECTION_ERROR, CHECKING_VERSION, CONNECTION_ERROR], reports);
        Assert.False(Manager.IsRunning);   // no server has a name here, so it doesn't go on by itself

        void Ask(ConnectionResult result)
        {
            reports.Add(result);
            // Asks again from inside the report, but only once. Without the count each failure
            // would start another attempt.
            if (result == CONNECTION_ERROR && reports.Count == 2)
                Manager.ConnectionRequest(Ask);
        }
    }

    [Fact]
    public void After_a_failure_it_tries_again_every_three_seconds_and_bothers_nobody()
    {
        int attempts = 0;
        UseServer(Serve(request =>
        {
            attempts++;
            request.Response.StatusCode = 503;
        }));
        Manager.ConnectionRequest(reports.Add);
        WaitUntil(() => reports.Count == 2);
        // Just short of the three seconds, so the retry must not have come yet.
        Stage.StepSeconds(2.9);
        Assert.Equal(1, attempts);

        WaitUntil(() => attempts == 2);
        // The second attempt has reached the server, but the caller still has only the two reports
        // of the first.
        Assert.Equal(2, reports.Count);
        Manager.Shutdown();
        // Time enough for three more attempts, had the shutdown not ended them.
        Stage.StepSeconds(10);
        Assert.Equal(2, attempts);
    }

    private static async Task Greet(TcpListener listener, string greeting)
    {
        while (true)
        {
            using TcpClient guest = await listener.AcceptTcpClientAsync();
            // Reads some of the request before it answers. The guest is disposed after the
            // greeting, and this closing is what cuts the short replies off.
            await guest.GetStream().ReadAtLeastAsync(new byte[1000], 1);
            await guest.GetStream().WriteAsync(Encoding.ASCII.GetBytes(greeting));
        }
    }
}
