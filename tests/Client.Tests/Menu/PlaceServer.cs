using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

public enum Where { MENU, QUEUE, DRAFT, LOBBY, MATCH }

/// <summary>A server that only knows where the player is. It keeps the place when the link is cut.</summary>
internal sealed class PlaceServer
{
    public const long MATCH = 77;

    private static readonly MapType[] MAPS = [MapType.CLASSIC_WORLD, MapType.STALINGRAD];

    private readonly FakeSocket socket = new();
    private readonly JObject initialData = SharedJson.Read<JObject>(Recording.Text("veteran"));
    private Action? answerLater;

    public PlaceServer()
    {
        socket.Asked = request =>
        {
            (string? refusal, string? data) = Handle(request);
            if ((string?)request["type"] == Late)
                answerLater = Answer;
            else if ((string?)request["type"] != Lost)
                Answer();

            void Answer() => socket.ReplyTo(request, refusal is null ? 200 : 400, refusal, data);
        };
        initialData["userInfo"]!["userClan"]!["clanId"] = null;   // the clan would be asked for over HTTP
    }

    public Where Player { get; set; }

    /// <summary>What the game has told last for the player's friends.</summary>
    public JObject Presence => socket.Frames.Last(frame => (string?)frame["type"] == "UPDATE_PRESENCE");

    /// <summary>A kind of request that is handled, but whose answer is lost.</summary>
    public string? Lost { get; set; }

    /// <summary>A kind of request that is handled, but not answered before <see cref="AnswerLate"/>.</summary>
    public string? Late { get; set; }

    private static GameSettings Settings => new()
    {
        gameName = "Front", adminId = 1, gameEventType = GameEventType.TOURNAMENT, slotInfos = [new() { slotState = SlotState.HUMAN, userId = 1 }, OwnSeat],
    };

    private static SlotInfo OwnSeat => new() { slotState = SlotState.HUMAN, userId = InformationController.LocalUserId, teamId = 1 };

    public void Push(Message message) => socket.Push(message);

    public int CountOf(GameMessageType kind) => socket.CountOf(kind);

    /// <summary>The queue finds its players, or the match begins.</summary>
    public void Advance() => Player = Player == Where.QUEUE ? Where.DRAFT : Where.MATCH;

    public void StartLobby() => socket.Push(new UpdateLobbyMessage(Settings, started: true));

    /// <summary>Pushes what the player has to know about his place.</summary>
    public void Tell() => socket.Push(Player switch
    {
        Where.QUEUE => new UpdateQueueMessage([new() { userId = InformationController.LocalUserId }]),
        Where.DRAFT => new StartDraftMessage(MATCH, Settings, [.. MAPS]),
        Where.LOBBY => new UpdateLobbyMessage(Settings, started: false),
        _ => new MatchStartedMessage(MATCH, Settings, "{}"),
    });

    public void CallOff()
    {
        Player = Where.MENU;
        socket.Push(new MatchCanceledMessage(MATCH));
    }

    public void AnswerLate()
    {
        answerLater!();
        Late = null;
    }

    /// <summary>Cuts the link, and lets something happen before there is a new one.</summary>
    public void Cut(TestStage stage, Action meanwhile)
    {
        socket.LinksAtOnce = false;
        WebSocketManager.Instance.Disconnect();
        stage.Step(5);
        meanwhile();
        socket.LinksAtOnce = true;
        socket.Push(new SocketLinkedMessage());
    }

    private (string? Refusal, string? Data) Handle(JObject request)
    {
        switch ((string?)request["type"])
        {
            case "GET_INITIAL_DATA":
                initialData["rejoinMatchId"] = Player == Where.MATCH ? MATCH : 0;
                return Packed(initialData);
            case "JOIN_QUEUE":
                Player = Where.QUEUE;
                break;
            case "LEAVE_QUEUE" or "CHECK_QUEUE" when Player != Where.QUEUE:
                return ("NOT_IN_QUEUE", null);
            case "LEAVE_QUEUE":
                Player = Where.MENU;
                break;
            case "JOIN_MATCH":
                Player = Where.LOBBY;
                return Packed(new { gameSettings = Settings });
            case "JOIN_NO_MANS_LAND" when Player != Where.MATCH:
                Player = Where.MENU;
                break;
            case "GET_MATCH_LIST":
                return Packed(new { matches = Player == Where.LOBBY ? [new { matchId = MATCH, gameSettings = Settings }] : Array.Empty<object>() });
            case "GET_MATCH_STATE":
                return (null, SharedJson.Write(new { state = StateOfMatch }));
            case "GET_RESYNC" when Player == Where.MATCH:
                return Packed(new { gameSettings = Settings, gameJson = "{}", turnTime = 30 });
            case "GET_RESYNC":
                return ("INVALID_DATA", null);
        }

        return default;
    }

    private MatchState StateOfMatch => Player switch
    {
        Where.MATCH => MatchState.RUNNING,
        Where.LOBBY => MatchState.LOBBY,
        Where.DRAFT => MatchState.DRAFT,
        _ => MatchState.CANCELED,
    };

    private static (string?, string?) Packed(object data) => (null, Gzip.Compress(SharedJson.Write(data)));
}
