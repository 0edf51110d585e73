/*
 * Serves HTTP on a free loopback port and hands each request to the function given by the test, in
 * a task of its own. WaitUntil is the test's side of it: it keeps running the work posted to
 * MainThread until a condition holds.
 */
using System.Net;
using System.Net.Sockets;

namespace EmberAndOath.Engine.Tests;

/// <summary>A web server on this machine that answers as a test says.</summary>
internal sealed class LocalServer : IDisposable
{
    private readonly HttpListener listener = new();

    public LocalServer(Func<HttpListenerContext, Task> answer)
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            // Port 0 lets the system choose a free one. It is released again before HttpListener,
            // which needs a definite number, takes it.
            free.Start();
            Address = $"127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}";
        }
        listener.Prefixes.Add($"http://{Address}/");
        listener.Start();
        Task.Run(async () =>
        {
            while (listener.IsListening)
            {
                // Disposing the server makes this wait fail, which ends the loop.
                HttpListenerContext request = await listener.GetContextAsync();
                // Not awaited, so a slow answer does not hold up the next request.
                _ = Task.Run(async () =>
                {
                    await answer(request);
                    // Sends off the response, so an answer function need not close it.
                    request.Response.Close();
                });
            }
        });
    }

    public string Address { get; }

    /// <summary>Runs frames until something has arrived.</summary>
    public static void WaitUntil(Func<bool> arrived)
    {
        for (DateTime end = DateTime.UtcNow.AddSeconds(20); !arrived(); Thread.Sleep(1))
        {
            Assert.True(DateTime.UtcNow < end, "Nothing arrived.");
            MainThread.RunPosted();
        }
    }

    public void Dispose() => listener.Close();
}
