using static EmberAndOath.Client.SocialNetworkManager;

namespace EmberAndOath.Client;

/// <summary>Gets this machine a session. It stays open after every failure, and closes only when there is one.</summary>
public sealed class AuthenticateViewController : UIModalViewController<AuthenticatePanelView>
{
    public Signal authenticatedEvent = new();

    // What was typed doesn't outlast the sign-in, and the next one is in the language of its day.
    public AuthenticateViewController() : base(view => AuthenticateLayout.Build(view, Offers)) => destroyOnSceneChange = true;

    private static SocialNetworkManager Social => SocialNetworkManager.Instance;

    private static AlertViewController Alert => AlertViewController.Instance;

    /// <summary>A player whom the platform knows gets in, with a new account if need be, and never sees this screen.</summary>
    public void TrySilentGooglePlayLoginOrOpen() => CallServer(call => Social.LoginWithGooglePlay(silently: true, callback: who =>
    {
        WayIn way = WayIn.Of(SocialPlatform.GOOGLE_PLAY);
        if (who == null)
        {
            GoOn(Open);
            return;
        }

        way.Authenticate(who, known =>
        {
            if (known == AuthServiceResult.SUCCESS)
                GoOn(Done);
            else
                way.Register(who, result => GoOn(result == AuthServiceResult.SUCCESS ? () => Registered(way.Platform) : Open));
        });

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

    /// <summary>Only a list of ways closes: there is nothing behind the sign-in.</summary>
    public override void HandleNavigationBack()
    {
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

    private void LogIn(WayIn way) => Identify(way, (call, who) => way.Authenticate(who, result => OnAuthenticated(call, result)));

    private void NewGame(WayIn way) => AskForConsent(() => Identify(way, (call, who) => Register(call, way, who)));

    private void Continue(WayIn way) => Identify(way, (call, who) => way.Authenticate(who, result =>
    {
        if (result != AuthServiceResult.ACCOUNT_NOT_FOUND)
        {
            OnAuthenticated(call, result);
            return;
        }

        call.End();
        AskForConsent(() => CallServer(next => Register(next, way, who)));
    }));

    private void Identify(WayIn way, Action<ServerCall, Identity> then) => CallServer(call => way.Identify(who =>
    {
        if (who == null)
            call.Succeeded(false, way.Failure);
        else
            then(call, who);
    }));

    private void Register(ServerCall call, WayIn way, Identity who) => way.Register(who, result => OnRegistered(call, result, way.Platform));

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

        AuthService.AuthenticateWithXsolla(token!, known =>
        {
            if (known == AuthServiceResult.ACCOUNT_NOT_FOUND)
                AuthService.RegisterWithXsolla(token!, Constants.PROTOCOL_VERSION, result => OnRegistered(call, result, SocialPlatform.XSOLLA));
            else
                OnAuthenticated(call, known);
        });
    }));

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
        resetPasswordViewController.destroyOnSceneChange = true;
        resetPasswordViewController.OnResetPassword.SetListener(ResetPassword);
        Present(resetPasswordViewController);
    }

    private void ResetPassword(string email) => CallServer(call => Social.ResetPasswordWithXsolla(email, error =>
    {
        if (call.Succeeded(error == XsollaErrorCode.NONE, LocKey.RESET_PASSWORD_ERROR))
            ToastViewController.Instance.Show(LocKey.RESET_PASSWORD_SUCCESS);
    }));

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

    private void Registered(SocialPlatform platform)
    {
        Done();
        AnalyticsController.Instance.LogEvent(AnalyticsController.USER_REGISTERED_EVENT,
            new() { [AnalyticsController.SOCIAL_PLATFORM] = platform.ToString().ToLowerInvariant() });
    }

    private void Done()
    {
        authenticatedEvent.Invoke();
        Close();
    }
}
