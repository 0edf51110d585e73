namespace EmberAndOath.Client;

/// <summary>Keeps a match in step with the server: waits for a lost link to come back, and then takes the server's state.</summary>
internal sealed class MatchConnection(GameViewController match, ServerMatch mode) : Component
{
    private const float NOTIFICATION_SECONDS = 3;

    private readonly MatchNotice resyncNotificationAnimation = MatchNotice.Build(match.hud.SceneObject, MatchNotice.BELOW_THE_ROUND, isBusy: false);
    private Routine? resyncNotificationRoutine;

    private static long MatchId => Data.Instance.matchId;

    private static ConnectionManager Connection => ConnectionManager.Instance;

    private static LostConnectionViewController Lost => Screens.Get<LostConnectionViewController>();

    private bool IsOver => IsDestroyed || match.Exit.IsLeaving;

    /// <summary>With the code by which a player can ask about this match.</summary>
    public static string BuildErrorMessage(LocKey errorKey)
    {
        string code = Constants.matchIdHash.EncodeLong(MatchId);
        Log.Info($"Match ID: {code}");
        string matchLine = Localization.Fill(LocKey.MATCH_ID, code);
        return Localization.Prepare($"{Localization.LocalizeKey(errorKey)}\n\n<size=70%>{matchLine}</size>");
    }

    /// <summary>Takes a state that came with an answer. What was pushed before it is about the old state, and goes first.</summary>
    public void Resync(string gameJson, string? turnActionsJson)
    {
        if (IsOver)
            return;

        WebSocketManager.ProcessMessages(mode);
        match.ApplyResync(gameJson, turnActionsJson, showMessage: true);
    }

    public void ShowResyncNotification()
    {
        StopRoutine(resyncNotificationRoutine);
        resyncNotificationAnimation.Show(LocKey.RESYNC_NOTIFICATION);
        resyncNotificationRoutine = StartRoutine(Routines.After(Motion.NORMAL + NOTIFICATION_SECONDS, () => resyncNotificationAnimation.Hide(null)));
    }

    /// <summary>Sends one action outside any round.</summary>
    public void SendAction(PlayerAction action) =>
        PlayerMatchModule.PlayerAction(MatchId, InformationController.LocalUserId, RulesJson.Write(action), (result, gameJson) =>
        {
            if (result == PlayerMatchModuleResult.NEED_RESYNC)
                Resync(gameJson!, null);
        }).CancelWith(SceneObject);

    public void StopWaiting()
    {
        Connection.CancelConnectionRequest();
        if (Lost.IsOpen())
            Lost.Close();
    }

    protected override void Start()
    {
        WhileAlive.Listen(Connection.connectionLostEvent, HandleConnectionLost);
        if (Connection is { IsConnected: false, IsRunning: true })   // it went while the match was loading
            HandleConnectionLost();
    }

    private void SendGetResync()
    {
        if (IsOver)
            return;

        bool spectator = mode.IsWatched;
        var leave = new AlertButton(LocKey.OK, GoToOnlineLobby, closeAlert: true, positive: false);
        Log.Info($"Send get resync spectator={spectator}");
        PlayerMatchModule.GetResync(MatchId, spectator, (result, _, gameJson, turnActionsJson, _) =>
        {
            Log.Info($"Get resync spectator={spectator} result={result}");
            if (result == PlayerMatchModuleResult.SUCCESS)
                Resync(gameJson!, turnActionsJson);
            else if (result == PlayerMatchModuleResult.INVALID_DATA)
                Alert(LocKey.MATCH_ALREADY_FINISHED, AlertButton.Ok(GoToOnlineLobby, closeAlert: true));
            else if (WebSocketManager.Instance.ConnectState == WebSocketConnectState.CONNECTED)   // or the next link asks again
                Alert(LocKey.RESYNC_ERROR, AlertButton.Retry(SendGetResync, closeAlert: true), leave);
        }).CancelWith(SceneObject);
    }

    private void HandleConnectionLost()
    {
        if (IsOver)
            return;

        Lost.connectionCanceledEvent.SetListener(HandleConnectionCanceled);
        if (!Lost.IsOpen() || Lost.view.IsLeaving)
            match.PresentOverAll(Lost);
        Connection.ConnectionRequest(OnConnectionResult);
    }

    private void OnConnectionResult(ConnectionResult result)
    {
        AlertButton cancel = AlertButton.Cancel(HandleConnectionCanceled, closeAlert: true);
        switch (result)
        {
            case var _ when IsOver:
                break;
            case ConnectionResult.SUCCESS:
                Lost.Close();
                SendGetResync();
                break;
            case ConnectionResult.NEED_AUTHENTICATION:
                GameResetManager.Instance.Reset();
                break;
            case ConnectionResult.NO_SERVER_FOUND:
                Alert(LocKey.ERROR_NO_SERVER_FOUND, AlertButton.Ok(GoToOnlineLobby, closeAlert: true));
                break;
            case ConnectionResult.NEED_UPDATE:
                Alert(LocKey.ERROR_NEED_UPDATE, StorePage.Button(LocKey.OK), cancel);
                break;
            case ConnectionResult.CONNECTION_ERROR:
                Alert(result.GetLocKey(), AlertButton.Retry(HandleConnectionLost, closeAlert: true), cancel);
                break;
        }
    }

    private void HandleConnectionCanceled()
    {
        Connection.CancelConnectionRequest();
        Alert(LocKey.WANT_TO_QUIT_MATCH, AlertButton.Yes(GoToOnlineLobby, closeAlert: true), AlertButton.No(HandleConnectionLost, closeAlert: true));
    }

    private void GoToOnlineLobby() => match.GoToMenu();

    private void Alert(LocKey text, params AlertButton[] buttons)
    {
        if (!IsOver)
            AlertViewController.Instance.Show(BuildErrorMessage(text), buttons, backButtonCloses: false);
    }
}
