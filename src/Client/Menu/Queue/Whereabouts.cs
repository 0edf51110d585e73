namespace EmberAndOath.Client;

/// <summary>
/// Knows where the server has the player until a match begins: in the queue, in a draft, in a lobby, or in none of these places. There is only
/// one at a time. Its screen gets the server's messages about it; those that come before the screen is open wait for it. Also takes the player
/// into the match, from any of these places or back from the menu.
/// </summary>
public sealed class Whereabouts : Component, IMessageConsumer
{
    /// <summary>Seconds after which a place asks the server, if it isn't told that the next step has come.</summary>
    public const int PATIENCE = 15;

    private const int MOST_UNANSWERED = 3;

    private Alert? ending, offer;
    private long offeredMatchId;
    private bool isReturning;

    /// <summary>Null if the player waits for nothing.</summary>
    public IWaitingPlace? Place { get; private set; }

    /// <summary>True while the game waits for any answer, since it may be the one that takes the player into a queue, a lobby or a match.</summary>
    public static bool MayBeOnTheWay => Records.AwaitsAnswer;

    private static InformationController Records => InformationController.Instance;

    /// <summary>Must be called as soon as the server has the player there.</summary>
    public void Enter(IWaitingPlace place)
    {
        Place = place;
        AlertViewController.Instance.Close(offer);   // whoever has gone elsewhere has given up the running match
        isReturning = false;
        TellPresence();
    }

    /// <summary>Returns false if the player has been elsewhere already.</summary>
    public bool Leave(IWaitingPlace place)
    {
        if (Place != place)
            return false;

        Place = null;
        TellPresence();
        return true;
    }

    /// <summary>Must be used for everything that takes the player elsewhere, because he can't be in two places.</summary>
    public static void GoElsewhere(Action deed)
    {
        if (Screens.Find<Whereabouts>()?.Place is { } place)
            place.LeaveFor(deed);
        else
            deed();
    }

    /// <summary>Tells friends and clan where the player is in the menu.</summary>
    public void TellPresence() => PresenceManager.Instance.UpdatePresence(Place?.Presence ?? PresenceState.MENU);

    public void BeginMatch(MatchStartedMessage start, long queueStartTime)
    {
        if (start.matchId == Data.Instance.matchId)
            return;   // the message has come twice

        Place = null;
        DraftViewController.UseTicket(start.gameSettings);
        MatchLoader.LoadOnlineMatch(
            start.matchId, start.gameSettings, start.gameJson, turnActionsJson: null, turnTime: -1, queueStartTime, queueMap: null);
    }

    /// <param name="afterError">Called when the player has closed the error.</param>
    public void Rejoin(long matchId, Action? afterError = null)
    {
        offeredMatchId = matchId;
        int unanswered = 0;
        // Not a call of a screen, which would drop it while it waits for another answer.
        ServerCall.Start(this, call => PlayerMatchModule.GetResync(matchId, spectator: false,
            (result, settings, gameJson, turnActionsJson, turnTime) =>
            {
                unanswered = WebSocketManager.Instance.IsLinkOpen ? unanswered + 1 : 0;   // without a link, there can't be an answer
                if (result == PlayerMatchModuleResult.CONNECTION_FAILED && call.IsWanted && unanswered < MOST_UNANSWERED)
                {
                    call.AskAgain();   // the match goes on without the player
                    return;
                }

                bool isOver = result is PlayerMatchModuleResult.INVALID_DATA or PlayerMatchModuleResult.NOT_IN_MATCH;
                Records.RejoinMatchId = isOver ? 0 : matchId;   // after an error, the play button offers it again
                if (call.Succeeded(result == PlayerMatchModuleResult.SUCCESS, LocKey.MATCH_REJOIN_ERROR, afterError) && call.IsWanted)
                    MatchLoader.LoadOnlineMatch(matchId, settings!, gameJson!, turnActionsJson, turnTime, queueStartTime: 0, queueMap: null);
            }).CancelWith(SceneObject));
    }

    /// <summary>
    /// Asks whether to return to a match that still runs, but only once: afterwards the play button offers it. The returned wait ends when
    /// the player stays in the menu.
    /// </summary>
    public IWait OfferRunningMatch()
    {
        long matchId = Records.RejoinMatchId;
        if (matchId != 0 && matchId != offeredMatchId && matchId != PersistentData.GetLong(Variables.DECLINED_MATCH, 0) && Place is null)
        {
            offeredMatchId = matchId;
            isReturning = true;
            offer = AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH, () => Rejoin(matchId, Stay), no: () =>
            {
                PersistentData.SetLong(Variables.DECLINED_MATCH, matchId);
                PersistentData.Save();
                Stay();
            });
        }

        return Wait.While(() => isReturning || Place is not null);

        void Stay() => isReturning = false;
    }

    /// <summary>The game can hear of the end twice, from a push and after a lost connection, so the alert replaces the one before.</summary>
    public void TellWhyItEnds(LocKey reason, Action then)
    {
        AlertViewController.Instance.Close(ending);
        ending = AlertViewController.Instance.Tell(reason, then);
    }

    /// <summary>Asks what has become of the match for which the player waits, again and again until there is an answer.</summary>
    /// <param name="then">Isn't called if the player has left the place meanwhile, or if a message of the server has come first.</param>
    public void AskForState<T>(T screen, long matchId, Action<PlayerMatchModuleResult, MatchState?> then) where T : UIViewController, IWaitingPlace =>
        ServerCall.Start(screen, call => PlayerMatchModule.GetMatchState(matchId, (result, state) =>
        {
            if (result == PlayerMatchModuleResult.CONNECTION_FAILED && call.IsWanted)
            {
                call.AskAgain();   // if the screen were closed instead, the match could start without this player
                return;
            }

            call.End();
            if (ReferenceEquals(Place, screen))
                then(result, state);
        }).CancelWith(screen.SceneObject));

    /// <summary>The messages of which no screen knows: the server has the player in a lobby or a match, and the game doesn't.</summary>
    public bool CanHandleMessage(GameMessageType type) =>
        type == GameMessageType.UPDATE_LOBBY || (type == GameMessageType.MATCH_STARTED && !MayBeOnTheWay);

    public void HandleMessage(Message message)
    {
        if (message is MatchStartedMessage start && start.matchId != Data.Instance.matchId)
            OnUnexpectedMatch(start);
        else if (message is UpdateLobbyMessage { gameSettings: { } lobby } && lobby.GetUserSlot(InformationController.LocalUserId) is not null
            && Place is null && !MayBeOnTheWay)
            PlayerLobbyModule.JoinNoMansLand();
    }

    protected override void OnEnable()
    {
        WhileEnabled.Listen(ConnectionManager.Instance.connectionReadyEvent, () => Place?.Check());
        WhileEnabled.Listen(Records.OnRefetched, () => OfferRunningMatch());
        WhileEnabled.Listen(ChangeSceneController.Instance.startSceneChange, _ => enabled = false);   // the next scene gets the messages
    }

    protected override void Update()
    {
        // The queue gets its messages even while it is closed, since a draft may begin when the player has just left.
        WebSocketManager.ProcessMessages(Screens.Get<InQueueViewController>());
        if (Place is null or InQueueViewController)
            WebSocketManager.ProcessMessages(this);
        else if (Place.IsOpen())
            WebSocketManager.ProcessMessages(Place);
    }

    private void OnUnexpectedMatch(MatchStartedMessage start)
    {
        if (Place is not null)
        {
            BeginMatch(start, queueStartTime: 0);   // the player waits for a match, and its draft was missed
            return;
        }

        Records.RejoinMatchId = start.matchId;
        OfferRunningMatch();
    }
}
