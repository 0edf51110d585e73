namespace EmberAndOath.Client;

/// <summary>
/// Tells the player when the connection is lost. He can wait, or give up; if the server won't have the game back, he is told why. Nothing
/// depends on his answers: the game connects by itself, and then the panel and the message go.
/// </summary>
/// <param name="screen">Gets the panel over it.</param>
internal sealed class Reconnection(UIViewController screen) : Component
{
    /// <summary>Called when the player doesn't want to wait any longer.</summary>
    public required Action GiveUp { get; init; }

    /// <summary>Called when there is nothing to wait for, as no server takes this game.</summary>
    public required Action Leave { get; init; }

    public Func<LocKey, string> Write { get; init; } = static reason => Localization.Say(reason);

    /// <summary>
    /// Whether a message also says that an attempt has failed. Without it, the panel goes on waiting. In the menu, the message would lie over
    /// that of a request, with the same words and buttons.
    /// </summary>
    public bool TellsOfFailures { get; init; }

    private static ConnectionManager Connection => ConnectionManager.Instance;

    private static LostConnectionViewController Panel => Screens.Get<LostConnectionViewController>();

    public void Wait()
    {
        if (Connection.IsConnected)
            return;   // since the player was asked

        Panel.connectionCanceledEvent.SetListener(() => End(GiveUp));
        if (!Panel.IsOpen() || Panel.view.IsLeaving)
            screen.PresentOverAll(Panel);
        Connection.ConnectionRequest(Explain);
    }

    public void Stop()
    {
        StopAllRoutines();
        Connection.CancelConnectionRequest();
        if (Panel.IsOpen())
            Panel.Close();
    }

    protected override void Start()
    {
        WhileAlive.Listen(Connection.connectionLostEvent, Wait);

        // The connection may have been lost while the screen was loading.
        if (Connection is { IsConnected: false, IsRunning: true })
            Wait();
    }

    private void End(Action then)
    {
        Stop();
        then();
    }

    private void Explain(ConnectionResult result)
    {
        AlertButton cancel = AlertButton.Cancel(() => End(GiveUp), closeAlert: true);
        switch (result)
        {
            case var _ when IsDestroyed:
                break;
            case ConnectionResult.NEED_AUTHENTICATION:
                GameResetManager.Instance.Reset();   // the server no longer accepts the session, so the player has to sign in again
                break;
            case ConnectionResult.NO_SERVER_FOUND:
                Show(AlertButton.Ok(() => End(Leave), closeAlert: true));
                break;
            case ConnectionResult.NEED_UPDATE:
                Show(cancel, StorePage.Button(LocKey.OK));
                break;
            case ConnectionResult.CONNECTION_ERROR when TellsOfFailures:
                Show(cancel, AlertButton.Retry(Wait, closeAlert: true));
                break;
            case ConnectionResult.CONNECTION_ERROR:
                StartRoutine(Routines.AfterReal(ConnectionManager.RESTART_DELAY, Wait));   // sooner, it would cut the manager's own pause short
                break;
        }

        void Show(params AlertButton[] buttons) =>
            AlertViewController.Instance.ShowUntilConnected(Write(result.GetLocKey()), goOn: null, buttons);
    }
}
