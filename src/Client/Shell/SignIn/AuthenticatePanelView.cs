namespace EmberAndOath.Client;

/// <summary>The buttons for all ways to sign in, or in their place the form for an e-mail account.</summary>
public sealed class AuthenticatePanelView : View
{
    public Widget mobileLoginSubPanel = null!;
    public AuthenticateEmailView authenticateEmailView = null!;
    public WayMenuView logInMenu = null!, newGameMenu = null!;

    /// <summary>The player wants to log in this way, or to start a new game if there is no account yet.</summary>
    public Signal<SocialPlatform> OnContinue = new();

    public void ShowWays()
    {
        mobileLoginSubPanel.Active = true;
        authenticateEmailView.Active = false;
    }

    public void ShowEmail()
    {
        mobileLoginSubPanel.Active = false;
        authenticateEmailView.Active = true;
        authenticateEmailView.Show(AuthenticateEmailViewState.LOG_IN);
    }
}
