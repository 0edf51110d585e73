namespace EmberAndOath.Client;

/// <summary>Keeps a match in step with the server: after a lost connection has come back, it takes over the server's state of the match.</summary>
internal sealed class MatchConnection(GameViewController match, ServerMatch mode) : Component
{
    private const float NOTIFICATION_SECONDS = 3;

    private readonly MatchNotice resyncNotificationAnimation =
        MatchNotice.Build(match.modePanels.SceneObject, MatchNotice.BELOW_THE_ROUND, isBusy: false);
    private Routine? resyncNotificationRoutine;
    private Reconnection? reconnection;
    private int expectedStates;

    /// <summary>The last alert about the connection. It is closed when the match has the server's state again.</summary>
    private Alert? message;

    /// <summary>A newer state of the match is on its way, or may be.</summary>
    public bool IsCatchingUp => expectedStates > 0;

    private static long MatchId => Data.Instance.matchId;

    private static ConnectionManager Connection => ConnectionManager.Instance;

    private bool IsOver => IsDestroyed || match.Exit.IsLeaving;

    /// <summary>Adds the match's code to the message, so that the player can name the match to the support.</summary>
    public static string BuildErrorMessage(LocKey errorKey)
    {
        string code = Constants.matchIdHash.EncodeLong(MatchId);
        Log.Info($"Match ID: {code}");
        string matchLine = Localization.Fill(LocKey.MATCH_ID, code);
        return Localization.Prepare($"{Localization.LocalizeKey(errorKey)}\n\n<size=70%>{matchLine}</size>");
    }

    /// <summary>
    /// Replaces the match's state by the server's. Messages that have arrived before belong to the old state, so they are handled first.
    /// </summary>
    public void Resync(string gameJson, string? turnActionsJson)
    {
        if (IsOver)
            return;

        expectedStates++;
        WebSocketManager.ProcessMessages(mode);
        try
        {
            match.ApplyResync(gameJson, turnActionsJson, showMessage: true);
        }
        catch (Exception error)
        {
            Log.Error("The match can't go on from the server's state", error);
            OfferToCatchUp();
            return;
        }
        finally
        {
            expectedStates--;
        }

        AlertViewController.Instance.Close(message);
    }

    /// <summary>Must be called before each request whose answer may contain the server's state.</summary>
    public void ExpectState() => expectedStates++;

    /// <summary>Takes the answer to such a request.</summary>
    /// <returns>Whether it contained the server's state.</returns>
    public bool TakeState(PlayerMatchModuleResult result, string? gameJson, string? turnActionsJson)
    {
        expectedStates--;
        if (result != PlayerMatchModuleResult.NEED_RESYNC)
            return false;

        Resync(gameJson!, turnActionsJson);
        return true;
    }

    /// <summary>Asks for the server's state, and tells the player if it doesn't come.</summary>
    public void CatchUp()
    {
        if (IsOver)
            return;

        bool spectator = mode.IsWatched;
        Log.Info($"Send get resync spectator={spectator}");
        expectedStates++;
        PlayerMatchModule.GetResync(MatchId, spectator, (result, _, gameJson, turnActionsJson, _) =>
        {
            Log.Info($"Get resync spectator={spectator} result={result}");
            expectedStates--;
            if (result == PlayerMatchModuleResult.SUCCESS)
                Resync(gameJson!, turnActionsJson);
            else if (result == PlayerMatchModuleResult.INVALID_DATA)
                Alert(LocKey.MATCH_ALREADY_FINISHED, AlertButton.Ok(GoToOnlineLobby, closeAlert: true));
            else if (WebSocketManager.Instance.ConnectState == WebSocketConnectState.CONNECTED)   // otherwise the next connection asks again
                OfferToCatchUp();
        }).CancelWith(SceneObject);
    }

    public void ShowResyncNotification()
    {
        StopRoutine(resyncNotificationRoutine);
        resyncNotificationAnimation.Show(LocKey.RESYNC_NOTIFICATION);
        resyncNotificationRoutine = StartRoutine(Routines.After(Motion.NORMAL + NOTIFICATION_SECONDS, () => resyncNotificationAnimation.Hide(null)));
    }

    /// <summary>Sends one action outside any round.</summary>
    public void SendAction(PlayerAction action)
    {
        ExpectState();
        PlayerMatchModule.PlayerAction(MatchId, InformationController.LocalUserId, RulesJson.Write(action),
            (result, gameJson) => TakeState(result, gameJson, null)).CancelWith(SceneObject);
    }

    public void StopWaiting()
    {
        reconnection?.Stop();
        reconnection?.Destroy();
    }

    protected override void Start()
    {
        WhileAlive.Listen(Connection.connectionReadyEvent, CatchUp);
        reconnection = SceneObject.Add(new Reconnection(match)
        {
            GiveUp = AskWhetherToLeave, Leave = GoToOnlineLobby, Write = BuildErrorMessage, TellsOfFailures = true,
        });

        // The connection may have been lost and have come back while the match was loading.
        if (Connection.IsConnected && Connection.LinkNumber != Data.Instance.linkNumber)
            CatchUp();
    }

    private void AskWhetherToLeave() => Alert(LocKey.WANT_TO_QUIT_MATCH,
        AlertButton.Yes(GoToOnlineLobby, closeAlert: true), AlertButton.No(() => reconnection!.Wait(), closeAlert: true));

    private void GoToOnlineLobby() => match.Exit.GoToMenu();

    private void OfferToCatchUp() => Alert(LocKey.RESYNC_ERROR, AlertButton.Retry(CatchUp, closeAlert: true),
        new AlertButton(LocKey.OK, GoToOnlineLobby, closeAlert: true, positive: false));

    private void Alert(LocKey text, params AlertButton[] buttons)
    {
        if (IsOver)
            return;

        AlertViewController.Instance.Close(message);
        message = AlertViewController.Instance.Show(BuildErrorMessage(text), buttons, backButtonCloses: false);
    }
}
