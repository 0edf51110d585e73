namespace EmberAndOath.Client;

/// <summary>
/// Knows where the server has the player until a match begins: in the queue, in a draft, in a lobby, or in none of these places. There is only
/// one at a time. Its screen gets the server's messages about it; those that come before the screen is open wait for it.
/// </summary>
public sealed class Whereabouts : Component
{
    private Alert? ending;

    /// <summary>Null if the player waits for nothing.</summary>
    public IWaitingPlace? Place { get; private set; }

    public void Enter(IWaitingPlace place)
    {
        Place = place;
        PresenceManager.Instance.UpdatePresence(place.Presence);
    }

    /// <summary>Returns false if the player has been elsewhere already.</summary>
    public bool Leave(IWaitingPlace place)
    {
        if (Place != place)
            return false;

        Place = null;
        PresenceManager.Instance.UpdatePresence(PresenceState.MENU);
        return true;
    }

    /// <summary>
    /// Must be called before a request that takes the player elsewhere. If the lobby gave up its seat only when it closes, the server would
    /// take the player out of the new place.
    /// </summary>
    public void LeaveLobby()
    {
        if (Place is not OnlineLobbyViewController lobby)
            return;

        lobby.GiveUpSeat();
        Screens.Get<PlayViewController>().Close();
    }

    public void BeginMatch(MatchStartedMessage start, long queueStartTime)
    {
        Place = null;
        MatchLoader.LoadOnlineMatch(
            start.matchId, start.gameSettings, start.gameJson, turnActionsJson: null, turnTime: -1, queueStartTime, queueMap: null);
    }

    /// <summary>The game can hear of the end twice, from a push and after a lost connection, so the alert replaces the one before.</summary>
    public void TellWhyItEnds(LocKey reason, Action then)
    {
        AlertViewController.Instance.Close(ending);
        ending = AlertViewController.Instance.Tell(reason, then);
    }

    /// <summary>Asks what has become of the match for which the player waits. If it has begun, the player joins it.</summary>
    /// <param name="leave">Closes the screen when the player can't get into the match.</param>
    /// <param name="then">Gets the state of a match that hasn't begun.</param>
    public void CheckMatch<T>(T screen, long matchId, Action leave, Action<MatchState?> then) where T : UIViewController, IWaitingPlace =>
        ServerCall.Start(screen, call => PlayerMatchModule.GetMatchState(matchId, (result, state) =>
        {
            if (result == PlayerMatchModuleResult.CONNECTION_FAILED && call.IsWanted)
            {
                call.AskAgain();   // if the screen were closed instead, the match could start without this player
                return;
            }

            call.End();
            if (!ReferenceEquals(Place, screen))
                return;

            if (result != PlayerMatchModuleResult.SUCCESS)
            {
                TellWhyItEnds(result.GetLocKey(), leave);
            }
            else if (state == MatchState.RUNNING)
            {
                Leave(screen);
                MenuViewController.Current?.MatchRejoin(matchId, leave);
            }
            else if (state == MatchState.FINISHED)
            {
                TellWhyItEnds(LocKey.MATCH_ALREADY_FINISHED, leave);
            }
            else
            {
                then(state);
            }
        }).CancelWith(screen.SceneObject));

    protected override void Start() => WhileAlive.Listen(ConnectionManager.Instance.connectionReadyEvent, () => Place?.Check());

    protected override void Update()
    {
        if (Screens.Find<InQueueViewController>() is { } queue)
            WebSocketManager.ProcessMessages(queue);   // also while it is closed, since a draft may begin when the player has just left
        if (Place?.IsOpen() == true)
            WebSocketManager.ProcessMessages(Place);
    }
}
