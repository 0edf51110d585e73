/*
 * Takes the player from a chosen way of signing in to a session with the server. Connect binds the
 * view's signals: LogIn only authenticates, NewGame only registers, and Continue authenticates
 * first and registers if there is no account. They share Identify and the requests in WayIn, while
 * e-mail has its own path through Xsolla. A ServerCall is handed from callback to callback, and
 * each branch has to finish it. Success leads to Done, which announces the session and closes the
 * screen.
 */
using static EmberAndOath.Client.SocialNetworkManager;

namespace EmberAndOath.Client;

/// <summary>The sign-in. It stays open after every failure, and closes only when the server has given the player a session.</summary>
public sealed class AuthenticateViewController : UIModalViewController<AuthenticatePanelView>
{
    public Signal authenticatedEvent = new();

    // The view goes with the scene, so that typed passwords aren't kept, and the next sign-in is built in the language of that time.
    public AuthenticateViewController() : base(view => AuthenticateLayout.Build(view, Offers)) => destroyOnSceneChange = true;

    private static SocialNetworkManager Social => SocialNetworkManager.Instance;

    private static AlertViewController Alert => AlertViewController.Instance;

    /// <summary>
    /// Signs in a player whom Google Play knows already, with a new account if he has none. Only opens when that fails.
    /// </summary>
    public void TrySilentGooglePlayLoginOrOpen() => CallServer(call => Social.LoginWithGooglePlay(silently: true, callback: identity =>
    {
        WayIn way = WayIn.Of(SocialPlatform.GOOGLE_PLAY);
        if (identity == null)
        {
            // No message is shown, since the player hasn't asked for this attempt. He simply gets
            // the sign-in.
            GoOn(Open);
            return;
        }

        way.Authenticate(identity, known =>
        {
            if (known == AuthServiceResult.SUCCESS)
                GoOn(Done);
            else if (PersistentData.HasAccountAside)
                GoOn(Open);   // his session may have expired, and in a new account he would think that all is lost
            else
                way.Register(identity, result => GoOn(result == AuthServiceResult.SUCCESS ? () => Registered(way.Platform) : Open));
        });

        // Ends the call before the next step, so that the sign-in never opens while the call is
        // still running.
        void GoOn(Action next)
        {
            call.End();
            next();
        }
    }));

    public override void Open()
    {
        base.Open();
        view.ShowWays();
    }

    /// <summary>Closes an open menu and the e-mail page, but not the sign-in itself, because there is no screen behind it.</summary>
    public override void HandleNavigationBack()
    {
        // The base method isn't called, as it would close the sign-in.
        if (view.authenticateEmailView.Active)
            view.ShowWays();
        foreach (WayMenuView menu in new[] { view.logInMenu, view.newGameMenu })
        {
            if (menu.IsShown)
                menu.Hide(null);
        }
    }

    protected override void Connect()
    {
        view.OnContinue += platform => Continue(WayIn.Of(platform));
        view.logInMenu.OnChosen += platform => LogIn(WayIn.Of(platform));
        view.newGameMenu.OnChosen += platform => NewGame(WayIn.Of(platform));
        view.authenticateEmailView.OnLogIn += LogInWithEmail;
        view.authenticateEmailView.OnRegister += RegisterWithEmail;
        view.authenticateEmailView.OnResetPassword += AskForEmail;
        view.authenticateEmailView.OnNavigationBack += view.ShowWays;
    }

    private void LogIn(WayIn way) => Identify(way, (call, identity) => way.Authenticate(identity, result => OnAuthenticated(call, result)));

    /// <summary>
    /// Consent comes before identification here, because this way always registers. Continue asks
    /// only once it knows that an account is missing.
    /// </summary>
    private void NewGame(WayIn way) => AskForConsent(() => Identify(way, (call, identity) => Register(call, way, identity)));

    private void Continue(WayIn way) => Identify(way, (call, identity) => way.Authenticate(identity, result =>
    {
        if (result != AuthServiceResult.ACCOUNT_NOT_FOUND)
        {
            OnAuthenticated(call, result);
            return;
        }

        // The call ends before the question, as the player may take any time to answer or may
        // cancel. Accepting starts a new call, which reuses the identity so that he needn't
        // identify himself again.
        call.End();
        AskForConsent(() => CallServer(next => Register(next, way, identity)));
    }));

    /// <summary>
    /// Runs the next step only with an identity. Without one, the call fails with the message of
    /// the chosen way.
    /// </summary>
    private void Identify(WayIn way, Action<ServerCall, Identity> then) => CallServer(call => way.Identify(identity =>
    {
        if (identity == null)
            call.Succeeded(false, way.Failure);
        else
            then(call, identity);
    }));

    private void Register(ServerCall call, WayIn way, Identity identity) => way.Register(identity, result => OnRegistered(call, result, way.Platform));

    /// <summary>
    /// Cancel has no action, so the player is back at the sign-in and nothing is registered. The
    /// back button can't dismiss the question.
    /// </summary>
    private static void AskForConsent(Action accepted) => Alert.Show(
        Localization.Say(LocKey.ACCEPT_TERMS_DESCRIPTION, ServiceSettings.Current.TOS_LINK, ServiceSettings.Current.PRIVACY_LINK),
        [AlertButton.Cancel(null, closeAlert: true), AlertButton.Ok(accepted, closeAlert: true)], backButtonCloses: false);

    private void LogInWithEmail(string email, string password) => CallServer(call => Social.LoginWithXsolla(email, password, (error, token) =>
    {
        if (error != XsollaErrorCode.NONE)
        {
            Refused(call, error);
            return;
        }

        // Xsolla has accepted the password, but the game's server may not know the account yet. In
        // that case the same token registers it within the same call.
        AuthService.AuthenticateWithXsolla(token!, known =>
        {
            if (known == AuthServiceResult.ACCOUNT_NOT_FOUND)
                AuthService.RegisterWithXsolla(token!, Constants.PROTOCOL_VERSION, result => OnRegistered(call, result, SocialPlatform.XSOLLA));
            else
                OnAuthenticated(call, known);
        });
    }));

    /// <summary>
    /// This creates only the Xsolla account and gives no session. The player is told to confirm the
    /// address, and logs in afterwards.
    /// </summary>
    private void RegisterWithEmail(string email, string password) => CallServer(call => Social.RegisterWithXsolla(email, password, null, error =>
    {
        call.End();
        if (error == XsollaErrorCode.NONE)
            Alert.Tell(Localization.Say(LocKey.XSOLLA_CONFIRM_ACCOUNT, PlayerText.Quote(email)));
        else
            Refused(call, error);
    }));

    private void AskForEmail()
    {
        ResetPasswordViewController resetPasswordViewController = Screens.Get<ResetPasswordViewController>();
        // SetListener keeps a single listener, so opening the page repeatedly doesn't send several
        // requests for one address.
        resetPasswordViewController.OnResetPassword.SetListener(ResetPassword);
        Present(resetPasswordViewController);
    }

    private void ResetPassword(string email) => CallServer(call => Social.ResetPasswordWithXsolla(email, error =>
    {
        if (call.Succeeded(error == XsollaErrorCode.NONE, LocKey.RESET_PASSWORD_ERROR))
            ToastViewController.Instance.Show(LocKey.RESET_PASSWORD_SUCCESS);
    }));

    /// <summary>
    /// An unknown error ends the call without an alert. The others have a text of their own.
    /// </summary>
    private static void Refused(ServerCall call, XsollaErrorCode error)
    {
        call.End();
        if (error != XsollaErrorCode.UNKNOWN_ERROR)
            Alert.Tell(GetXsollaErrorLockey(error));
    }

    private void OnAuthenticated(ServerCall call, AuthServiceResult result)
    {
        if (call.Succeeded(result))
            Done();
    }

    private void OnRegistered(ServerCall call, AuthServiceResult result, SocialPlatform platform)
    {
        if (call.Succeeded(result))
            Registered(platform);
    }

    /// <summary>
    /// Used by the silent sign-in as well, so that each new account is logged once with its
    /// platform, in lower case such as "google_play".
    /// </summary>
    private void Registered(SocialPlatform platform)
    {
        Done();
        AnalyticsController.Instance.LogEvent(AnalyticsController.USER_REGISTERED_EVENT,
            new() { [AnalyticsController.SOCIAL_PLATFORM] = platform.ToString().ToLowerInvariant() });
    }

    private void Done()
    {
        // Listeners run while the sign-in is still open, and it closes after them.
        authenticatedEvent.Invoke();
        Close();
    }
}
