using System.Net;
using EmberAndOath.Engine.Tests;

namespace EmberAndOath.Client.Tests;

/// <summary>A test with all services and a server on this machine that answers as the test says.</summary>
public abstract class ServedTest : IDisposable
{
    private readonly List<LocalServer> servers = [];

    protected ServedTest() => StartScene.BuildServices(Scenes.Active.Root);

    protected TestStage Stage { get; } = new();

    /// <summary>Starts a server and gives its address.</summary>
    protected string Serve(Action<HttpListenerContext> answer)
    {
        var server = new LocalServer(request =>
        {
            answer(request);
            return Task.CompletedTask;
        });
        servers.Add(server);
        return $"http://{server.Address}";
    }

    protected static void UseServer(string address) => ServiceSettings.Current = new ServiceSettings().WithServer(address);

    /// <summary>Lets frames pass while others do their work.</summary>
    protected void WaitUntil(Func<bool> condition, double frameSeconds = Hands.FRAME)
    {
        for (DateTime end = DateTime.UtcNow.AddSeconds(30); !condition(); Thread.Sleep(1))
        {
            Assert.True(DateTime.UtcNow < end, "Nothing happened.");
            Stage.Step(seconds: frameSeconds);
        }
    }

    public void Dispose()
    {
        servers.ForEach(server => server.Dispose());
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }
}
