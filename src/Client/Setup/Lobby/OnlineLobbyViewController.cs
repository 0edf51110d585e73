namespace EmberAndOath.Client;

/// <summary>The seats of a match among friends. They are the server's: this asks for changes, and shows what comes back.</summary>
public sealed class OnlineLobbyViewController() : UIViewController<OnlineLobbyView>(LobbyLayout.Build), ITitleProvider, IMessageConsumer
{
    /// <summary>The match whose lobby was opened, until the player has left it or has been sent into it.</summary>
    private long? seatedIn;

    /// <summary>The server is gathering the players, and would refuse to start once more.</summary>
    private bool isStarting;

    /// <summary>Whoever opens the lobby sets it before, together with the settings.</summary>
    public long MatchId { get; set; }

    public GameSettings GameSettings { get; set; } = null!;

    private static long UserId => InformationController.LocalUserId;

    /// <summary>The lobby of a match that the player has created or joined, ready to be opened.</summary>
    public static OnlineLobbyViewController For(long matchId, GameSettings settings)
    {
        OnlineLobbyViewController lobby = Screens.Get<OnlineLobbyViewController>();
        lobby.MatchId = matchId;
        lobby.GameSettings = settings;
        return lobby;
    }

    /// <summary>To be called before asking for a seat: a lobby's pushes don't say which lobby they are about.</summary>
    public static void DiscardWaitingPushes() => WebSocketManager.ProcessMessages(new StalePushes());

    public override void Open()
    {
        base.Open();
        seatedIn = MatchId;
        isStarting = false;
        SetChatChannel(MatchId);
        view.UpdateGameSettings(GameSettings, UserId);
        PresenceManager.Instance.UpdatePresence(PresenceState.MATCH_LOBBY);
    }

    // Who has followed an invitation out of this lobby has the next seat already, and must not give that up.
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

    /// <summary>After a lost answer the server may keep a seat of which the player was told that it wasn't to be had.</summary>
    public static void GiveUpSeatIfLost(PlayerLobbyModuleResult result)
    {
        if (result == PlayerLobbyModuleResult.CONNECTION_FAILED)
            PlayerLobbyModule.JoinNoMansLand();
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
            if (!isStarting)   // a push tells of the start even where the answer was lost
                TellIfRefused(result, LocKey.START_MATCH_ERROR);
        }));
    }

    public void SetOpen(int slotIndex) => ChangeSeat(slotIndex, SlotState.OPEN);

    public void SetCpu(int slotIndex) => ChangeSeat(slotIndex, SlotState.CPU);

    public void SetClosed(int slotIndex) => ChangeSeat(slotIndex, SlotState.CLOSED);

    public void SetReserved(int slotIndex, long userId) => ChangeSeat(slotIndex, SlotState.RESERVED, userId);

    public void Invite(int slotIndex)
    {
        FriendPickerViewController picker = Screens.Get<FriendPickerViewController>();
        picker.Count = 1;
        picker.OnSelectFriends.SetListener(friends =>
        {
            if (friends is [var friend, ..])
                SetReserved(slotIndex, friend);
        });
        Present(picker);
    }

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

    private static bool IsLobbyPush(GameMessageType type) => type is GameMessageType.MATCH_STARTED or GameMessageType.UPDATE_LOBBY;

    private static void SetChatChannel(long matchId)
    {
        if (ChatInbox.Instance is { } inbox)
            inbox.LobbyMatchId = matchId;
    }

    private void ChangeSeat(int slotIndex, SlotState state, long reservedFor = 0) =>
        PlayerLobbyModule.ChangeSlotState(slotIndex, state, reservedFor, result =>
        {
            // Where only the answer was lost, the seats have come with a push.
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
        view.UpdateGameSettings(GameSettings = update.gameSettings, UserId);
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
