/*
 * Keeps one client's websocket from its handshake to its end. Serve refuses an unknown session,
 * registers the link with the desk, then runs a writing and a reading loop side by side until
 * either of them ends. Texts passed to Send wait in a queue that only the writing loop empties,
 * while incoming pieces are joined into whole messages and handed to the desk as calls. Whichever
 * loop ends first, the queue is completed and the link is closed at the desk.
 */
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using Microsoft.AspNetCore.Http;

namespace EmberAndOath.Server;

/// <summary>The websocket of one client. What is sent leaves in order, and never makes the sender wait.</summary>
public sealed class Link(long userId, Action hangUp)
{
    /// <summary>
    /// In bytes, 8 MiB. The length is checked between pieces, so a longer message ends the reading
    /// loop and with it the link.
    /// </summary>
    private const int LONGEST_FRAME = 8 << 20;

    /// <summary>
    /// Has no bound, so TryWrite succeeds at once until the writer is completed; after that it
    /// returns false and the text is dropped.
    /// </summary>
    private readonly Channel<string> outbox = Channel.CreateUnbounded<string>();
    private long lastMessageId;

    public long UserId => userId;

    /// <summary>What this client has subscribed to.</summary>
    public HashSet<string> Channels { get; } = [];

    public static async Task Serve(HttpContext context, Desk desk)
    {
        string? session = context.Request.Cookies[Sessions.COOKIE];
        if (desk.FindUserId(session) is not { } userId)
        {
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }

        using WebSocket socket = await context.WebSockets.AcceptWebSocketAsync();
        var link = new Link(userId, socket.Abort);
        desk.Open(link);
        try
        {
            // The inner await yields the loop that ended first, and the outer one rethrows its
            // exception for the catch below.
            await await Task.WhenAny(link.Write(socket), link.Read(socket, desk, session));
        }
        catch (Exception gone) when (gone is WebSocketException or OperationCanceledException or IOException)
        {
            // Games are killed and links are cut; both are an ordinary end.
        }
        finally
        {
            // Lets the writing loop run out instead of waiting for more texts for ever.
            link.outbox.Writer.TryComplete();
            desk.Close(link);
        }
    }

    /// <summary>The frame for a message, from an object whose members are the message's own.</summary>
    public string Frame(string kind, object? members = null)
    {
        JObject frame = members == null ? [] : (JObject)Json.ToToken(members);
        // Set after the members are converted, so a member of the same name is overwritten. The
        // first id is 1.
        frame["messageId"] = Interlocked.Increment(ref lastMessageId);
        frame["type"] = kind;
        return frame.ToString(Formatting.None);
    }

    public void Send(string text) => outbox.Writer.TryWrite(NewerNames.Apply(text));

    public void Cut() => hangUp();

    private async Task Write(WebSocket socket)
    {
        // A websocket allows only one send at a time, so this loop must stay the only sender of
        // texts.
        await foreach (string text in outbox.Reader.ReadAllAsync())
            await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, CancellationToken.None);
    }

    private async Task Read(WebSocket socket, Desk desk, string? session)
    {
        byte[] buffer = new byte[16 << 10];
        using var frame = new MemoryStream();
        while (frame.Length <= LONGEST_FRAME)
        {
            WebSocketReceiveResult piece = await socket.ReceiveAsync(buffer, CancellationToken.None);
            if (piece.MessageType == WebSocketMessageType.Close)
            {
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
                return;
            }

            frame.Write(buffer, 0, piece.Count);
            if (!piece.EndOfMessage)
                continue;
            // Decoded only when complete, as a character of several bytes may be split between two
            // pieces. The buffer can be longer than the message, hence the explicit length.
            JObject? message = Json.ReadObject(Encoding.UTF8.GetString(frame.GetBuffer(), 0, (int)frame.Length));
            frame.SetLength(0);
            Take(new Call(message?["type"]?.ToString() ?? "", message) { Session = session, Link = this }, desk);
        }
    }

    private void Take(Call call, Desk desk)
    {
        // Answered before a fault is looked up, so that keeping the connection alive never uses
        // one up.
        if (call.Name == "PING")
            Send(Frame("PONG"));
        if (call.Name is "PING" or "PONG")
            return;

        Fault? fault = desk.Faults.TakeFor(call.Name);
        // Not awaited, so the reading loop goes on and later messages can overtake the late one.
        if (fault is { Type: FaultType.LATE })
            _ = Task.Delay(fault.Delay).ContinueWith(_ => desk.Answer(call, fault));
        else
            desk.Answer(call, fault);
    }
}
