/*
 * Keeps one websocket running on a background task. Run connects, then SendAll drains a queue of
 * texts while ReceiveAll puts incoming parts together, until one side closes or something throws.
 * Send only fills the queue, and all callbacks pass through Tell, which posts them to the main
 * thread and drops them once Close was called. The socket is disposed when Run ends, so a link can
 * be opened only once.
 */
using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace EmberAndOath.Engine;

/// <summary>A websocket that carries texts.</summary>
public sealed class WebSocketLink(string url) : ITextLink
{
    private readonly ClientWebSocket socket = new();
    private readonly Channel<string> outgoing = Channel.CreateUnbounded<string>(new UnboundedChannelOptions { SingleReader = true });
    private readonly CancellationTokenSource stop = new();
    private bool isClosed;

    public Action? Opened { get; set; }
    public Action<string>? TextReceived { get; set; }
    public Action<int, string>? Closed { get; set; }
    public Action<string, int>? Failed { get; set; }

    /// <summary>Bytes. A longer text breaks the link.</summary>
    public int LargestText { get; init; } = 1 << 20;

    /// <summary>One cookie, "name=value", for the request that opens the link.</summary>
    public string? Cookie { get; init; }

    public bool IsOpen => !isClosed && socket.State == WebSocketState.Open;

    public void Open() => Task.Run(Run);

    public void Send(string text)
    {
        // Texts sent before the link is open or after Close are dropped silently, not kept for
        // later.
        if (IsOpen)
            outgoing.Writer.TryWrite(text);
    }

    public void Close()
    {
        isClosed = true;
        // Ending the queue lets SendAll write what is left and then its close frame; the time
        // limit ends the wait for the other side.
        outgoing.Writer.TryComplete();
        stop.CancelAfter(TimeSpan.FromSeconds(2));   // what was sent before still leaves
    }

    private async Task Run()
    {
        try
        {
            if (Cookie != null)
                socket.Options.SetRequestHeader("Cookie", Cookie);
            // Without this the socket keeps no HTTP status, and the catch below couldn't report a
            // refusal.
            socket.Options.CollectHttpResponseDetails = true;
            using var handler = new HttpMessageInvoker(new SocketsHttpHandler { ConnectCallback = Connection.Open });
            await socket.ConnectAsync(new Uri(url), handler, stop.Token);
            Tell(() => Opened?.Invoke());
            // Not awaited yet, because sending and receiving must run side by side.
            Task sending = SendAll();
            await ReceiveAll();
            // The other side has closed. Ending the queue makes SendAll finish, which answers with
            // our close frame.
            outgoing.Writer.TryComplete();
            await sending;
            int code = (int)(socket.CloseStatus ?? WebSocketCloseStatus.Empty);
            string reason = socket.CloseStatusDescription ?? "";
            Tell(() => Closed?.Invoke(code, reason));
        }
        catch (Exception error)
        {
            outgoing.Writer.TryComplete();
            // Status 101 means that the link did open and broke later, so it is told as 0; a
            // handshake refused with 403 is told as 403.
            int refusal = socket.HttpStatusCode == HttpStatusCode.SwitchingProtocols ? 0 : (int)socket.HttpStatusCode;
            Tell(() => Failed?.Invoke(error.Message, refusal));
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
        // Sends the close frame without waiting for the answer, since ReceiveAll is the one that
        // reads it.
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
            if (text.Length > LargestText)
                throw new InvalidDataException("The other side sent too long a text.");
            // A character's bytes may be split between two parts, so nothing is decoded before the
            // last one.
            if (!part.EndOfMessage)
                continue;
            string whole = Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
            text.SetLength(0);
            // Binary messages count towards the limit too, but are then dropped.
            if (part.MessageType == WebSocketMessageType.Text)
                Tell(() => TextReceived?.Invoke(whole));
        }
    }

    private void Tell(Action news) => MainThread.Post(() =>
    {
        // Checked when the news is delivered, so news posted just before Close is dropped as well.
        if (!isClosed)
            news();
    });
}
