/*
 * Stands in for the websocket, so that a test plays the server in memory. Creating one hooks it
 * into WebSocketManager, which then opens it, writes its requests into Frames and gets messages
 * through Push. A test answers with Reply or from the Asked callback.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

/// <summary>A websocket whose server is the test. The game gets this same object for every new connection.</summary>
public sealed class FakeSocket : ITextLink
{
    public FakeSocket() => WebSocketManager.Instance.CreateSocket = (_, cookie) =>
    {
        Cookie = cookie;
        return this;
    };

    public Action? Opened { get; set; }
    public Action<string>? TextReceived { get; set; }
    public Action<int, string>? Closed { get; set; }
    public Action<string, int>? Failed { get; set; }

    public bool IsOpen { get; private set; }
    public string? Cookie { get; private set; }
    public int TimesOpened { get; private set; }
    /// <summary>
    /// If false, the link opens but stays silent until the test pushes the SocketLinkedMessage
    /// itself.
    /// </summary>
    public bool LinksAtOnce { get; set; } = true;
    public bool AnswersPings { get; set; } = true;

    /// <summary>Called with each request, to answer it.</summary>
    public Action<JObject>? Asked { get; set; }

    /// <summary>Everything that the game wrote.</summary>
    public List<JObject> Frames { get; } = [];

    /// <summary>
    /// Skips pings and pongs, which may come in between at any time. Throws if the game has asked
    /// nothing yet.
    /// </summary>
    public JObject LastRequest => Frames.Last(frame => (string?)frame["type"] is not ("PING" or "PONG"));

    /// <summary>A session that is up, without the connection sequence.</summary>
    public static FakeSocket Linked(Hands stage)
    {
        // Must be created before Connect, which otherwise wouldn't get this socket.
        var socket = new FakeSocket();
        WebSocketManager.Instance.Connect("ws://game.example", null);
        stage.Step();
        return socket;
    }

    public int CountOf(GameMessageType kind) => Frames.Count(frame => (string?)frame["type"] == $"{kind}");

    /// <summary>
    /// Runs the game's handler at once, within this call, so TextReceived has to be set already.
    /// </summary>
    public void Push(Message message) => TextReceived!(SharedJson.Write(message));

    public void Reply(int code = 200, string? message = null, string? data = null) => ReplyTo(LastRequest, code, message, data);

    /// <summary>
    /// Takes over the request's messageId, which ties the answer to it. Older requests can thus be
    /// answered after newer ones.
    /// </summary>
    public void ReplyTo(JObject request, int code = 200, string? message = null, string? data = null) =>
        Push(new ServerResponseMessage((long)request["messageId"]!, code, message, data));

    void ITextLink.Open()
    {
        IsOpen = true;
        TimesOpened++;
        if (LinksAtOnce)
            Push(new SocketLinkedMessage());
    }

    void ITextLink.Send(string text)
    {
        Frames.Add(JObject.Parse(text));
        // The pong is posted rather than pushed, so it doesn't arrive while the game is still
        // inside Send. A ping reaches Asked only if AnswersPings is off.
        if (AnswersPings && (string?)Frames[^1]["type"] == "PING")
            MainThread.Post(() => Push(new PongMessage()));
        else
            Asked?.Invoke(Frames[^1]);
    }

    /// <summary>
    /// Doesn't call Closed. A test that wants the game to hear of an end has to call it itself.
    /// </summary>
    void ITextLink.Close() => IsOpen = false;
}
