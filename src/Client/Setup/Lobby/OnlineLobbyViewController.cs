namespace EmberAndOath.Client;

/// <summary>The lobby of a match among friends. It asks the server to change the seats, and shows the seats that the server sends.</summary>
public sealed class OnlineLobbyViewController() : UIViewController<OnlineLobbyView>(LobbyLayout.Build), ITitleProvider, IWaitingPlace
{
    /// <summary>Whether the server is starting the match already. It would refuse a second request.</summary>
    private bool isStarting;

    /// <summary>Set it together with <see cref="GameSettings"/> before the lobby opens.</summary>
    public long MatchId { get; set; }

    public GameSettings GameSettings { get; set; } = null!;

    public PresenceState Presence => PresenceState.MATCH_LOBBY;

    private static Whereabouts Whereabouts => Screens.Get<Whereabouts>();

    private static long UserId => InformationController.LocalUserId;

    /// <summary>Asks for a seat in another player's match.</summary>
    /// <param name="open">Opens the lobby.</param>
    public static void Join(long matchId, UIViewController screen, Action<OnlineLobbyViewController> open) =>
        AskForSeat(screen, call => PlayerLobbyModule.JoinMatch(matchId, DeckUtils.GetBattleDeckCards(), (result, settings) =>
        {
            if (call.Succeeded(result == PlayerLobbyModuleResult.SUCCESS, LocKey.JOIN_MATCH_ERROR) && call.IsWanted)
                open(For(matchId, settings!));
            else
                GiveUpUnusedSeat(result);
        }));

    /// <summary>Creates a match, in which the player gets the first seat.</summary>
    /// <inheritdoc cref="Join"/>
    public static void Create(GameSettings wanted, UIViewController screen, Action<long, GameSettings> open) =>
        AskForSeat(screen, call => PlayerLobbyModule.CreateMatch(wanted, DeckUtils.GetBattleDeckCards(), (result, matchId, settings) =>
        {
            if (call.Succeeded(result) && call.IsWanted)
                open(matchId, settings!);
            else
                GiveUpUnusedSeat(result);
        }));

    /// <summary>The lobby in which the server has given the player a seat. It must be opened next.</summary>
    public static OnlineLobbyViewController For(long matchId, GameSettings settings)
    {
        OnlineLobbyViewController lobby = Screens.Get<OnlineLobbyViewController>();
        lobby.MatchId = matchId;
        lobby.GameSettings = settings;
        Whereabouts.Enter(lobby);
        return lobby;
    }

    public override void Open()
    {
        base.Open();
        isStarting = false;
        WhileOpen.AtEnd(StopAllRoutines);
        SetChatChannel(MatchId);
        ChatViewController.Instance?.OpenNextAt(new ChatSource { type = ChatMessageSourceType.MATCH, matchId = MatchId });
        view.UpdateGameSettings(GameSettings, UserId);
    }

    public override void Close(Action? OnFinish)
    {
        GiveUpSeat();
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
            if (isStarting)
                return;   // the server's message has come already; only the answer may have been lost

            TellIfRefused(result, LocKey.START_MATCH_ERROR);
            if (result == PlayerLobbyModuleResult.SUCCESS)
                AwaitStart();
        }));
    }

    public void SetOpen(int slotIndex) => ChangeSeat(slotIndex, SlotState.OPEN);

    public void SetCpu(int slotIndex) => ChangeSeat(slotIndex, SlotState.CPU);

    public void SetClosed(int slotIndex) => ChangeSeat(slotIndex, SlotState.CLOSED);

    public void SetReserved(int slotIndex, long userId) => ChangeSeat(slotIndex, SlotState.RESERVED, userId);

    public void Invite(int slotIndex) => Screens.Get<FriendPickerViewController>().Show(count: 1, this, friends =>
    {
        if (HasNoSeat(friends[0]))   // he may have come while the player was choosing
            SetReserved(slotIndex, friends[0]);
    }, HasNoSeat);

    public void Check() => Whereabouts.AskForState(this, MatchId, (_, state) =>
    {
        switch (state)
        {
            case MatchState.STARTING:
                OnUpdateLobby(GameSettings, started: true);
                break;
            case MatchState.RUNNING:
                Whereabouts.Leave(this);
                Whereabouts.Rejoin(MatchId, Leave);
                break;
            case MatchState.FINISHED:
                Whereabouts.TellWhyItEnds(LocKey.MATCH_ALREADY_FINISHED, Leave);
                break;
            case MatchState.CANCELED:
                OnSeatLost();
                break;
            default:
                isStarting = false;
                CheckSeats();   // also if the server doesn't tell the state of a lobby
                break;
        }
    });

    public void LeaveFor(Action deed)
    {
        Alert question = AlertViewController.Instance.Ask(LocKey.GIVE_UP_SEAT, () =>
        {
            GiveUpSeat();   // now, since after the deed's own request it would take the player out of the new place
            Screens.Get<PlayViewController>().Close(deed);
        });
        WhileOpen.AtEnd(() => AlertViewController.Instance?.Close(question));   // the seat may be lost before the answer
    }

    public bool CanHandleMessage(GameMessageType type) => type is GameMessageType.MATCH_STARTED or GameMessageType.UPDATE_LOBBY;

    public void HandleMessage(Message message)
    {
        if (InformationController.SignedInUser is null)
            return;

        if (message is UpdateLobbyMessage update)
            OnUpdateLobby(update.gameSettings, update.started);
        else if (message is MatchStartedMessage start && start.matchId == MatchId)
            Whereabouts.BeginMatch(start, queueStartTime: 0);
    }

    protected override void Connect() => view.BindController(StartMatch, SetOpen, SetCpu, SetClosed, Invite);

    private static void AskForSeat(UIViewController screen, Action<ServerCall> request) =>
        Whereabouts.GoElsewhere(() => ServerCall.Start(screen, request));

    // If only the answer was lost, the server may have given the player a seat, while he is told that it has failed.
    private static void GiveUpUnusedSeat(PlayerLobbyModuleResult result)
    {
        if (result is PlayerLobbyModuleResult.SUCCESS or PlayerLobbyModuleResult.CONNECTION_FAILED)
            PlayerLobbyModule.JoinNoMansLand();
    }

    private static void SetChatChannel(long matchId)
    {
        if (ChatInbox.Instance is { } inbox)
            inbox.LobbyMatchId = matchId;
        ChatViewController.Instance?.UpdateChannels();
    }

    // Does nothing if the player has no seat here any more, or if the match has begun.
    private void GiveUpSeat()
    {
        if (Whereabouts.Leave(this))
            PlayerLobbyModule.JoinNoMansLand();
    }

    private bool HasNoSeat(long userId) => GameSettings.GetUserSlot(userId) is null;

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
        if (result != PlayerLobbyModuleResult.SUCCESS && !IsDestroyed && ReferenceEquals(Whereabouts.Place, this))
            AlertViewController.Instance.Tell(error);
    }

    private void OnUpdateLobby(GameSettings settings, bool started)
    {
        if (settings.GetUserSlot(UserId) is null)
        {
            OnSeatLost();
            return;
        }

        if (GameSettings.adminId == UserId != (settings.adminId == UserId))
            AlertViewController.Instance.Tell(LocKey.GAME_LOBBY_PREVIOUS_ADMIN_LEFT);
        GameSettings = settings;
        view.UpdateGameSettings(GameSettings, UserId);
        isStarting = false;
        StopAllRoutines();
        if (!started)
            return;

        PlayerLobbyModule.ReadyForMatch();
        AwaitStart();
    }

    private void AwaitStart()
    {
        isStarting = true;
        StartRoutine(Routines.After(Whereabouts.PATIENCE, Check));
    }

    // The list only has matches with an open seat. For a full one, the lobby has to wait for the server's next message.
    private void CheckSeats() => UserModule.GetMatchList((_, matches) =>
    {
        if (ReferenceEquals(Whereabouts.Place, this) && matches?.Find(match => match.matchId == MatchId) is { } match)
            OnUpdateLobby(match.gameSettings, started: false);
    });

    private void OnSeatLost()
    {
        if (Whereabouts.Leave(this))
            AlertViewController.Instance.Tell(LocKey.SLOT_CLOSED, Leave);
    }

    private void Leave()
    {
        if (!IsDestroyed && IsOpen())
            Screens.Get<PlayViewController>().HandleNavigationBack();
    }
}
