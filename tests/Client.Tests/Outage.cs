namespace EmberAndOath.Client.Tests;

/// <summary>Cuts the link, and lets no new one reach the server until it is disposed.</summary>
public sealed class Outage : IDisposable
{
    private readonly Func<string, string?, ITextLink> createSocket = WebSocketManager.Instance.CreateSocket;

    public Outage(ServerControl server)
    {
        WebSocketManager.Instance.CreateSocket = (_, cookie) => createSocket("ws://127.0.0.1:1", cookie);
        server.CutLink();
    }

    public void Dispose() => WebSocketManager.Instance.CreateSocket = createSocket;
}
