namespace EmberAndOath.Client;

/// <summary>Connects the menu to the server. If the connection is lost, the player can wait for a new one, or reload the menu.</summary>
internal sealed class MenuConnection(MenuViewController menu) : Component
{
    private static ConnectionManager Connection => ConnectionManager.Instance;

    public void WhenConnected(Action then)
    {
        if (!Connection.IsConnected)
        {
            Connect(then);
            return;
        }

        SceneObject.Add(new Reconnection(menu) { GiveUp = LoadMenuAnew, Leave = LoadMenuAnew });
        then();
    }

    private static void LoadMenuAnew() => MenuLoader.Load();

    private void Connect(Action then) => ServerCall.Start(this, call => Connection.ConnectionRequest(result =>
    {
        switch (result)
        {
            case var _ when IsDestroyed:
                break;
            case ConnectionResult.SUCCESS:
                GoOn();
                break;
            case ConnectionResult.NEED_AUTHENTICATION:
                GameResetManager.Instance.Reset();   // the server no longer accepts the session, so the player has to sign in again
                break;
            case ConnectionResult.NO_SERVER_FOUND:
                OfferRetry(LocKey.ERROR_NO_SERVER_FOUND);
                break;
            case ConnectionResult.NEED_UPDATE:
                AlertViewController.Instance.Show(
                    LocKey.ERROR_NEED_UPDATE_FIRST_CONNECTION, [StorePage.Button(LocKey.UPDATE)], backButtonCloses: false);
                break;
            case ConnectionResult.CONNECTION_ERROR:
                OfferRetry(LocKey.ERROR_CONNECTION_FAILED_FIRST_CONNECTION);
                break;
        }

        void OfferRetry(LocKey reason) => AlertViewController.Instance.ShowUntilConnected(
            Localization.Say(reason), GoOn, AlertButton.Retry(GoOn, closeAlert: true));

        void GoOn()
        {
            call.End();
            WhenConnected(then);
        }
    }));
}
