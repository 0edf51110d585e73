namespace EmberAndOath.Client;

/// <summary>The lobby of a match among friends. It asks the server to change the seats, and shows the seats that the server sends.</summary>
public sealed class OnlineLobbyViewController() : UIViewController<OnlineLobbyView>(LobbyLayout.Build), ITitleProvider, IMessageConsumer
{
    /// <summary>The match whose lobby is open. Null when the player has left the lobby, or the match has started.</summary>
    private long? seatedIn;

    /// <summary>Whether the server is starting the match already. It would refuse a second request.</summary>
    private bool isStarting;

    /// <summary>Set it together with <see cref="GameSettings"/> before the lobby opens.</summary>
    public long MatchId { get; set; }

    public GameSettings GameSettings { get; set; } = null!;

    private static long UserId => InformationController.LocalUserId;

    /// <summary>Asks for a seat in another player's match.</summary>
    /// <param name="open">Opens the lobby.</param>
    public static void Join(long matchId, UIViewController screen, Action<ServerCall, OnlineLobbyViewController> open) =>
        AskForSeat(screen, call => PlayerLobbyModule.JoinMatch(matchId, DeckUtils.GetBattleDeckCards(), (result, settings) =>
        {
            GiveUpSeatIfLost(result);
            if (call.Succeeded(result == PlayerLobbyModuleResult.SUCCESS, LocKey.JOIN_MATCH_ERROR))
                open(call, For(matchId, settings!));
        }));

    /// <summary>Creates a match, in which the player gets the first seat.</summary>
    /// <inheritdoc cref="Join"/>
    public static void Create(GameSettings wanted, UIViewController screen, Action<ServerCall, OnlineLobbyViewController> open) =>
        AskForSeat(screen, call => PlayerLobbyModule.CreateMatch(wanted, DeckUtils.GetBattleDeckCards(), (result, matchId, settings) =>
        {
            GiveUpSeatIfLost(result);
            if (call.Succeeded(result))
                open(call, For(matchId, settings!));
        }));

    public override void Open()
    {
        base.Open();
        seatedIn = MatchId;
        isStarting = false;
        SetChatChannel(MatchId);
        view.UpdateGameSettings(GameSettings, UserId);
        PresenceManager.Instance.UpdatePresence(PresenceState.MATCH_LOBBY);
    }

    // Gives up the player's seat, unless he has followed an invitation to another lobby: then he would lose his seat there.
    public override void Close(Action? OnFinish)
    {
        if (seatedIn == MatchId)
        {
            PlayerLobbyModule.JoinNoMansLand();
            PresenceManager.Instance.UpdatePresence(PresenceState.MENU);
        }
        seatedIn = null;
        SetChatChannel(0);
        base.Close(OnFinish);
    }

    public string GetTitle() => PlayerText.Quote(GameSettings.gameName);

    public void StartMatch()
    {
        if (isStarting || !GameSettings.HasOpponents())
            return;

        CallServer(call => PlayerLobbyModule.StartMatch(result =>
        {
            call.End();
            isStarting |= result == PlayerLobbyModuleResult.SUCCESS;
            if (!isStarting)   // set by a message of the server if only the answer was lost
                TellIfRefused(result, LocKey.START_MATCH_ERROR);
        }));
    }

    public void SetOpen(int slotIndex) => ChangeSeat(slotIndex, SlotState.OPEN);

    public void SetCpu(int slotIndex) => ChangeSeat(slotIndex, SlotState.CPU);

    public void SetClosed(int slotIndex) => ChangeSeat(slotIndex, SlotState.CLOSED);

    public void SetReserved(int slotIndex, long userId) => ChangeSeat(slotIndex, SlotState.RESERVED, userId);

    public void Invite(int slotIndex) =>
        Screens.Get<FriendPickerViewController>().Show(count: 1, this, friends => SetReserved(slotIndex, friends[0]));

    public bool CanHandleMessage(GameMessageType type) => IsLobbyPush(type);

    public void HandleMessage(Message message)
    {
        if (InformationController.SignedInUser is null)
            return;

        if (message is UpdateLobbyMessage update)
            OnUpdateLobby(update);
        else if (message is MatchStartedMessage start && start.matchId == MatchId)
            OnMatchStarted(start);
    }

    protected override void Connect() => view.BindController(StartMatch, SetOpen, SetCpu, SetClosed, Invite);

    protected override void Update()
    {
        if (seatedIn == MatchId && IsOpen())
            WebSocketManager.ProcessMessages(this);
    }

    // First discards messages about the last lobby, because they don't say to which lobby they belong.
    private static void AskForSeat(UIViewController screen, Action<ServerCall> request) => ServerCall.Start(screen, call =>
    {
        WebSocketManager.ProcessMessages(new StalePushes());
        request(call);
    });

    // If the answer was lost, the server may have given the player a seat, while he is told that it has failed.
    private static void GiveUpSeatIfLost(PlayerLobbyModuleResult result)
    {
        if (result == PlayerLobbyModuleResult.CONNECTION_FAILED)
            PlayerLobbyModule.JoinNoMansLand();
    }

    internal static OnlineLobbyViewController For(long matchId, GameSettings settings)
    {
        OnlineLobbyViewController lobby = Screens.Get<OnlineLobbyViewController>();
        lobby.MatchId = matchId;
        lobby.GameSettings = settings;
        return lobby;
    }

    private static bool IsLobbyPush(GameMessageType type) => type is GameMessageType.MATCH_STARTED or GameMessageType.UPDATE_LOBBY;

    private static void SetChatChannel(long matchId)
    {
        if (ChatInbox.Instance is { } inbox)
            inbox.LobbyMatchId = matchId;
    }

    private void ChangeSeat(int slotIndex, SlotState state, long reservedFor = 0) =>
        PlayerLobbyModule.ChangeSlotState(slotIndex, state, reservedFor, result =>
        {
            // If only the answer was lost, the server has sent the changed seats all the same.
            bool isDone = result == PlayerLobbyModuleResult.CONNECTION_FAILED
                && GameSettings.slotInfos.ElementAtOrDefault(slotIndex)?.slotState == state;
            if (!isDone)
                TellIfRefused(result, LocKey.CHANGE_SLOT_STATE_ERROR);
        });

    private void TellIfRefused(PlayerLobbyModuleResult result, LocKey error)
    {
        if (result != PlayerLobbyModuleResult.SUCCESS && !IsDestroyed && seatedIn != null)
            AlertViewController.Instance.Tell(error);
    }

    private void OnUpdateLobby(UpdateLobbyMessage update)
    {
        if (update.gameSettings.GetUserSlot(UserId) is null)
        {
            AlertViewController.Instance.Tell(LocKey.SLOT_CLOSED, Leave);
            return;
        }

        if (GameSettings.adminId == UserId != (update.gameSettings.adminId == UserId))
            AlertViewController.Instance.Tell(LocKey.GAME_LOBBY_PREVIOUS_ADMIN_LEFT);
        GameSettings = update.gameSettings;
        view.UpdateGameSettings(GameSettings, UserId);
        isStarting = update.started;
        if (isStarting)
            PlayerLobbyModule.ReadyForMatch();
    }

    private void OnMatchStarted(MatchStartedMessage start)
    {
        seatedIn = null;
        MatchLoader.LoadOnlineMatch(start.matchId, start.gameSettings, start.gameJson, null, turnTime: -1, queueStartTime: 0, queueMap: null);
    }

    private void Leave()
    {
        if (!IsDestroyed && seatedIn != null)
            Screens.Get<PlayViewController>().HandleNavigationBack();
    }

    private sealed class StalePushes : IMessageConsumer
    {
        public bool CanHandleMessage(GameMessageType type) => IsLobbyPush(type);

        public void HandleMessage(Message message) { }
    }
}
