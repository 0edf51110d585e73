using System.Collections;

namespace EmberAndOath.Client;

public enum WebSocketConnectState { DISCONNECTED = 0, CONNECTING = 1, CONNECTED = 2 }

/// <summary>
/// The websocket connection to the game server. Numbers the messages, assigns each reply to its request, and keeps pushes until a
/// consumer handles them. A lost connection is noticed by unanswered pings; <see cref="ConnectionManager"/> decides when to connect.
/// </summary>
public sealed class WebSocketManager : Singleton<WebSocketManager>
{
    // Seconds
    public const float CONNECT_TIMEOUT = 5;
    public const float MESSAGE_TIMEOUT_TIME = 5;
    public const float SEND_PING_INTERVAL = 3;
    private const float DEBUG_DELAY_TIME = 1;

    public const int MAX_UNANSWERED_PINGS = 3;

    /// <summary>Bytes. The largest frames hold a whole match with its map, a few hundred kilobytes.</summary>
    private const int LARGEST_FRAME = 4 << 20;

    /// <summary>To see how screens behave without a connection, or with a slow one.</summary>
    public bool debugPreventConnection, debugDelayTime;

    private readonly List<(Message Message, int Length)> messageQueue = [];
    private readonly WaitingRequests messagesAwaitingResponse = new();
    private readonly PushList receivedMessages = new();
    private ITextLink? socket;
    private Action<WebSocketConnectState>? callback;
    private long currentMessageId = 1;
    private float connectTime, lastSendPingTime;
    private int unansweredPings;
    private bool isSocketGone, isLinkMissed;

    public WebSocketConnectState ConnectState { get; private set; }

    /// <summary>True when the last attempt failed because the server doesn't accept the session.</summary>
    public bool WasSessionRefused { get; private set; }

    /// <summary>False as soon as the socket is closed. <see cref="ConnectState"/> follows once enough pings are unanswered.</summary>
    public bool IsLinkOpen => ConnectState == WebSocketConnectState.CONNECTED && socket is { IsOpen: true };

    /// <summary>True while connecting, and while a reply or a pong is missing. Tests stop their clocks in the meantime.</summary>
    public bool IsAwaitingAnswer => socket != null && !isSocketGone
        && (ConnectState == WebSocketConnectState.CONNECTING || unansweredPings > 0 || messagesAwaitingResponse.Count > 0);

    /// <summary>Makes the socket for an address and a cookie. Tests replace it.</summary>
    public Func<string, string?, ITextLink> CreateSocket { get; set; } =
        (url, cookie) => new WebSocketLink(url) { Cookie = cookie, LargestText = LARGEST_FRAME };

    /// <summary>Hands over the pushes that the consumer accepts, oldest first. The others are kept for other consumers.</summary>
    public static void ProcessMessages(IMessageConsumer consumer)
    {
        if (HasInstance)
            Instance.receivedMessages.HandTo(consumer);
    }

    /// <param name="callback">Called once, with CONNECTED, or with DISCONNECTED when the server refused or didn't answer in time.</param>
    public void Connect(string url, Action<WebSocketConnectState>? callback)
    {
        Disconnect();
        Log.Info($"Connecting socket to: {url}");
        socket = CreateSocket(url, SessionCookie.NameAndValue);
        socket.Opened = () => Log.Info("WS Connected");
        socket.Closed = OnClosed;
        socket.Failed = OnFailed;
        socket.TextReceived = OnText;
        ConnectState = WebSocketConnectState.CONNECTING;
        WasSessionRefused = false;
        isSocketGone = isLinkMissed = false;
        connectTime = GameTime.RealNow;
        this.callback = callback;
        if (!debugPreventConnection)
            socket.Open();
    }

    /// <summary>Answers waiting requests with code 408. Keeps the pushes that no consumer has handled yet.</summary>
    public void Disconnect()
    {
        socket?.Close();
        socket = null;
        ConnectState = WebSocketConnectState.DISCONNECTED;
        messageQueue.Clear();
        messagesAwaitingResponse.GiveUp();
    }

    /// <summary>Keeps a push for another consumer, from one that can't finish with it.</summary>
    public void Keep(Message push) => receivedMessages.Add(push, frameLength: 0);

    /// <summary>Drops the waiting pushes, so that those for one account don't reach the next one.</summary>
    public void ForgetPushes() => receivedMessages.Clear();

    public void SendMessage(Message message)
    {
        var request = message as ClientMessage;
        if (socket is not { IsOpen: true })
        {
            Log.Info("Can't send message because socket is not connected");
            isLinkMissed = ConnectState == WebSocketConnectState.CONNECTED;
            request?.Callback?.Invoke(ServerResponseMessage.CreateTimeoutMessage(message.messageId));
            return;
        }

        if (request != null)
            messagesAwaitingResponse.Add(request);
        NumberAndWrite(message);
    }

    protected override void Awake()
    {
        base.Awake();
        GameLoop.Quitting += Quit;
    }

    protected override void Update()
    {
        if (ConnectState == WebSocketConnectState.CONNECTING)
            AwaitLink();
        if (ConnectState == WebSocketConnectState.CONNECTED)
            SortMessages();
        if (ConnectState == WebSocketConnectState.CONNECTED)
            CheckTimeouts();
    }

    protected override void OnDestroy()
    {
        GameLoop.Quitting -= Quit;
        Quit();
        base.OnDestroy();
    }

    private void Quit()
    {
        messagesAwaitingResponse.Forget();   // without calling back: the screens are being destroyed
        Disconnect();
    }

    private void OnText(string text)
    {
        if (Message.ParseMessage(text) is { } message)
            messageQueue.Add((message, text.Length));
        else
            Log.Error("Couldn't parse message received by WS.");
    }

    private void OnClosed(int code, string reason)
    {
        isSocketGone = true;
        Log.Info($"WS Closed. Code: {code} Reason: {reason}");
    }

    private void OnFailed(string error, int status)
    {
        isSocketGone = true;
        Log.Error($"WS Error. Msg: {error}");
        WasSessionRefused = status is 401 or 403;
    }

    private void AwaitLink()
    {
        // Drops what arrived before the SocketLinkedMessage. What follows it in the queue is kept.
        int link = messageQueue.FindIndex(entry => entry.Message is SocketLinkedMessage);
        messageQueue.RemoveRange(0, link < 0 ? messageQueue.Count : link + 1);
        if (link >= 0)
        {
            Log.Info("WS Linked");
            ConnectState = WebSocketConnectState.CONNECTED;
            unansweredPings = 0;
            TellState();
        }
        else if (WasSessionRefused || GameTime.RealNow - connectTime > CONNECT_TIMEOUT)
        {
            Disconnect();
            TellState();
        }
    }

    private void TellState()
    {
        Action<WebSocketConnectState>? caller = callback;
        callback = null;
        caller?.Invoke(ConnectState);
    }

    private void SortMessages()
    {
        // Not a foreach, because a callback that disconnects empties the queue.
        for (int i = 0; i < messageQueue.Count; i++)
        {
            switch (messageQueue[i].Message)
            {
                case PingMessage: NumberAndWrite(new PongMessage()); break;
                case PongMessage: unansweredPings = 0; break;
                case ServerResponseMessage reply: messagesAwaitingResponse.Match(reply); break;
                case HeartbeatMessage or SocketLinkedMessage: break;
                case var push: receivedMessages.Add(push, messageQueue[i].Length); break;
            }
        }
        messageQueue.Clear();
    }

    private void CheckTimeouts()
    {
        // Usually the pings find out, but nobody who wants something should have to wait for them.
        if (isLinkMissed)
        {
            Disconnect();
            return;
        }

        messagesAwaitingResponse.TimeOut(GameTime.RealNow - MESSAGE_TIMEOUT_TIME);
        if (GameTime.RealNow - lastSendPingTime <= SEND_PING_INTERVAL)
            return;

        lastSendPingTime = GameTime.RealNow;
        NumberAndWrite(new PingMessage());
        unansweredPings++;
        if (unansweredPings > MAX_UNANSWERED_PINGS)
        {
            Log.Info("Connection timeout");
            Disconnect();
        }
    }

    private void NumberAndWrite(Message message)
    {
        message.messageId = currentMessageId++;
        if (debugDelayTime)
            StartRoutine(WriteLater(message));
        else
            Write(message);
    }

    private IEnumerator WriteLater(Message message)
    {
        yield return Wait.Seconds(DEBUG_DELAY_TIME);
        Write(message);
    }

    private void Write(Message message)
    {
        try
        {
            socket?.Send(SharedJson.Write(message));
        }
        catch (Exception error)
        {
            Log.Error($"Error sending to socket: {error.Message}");
        }
    }
}
