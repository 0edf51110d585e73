using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace EmberAndOath.Engine;

/// <summary>
/// A websocket that carries texts. Everything it tells arrives on the main thread, in order, and nothing arrives after
/// <see cref="Close"/>.
/// </summary>
public sealed class WebSocketLink(string url)
{
    private const int LARGEST_TEXT = 64 << 20;

    private readonly ClientWebSocket socket = new();
    private readonly Channel<string> outgoing = Channel.CreateUnbounded<string>(new UnboundedChannelOptions { SingleReader = true });
    private readonly CancellationTokenSource stop = new();
    private bool isClosed;

    public Action? Opened { get; set; }
    public Action<string>? TextReceived { get; set; }

    /// <summary>The other side ended the link; gives its code and reason.</summary>
    public Action<int, string>? Closed { get; set; }

    /// <summary>The link couldn't be made or broke; gives the cause for the log.</summary>
    public Action<string>? Failed { get; set; }

    /// <summary>One cookie, "name=value", for the request that opens the link.</summary>
    public string? Cookie { get; init; }

    public bool IsOpen => !isClosed && socket.State == WebSocketState.Open;

    public void Open() => Task.Run(Run);

    /// <summary>Sends in the order of the calls. Does nothing while the link isn't open.</summary>
    public void Send(string text)
    {
        if (IsOpen)
            outgoing.Writer.TryWrite(text);
    }

    public void Close()
    {
        isClosed = true;
        outgoing.Writer.TryComplete();
        stop.CancelAfter(TimeSpan.FromSeconds(2));   // what was sent before still leaves
    }

    private async Task Run()
    {
        try
        {
            if (Cookie != null)
                socket.Options.SetRequestHeader("Cookie", Cookie);
            await socket.ConnectAsync(new Uri(url), stop.Token);
            Tell(() => Opened?.Invoke());
            Task sending = SendAll();
            await ReceiveAll();
            outgoing.Writer.TryComplete();
            await sending;
            int code = (int)(socket.CloseStatus ?? WebSocketCloseStatus.Empty);
            string reason = socket.CloseStatusDescription ?? "";
            Tell(() => Closed?.Invoke(code, reason));
        }
        catch (Exception error)
        {
            outgoing.Writer.TryComplete();
            Tell(() => Failed?.Invoke(error.Message));
        }
        finally
        {
            socket.Dispose();
        }
    }

    private async Task SendAll()
    {
        await foreach (string text in outgoing.Reader.ReadAllAsync(stop.Token))
            await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, stop.Token);
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop.Token);
    }

    private async Task ReceiveAll()
    {
        byte[] buffer = new byte[16384];
        using var text = new MemoryStream();
        while (true)
        {
            ValueWebSocketReceiveResult part = await socket.ReceiveAsync(buffer.AsMemory(), stop.Token);
            if (part.MessageType == WebSocketMessageType.Close)
                return;
            text.Write(buffer, 0, part.Count);
            if (text.Length > LARGEST_TEXT)
                throw new InvalidDataException("The other side sent too long a text.");
            if (!part.EndOfMessage)
                continue;
            string whole = Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
            text.SetLength(0);
            if (part.MessageType == WebSocketMessageType.Text)
                Tell(() => TextReceived?.Invoke(whole));
        }
    }

    private void Tell(Action news) => MainThread.Post(() =>
    {
        if (!isClosed)
            news();
    });
}
