namespace EmberAndOath.Client;

/// <summary>Asks for a place in the queue, and is shown while the player waits for others. When all are found, it opens the draft.</summary>
public sealed class InQueueViewController() : UIModalViewController<InQueueView>(InQueueLayout.Build), IWaitingPlace
{
    /// <summary>How long to wait for a draft after leaving the queue, since the server may have found a match at the same moment.</summary>
    private const float LEAVING_SECONDS = 3;

    private long startTime;
    private ServerCall? leaving;

    // The name of the last teammate who was in the queue.
    private string? teammate;

    public JoinQueueParams JoinQueueParams { get; set; } = new();

    public PresenceState Presence => PresenceState.QUEUE;

    private static InformationController Records => InformationController.Instance;

    private static Whereabouts Whereabouts => Screens.Get<Whereabouts>();

    private QueueType Queue => JoinQueueParams.queueType;

    private bool IsWaiting => Whereabouts.Place is InQueueViewController;

    /// <summary>Opens this screen over the menu once the server has the player in the queue.</summary>
    public void Join(JoinQueueParams wish, MenuViewController menu) => Whereabouts.GoElsewhere(() =>
    {
        AnalyticsController.Instance.UpdateDeckUserData();
        JoinQueueParams = wish;
        ServerCall.Start(menu, call => PlayerLobbyModule.JoinQueue(
            wish.queueType, wish.force, wish.mapType, DeckUtils.GetBattleDeckCards(),
            wish.clan, wish.teammateUserIds, wish.eliminationMatchId, wish.notify,
            (result, matchId) =>
            {
                if (!call.IsWanted || Whereabouts.Place is not null)
                {
                    call.End();   // the draft has begun already
                }
                else if (result == PlayerLobbyModuleResult.ALREADY_IN_MATCH)
                {
                    call.End();
                    OfferRejoin(matchId);
                }
                else if (result == PlayerLobbyModuleResult.CONNECTION_FAILED)
                {
                    call.WhenConnected(() => FindOutWhetherQueued(menu));
                }
                else if (call.Succeeded(result))
                {
                    menu.Present(this);
                }
            }));
    });

    public void RejoinQueue() => MenuViewController.Current?.JoinQueue(JoinQueueParams);

    public override void Open()
    {
        base.Open();
        startTime = ServerClock.Now;
        StopAllRoutines();   // it may still be closing behind a draft that was called off
        StartRoutine(Routines.Every(1, () => view.ShowTime((int)(ServerClock.Now - startTime))));
        teammate = JoinQueueParams.inviter;
        view.ShowTeammate(JoinQueueParams.WaitsForTeammate, alias: null);
        view.ShowSeats(Queue, taken: 1);
        view.infoLabel.Text = Queue.GetGameEventType().IsEliminationEvent() ? Localization.Say(LocKey.GAME_EVENT_ELIMINATION_QUEUE_INFO) : "";
        Whereabouts.Enter(this);
        WhileOpen.Listen(Records.OnGameEventUpdated, OnGameEventUpdated);
        WhileOpen.Listen(GameLoop.Paused, OnPause);
        BannerAdController.Instance.ShowBanner();
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        StopAllRoutines();
        leaving?.End();
        startTime = 0;
        if (Whereabouts.Leave(this))   // otherwise the draft shows the banner
            BannerAdController.Instance.HideBanner();
    }

    public override void HandleNavigationBack() => LeaveQueue(_ =>
    {
        CallServer(call => leaving = call);   // only shows the spinner
        StartRoutine(Routines.After(LEAVING_SECONDS, () => Close(() => Whereabouts.OfferRunningMatch())));
    });

    /// <summary>Repeats the request until it is answered. Otherwise, the player could stay in the queue and be put into a match.</summary>
    /// <param name="callback">Isn't called if a draft has begun in the meantime.</param>
    public void LeaveQueue(Action<bool> callback) => CallServer(call => PlayerLobbyModule.LeaveQueue(Queue, result =>
    {
        if (result == PlayerLobbyModuleResult.CONNECTION_FAILED && !IsDestroyed)
        {
            call.AskAgain();
            return;
        }

        call.End();
        if (IsDestroyed)
            return;

        WebSocketManager.ProcessMessages(this);   // the draft's message may have come together with the answer
        if (IsWaiting)
            callback(result is PlayerLobbyModuleResult.SUCCESS or PlayerLobbyModuleResult.NOT_IN_QUEUE);
    }).CancelWith(SceneObject));

    /// <summary>Closes if the server says that the player isn't in the queue.</summary>
    public void CheckQueue() => AskIfQueued(this, isQueued =>
    {
        if (isQueued || !IsWaiting)
            return;

        Close();
        RecordFetcher.Instance.Fetch(TellThatNoneWasFound);
    });

    void IWaitingPlace.Check() => CheckQueue();

    void IWaitingPlace.LeaveFor(Action deed) => LeaveQueue(hasLeft =>
    {
        if (!hasLeft)
            return;

        Close();
        deed();
    });

    /// <summary>The first update can come before the answer that opens this screen, so it waits for that.</summary>
    public bool CanHandleMessage(GameMessageType type) =>
        type == GameMessageType.START_DRAFT || (type == GameMessageType.UPDATE_QUEUE && (IsWaiting || !Whereabouts.MayBeOnTheWay));

    public void HandleMessage(Message message)
    {
        if (!Records.Initialized)
            return;

        if (message is UpdateQueueMessage update && IsWaiting)
            OnUpdateQueue(update.users);
        else if (message is UpdateQueueMessage && Whereabouts.Place is null)
            LeaveForgottenQueue();
        else if (message is StartDraftMessage draft)
            OnStartDraft(draft);
    }

    protected override void Connect() => view.cancelButton.onClick += HandleNavigationBack;

    private void OfferRejoin(long matchId) =>
        AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH, () => Whereabouts.Rejoin(matchId), no: () =>
        {
            Records.RejoinMatchId = 0;   // queueing now gives that match up
            JoinQueueParams.force = true;
            RejoinQueue();
        });

    // Called if the answer to Join is lost.
    private void FindOutWhetherQueued(MenuViewController menu) => AskIfQueued(menu, isQueued =>
    {
        if (Whereabouts.Place is not null)
            return;

        if (isQueued)
            menu.Present(this);
        else
            AlertViewController.Instance.Show(LocKey.ERROR_CONNECTION_FAILED,
                [AlertButton.Cancel(null, closeAlert: true), AlertButton.Retry(RejoinQueue, closeAlert: true)], backButtonCloses: false);
    });

    // Repeats the question until it is answered. Otherwise, the player could be put into a match without noticing.
    private void AskIfQueued(UIViewController screen, Action<bool> answered) =>
        ServerCall.Start(screen, call => PlayerLobbyModule.CheckQueue(Queue, result =>
        {
            if (result == PlayerLobbyModuleResult.CONNECTION_FAILED && call.IsWanted)
            {
                call.AskAgain();
                return;
            }

            call.End();
            if (call.IsWanted)
                answered(result == PlayerLobbyModuleResult.SUCCESS);
        }).CancelWith(screen.SceneObject));

    // The match may have begun without a word to the player. Then the menu offers it, as soon as it has the records.
    private static void TellThatNoneWasFound()
    {
        if (Records.RejoinMatchId == 0 && MenuViewController.Current is not null && Whereabouts.Place is null)
            ToastViewController.Instance.Show(LocKey.JOIN_QUEUE_ERROR);
    }

    // The player has cancelled before the server's answer. Or he has given up waiting for a connection, and the new menu doesn't know the queue.
    private void LeaveForgottenQueue()
    {
        PlayerLobbyModule.LeaveQueue(Queue, static _ => { });
        PlayerLobbyModule.JoinNoMansLand();
    }

    private void OnUpdateQueue(List<QueueUserInfo> users)
    {
        if (Records.GameData.IsGameModeAvailable(Queue) || !Queue.IsRotativeGameMode())
        {
            string? present = users.Find(IsTeammate)?.alias;
            teammate = present ?? teammate;
            view.ShowTeammate(JoinQueueParams.WaitsForTeammate, teammate, hasLeft: present is null);
            view.ShowSeats(Queue, users.Count);
        }
        else if (!SpinnerViewController.Instance.IsOpen)
        {
            LeaveQueue(_ =>
            {
                Close();
                AlertViewController.Instance.Tell(LocKey.GAME_MODE_UNAVAILABLE);
            });
        }
    }

    private bool IsTeammate(QueueUserInfo user) => user.userId != InformationController.LocalUserId && (JoinQueueParams.clan
        ? user.clanId == Records.UserInfo.userClan.clanId.Value
        : JoinQueueParams.teammateUserIds is [var first, ..] && user.userId == first);

    private void OnStartDraft(StartDraftMessage draft)
    {
        if (draft.gameSettings is null || draft.mapTypes is null)
        {
            Log.Error($"The draft of match {draft.matchId} came without its rules");
            return;
        }

        if (MenuViewController.Current is not { } menu)
            return;

        JoinQueueParams.inviter = null;   // if the draft is called off, he may come back later than the player
        Screens.Get<DraftViewController>().Show(draft.matchId, draft.gameSettings, draft.mapTypes, startTime, Queue, menu);
        if (!IsOpen())
            return;

        StopAllRoutines();
        leaving?.End();
        view.ShowSeats(Queue, Queue.GetPlayerCount());
        StartRoutine(Routines.After(Motion.NORMAL, Close));   // the draft covers it by then, so that no other screen appears in between
    }

    private void OnPause(bool isPaused)
    {
        if (isPaused)
            LeaveQueue(_ => Close());
    }

    // An elimination match can only be started in the event's ELIMINATION_START_MATCH state.
    private void OnGameEventUpdated()
    {
        GameEventType type = Queue.GetGameEventType();
        if (!type.IsEliminationEvent() || Records.GameData.gameEventsMap.GetValueOrDefault(type)?.state == GameEventState.ELIMINATION_START_MATCH)
            return;

        LeaveQueue(hasLeft =>
        {
            if (hasLeft)
                Close();
            else
                CheckQueue();
        });
    }
}
