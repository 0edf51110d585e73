namespace EmberAndOath.Client;

/// <summary>Connects the menu to the server. If the connection is lost, the player can wait for a new one, or reload the menu.</summary>
internal sealed class MenuConnection(MenuViewController menu) : Component
{
    private static ConnectionManager Connection => ConnectionManager.Instance;

    private static LostConnectionViewController Lost => Screens.Get<LostConnectionViewController>();

    public void WhenConnected(Action then)
    {
        WhileAlive.Listen(Connection.connectionLostEvent, HandleConnectionLost);
        if (Connection.IsConnected)
            then();
        else
            Connect(then);
    }

    private void Connect(Action then) => ServerCall.Start(this, call => Request(result =>
    {
        switch (result)
        {
            case ConnectionResult.SUCCESS:
                call.End();
                then();
                break;
            case ConnectionResult.NO_SERVER_FOUND:
                OfferRetry(LocKey.ERROR_NO_SERVER_FOUND, ConnectAgain);
                break;
            case ConnectionResult.NEED_UPDATE:
                Alert(LocKey.ERROR_NEED_UPDATE_FIRST_CONNECTION, StorePage.Button(LocKey.UPDATE));
                break;
            case ConnectionResult.CONNECTION_ERROR:
                OfferRetry(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION, ConnectAgain);
                break;
        }

        void ConnectAgain()
        {
            call.End();
            Connect(then);
        }
    }));

    private void HandleConnectionLost()
    {
        Lost.connectionCanceledEvent.SetListener(HandleConnectionCanceled);
        menu.Present(Lost);
        Request(result =>
        {
            AlertButton cancel = AlertButton.Cancel(HandleConnectionCanceled, closeAlert: true);
            switch (result)
            {
                case ConnectionResult.SUCCESS:
                    Lost.Close();
                    break;
                case ConnectionResult.NO_SERVER_FOUND:
                    AlertViewController.Instance.Tell(LocKey.ERROR_NO_SERVER_FOUND, HandleConnectionCanceled);
                    break;
                case ConnectionResult.NEED_UPDATE:
                    Alert(LocKey.ERROR_NEED_UPDATE, cancel, StorePage.Button(LocKey.OK));
                    break;
                case ConnectionResult.CONNECTION_ERROR:
                    OfferRetry(result.GetLocKey(), HandleConnectionLost, cancel);
                    break;
            }
        });
    }

    private void HandleConnectionCanceled()
    {
        Connection.CancelConnectionRequest();
        Lost.Close();
        MenuLoader.Load();
    }

    // If the server no longer accepts the session, the game restarts and the player has to sign in again.
    private void Request(Action<ConnectionResult> answer) => Connection.ConnectionRequest(result =>
    {
        if (IsDestroyed)
            return;

        if (result == ConnectionResult.NEED_AUTHENTICATION)
            GameResetManager.Instance.Reset();
        else
            answer(result);
    });

    private static void OfferRetry(LocKey text, Action retry, params AlertButton[] others) =>
        AlertViewController.Instance.ShowUntilConnected(Localization.Say(text), retry, [.. others, AlertButton.Retry(retry, closeAlert: true)]);

    private static void Alert(LocKey text, params AlertButton[] buttons) =>
        AlertViewController.Instance.Show(text, buttons, backButtonCloses: false);
}
