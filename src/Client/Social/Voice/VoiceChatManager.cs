/*
 * Takes the player from a request to log in to a session with the voice service, and back out
 * again. Login needs Initialize first; it then passes through the permission to record, a token
 * from the game's server and a session whose state changes raise the events. The answers arrive
 * later, so loginAttempt and loginSession say which request and which session still count.
 * Failures end in FailLogin, and DropSessions returns the shared state to logged out.
 */
using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>
/// Puts the player into one voice channel at a time, with tokens from the game's server. <see cref="VoiceCall"/> decides which.
/// </summary>
public sealed partial class VoiceChatManager : Singleton<VoiceChatManager>
{
    public Signal OnLoginSuccess = new();
    public Signal<VoiceChatError> OnLoginError = new();
    public Signal OnLogout = new();
    public Signal OnJoinChannelSuccess = new();
    public Signal<VoiceChatError> OnJoinChannelError = new();
    public Signal<string> OnLeaveChannel = new();
    public Signal<long, bool> OnSpeech = new();

    /// <summary>Raised when others may have come to the channel or left it.</summary>
    public Signal OnCompanyChanged = new();

    /// <summary>Raised when a login or a join is called off before it has succeeded, where the other events stay silent.</summary>
    public Signal OnAttemptDropped = new();

    /// <summary>
    /// Ends whenever the session is dropped or replaced, so OnLoginStateChanged hears only the
    /// current session and can rely on loginSession being set.
    /// </summary>
    private readonly Lifetime whileListeningToLogin = new();
    private string endpoint = "", domain = "", issuer = "";
    private IVoiceClient? client;
    private IVoiceLogin? loginSession;
    private long userId;
    /// <summary>
    /// The first is set from the request for the permission until the game regains focus. The
    /// second makes a later check without the permission report an error instead of explaining it
    /// again.
    /// </summary>
    private bool checkingPermissions, askedPermissions;

    // Identifies the latest request for a token, so that answers to earlier ones are ignored.
    private object? loginAttempt;

    public bool Initialized => client is { Initialized: true };
    public bool IsFetchingLoginAccessToken => loginAttempt is not null;
    public bool IsLoggingIn => loginSession is { State: VoiceLoginState.LOGGING_IN };
    public bool IsLoggedIn => Initialized && loginSession is { State: VoiceLoginState.LOGGED_IN };

    /// <summary>Whether a login or a join is under way.</summary>
    public bool IsBusy => IsFetchingLoginAccessToken || IsLoggingIn || IsFetchingChannelAccessToken || IsConnectingToChannel;

    public VoiceDevices? AudioInputDevices => client?.AudioInputDevices;
    public VoiceDevices? AudioOutputDevices => client?.AudioOutputDevices;

    /// <summary>Has no effect if the service has been initialized already.</summary>
    public void Initialize(string endpoint, string domain, string issuer)
    {
        if (client is not null)
            return;

        (this.endpoint, this.domain, this.issuer) = (endpoint, domain, issuer);
        Note("initialize");
        client = PlatformServices.Voice;
        client.Initialize(ducksOtherSounds: false);
    }

    public void Uninitialize()
    {
        Note("uninitialize");
        // The listener ends before the service shuts down, so state changes caused by that don't
        // reach OnLoginStateChanged.
        DropSessions();
        client?.Uninitialize();
        client = null;
    }

    public void Login(long userId)
    {
        // A session that is still logging in or out matches no branch, and the call does nothing.
        // While only the token is being fetched there is no session yet, so a second call requests
        // a new token that replaces the first.
        if (!Initialized)
        {
            FailLogin("cannot login when not initialized");
        }
        else if (loginSession is null)
        {
            this.userId = userId;
            CheckPermissions();
        }
        else if (IsLoggedIn)
        {
            OnLoginSuccess.Invoke();
        }
    }

    public void Logout()
    {
        LeaveChannel();
        IVoiceLogin? session = loginSession;
        // Both flags and the session must be read before DropSessions clears what they depend on.
        // Since it also ends the listener, session.Logout can't raise OnLogout a second time.
        bool wasLoggedIn = IsLoggedIn;
        bool wasLoggingIn = IsBusy;
        DropSessions();
        session?.Logout();
        if (wasLoggedIn)
        {
            Note("logout");
            OnLogout.Invoke();
        }
        else if (wasLoggingIn)
        {
            OnAttemptDropped.Invoke();
        }
    }

    protected override void Start()
    {
        WhileAlive.Listen(GameLoop.Paused, OnPaused);
        WhileAlive.Listen(GameLoop.FocusChanged, OnFocusChanged);
    }

    private void OnPaused(bool isPaused)
    {
        // checkingPermissions survives this logout, so a login waiting for the permission goes on
        // when focus returns, even if the request paused the game.
        if (isPaused)
            Logout();
    }

    private void OnFocusChanged(bool hasFocus)
    {
        if (!hasFocus || !checkingPermissions)
            return;

        // Regaining focus is taken as the answer to the request. The flag must be cleared first,
        // or CheckPermissions would return at once.
        checkingPermissions = false;
        CheckPermissions();
    }

    private void CheckPermissions()
    {
        if (checkingPermissions)
            return;

        if (PlatformServices.Permissions.IsGranted(IPermissions.RECORD_AUDIO))
            FetchLoginToken();
        else if (askedPermissions)
            OnLoginError.Invoke(VoiceChatError.PERMISSION_REQUIRED);
        else
            ExplainPermission();
    }

    private void ExplainPermission()
    {
        AlertButton allow = AlertButton.Ok(() =>
        {
            // Set before the request, so that a change of focus during it is noticed.
            checkingPermissions = true;
            askedPermissions = true;
            PlatformServices.Permissions.Request(IPermissions.RECORD_AUDIO);
        }, closeAlert: true);
        AlertViewController.Instance.Show(
            LocKey.RECORD_AUDIO_DESCRIPTION, [allow, AlertButton.Cancel(null, closeAlert: true)], backButtonCloses: false);
    }

    private void FetchLoginToken()
    {
        var attempt = new object();
        loginAttempt = attempt;
        VoiceChatService.GetLoginAccessToken((result, token) =>
        {
            // If Login runs twice before an answer, the second object replaces the first, and the
            // first answer is ignored. After DropSessions the field is null, which matches no
            // attempt.
            if (attempt != loginAttempt)
                return;

            loginAttempt = null;
            if (result == VoiceChatServiceResult.SUCCESS)
                BeginLogin(token!);
            else
                FailLogin("failed to get access token to login");
        });
    }

    private void BeginLogin(string token) => Attempt(FailLogin, () =>
    {
        whileListeningToLogin.End();
        IVoiceLogin session = client!.GetLoginSession(AccountOf(userId));
        // Assigned before listening, because BeginLogin may change the state at once and the
        // listener reads this field.
        loginSession = session;
        whileListeningToLogin.Listen(session.StateChanged, OnLoginStateChanged);
        session.BeginLogin(endpoint, token, reason =>
        {
            // A failure of a session that was dropped or replaced must not end the current one.
            if (session == loginSession)
                FailLogin($"failed to login: {reason}");
        });
    });

    private void OnLoginStateChanged()
    {
        Note("detecting login session change");
        switch (loginSession!.State)
        {
            // Reached when the session ends without a call to Logout, which stops listening
            // beforehand.
            case VoiceLoginState.LOGGED_OUT:
                Note("logged out");
                DropSessions();   // Login starts no new session while the old one exists
                OnLogout.Invoke();
                break;
            case VoiceLoginState.LOGGED_IN:
                Note("connected to voice server and logged in");
                OnLoginSuccess.Invoke();
                break;
            default:
                Note(IsLoggingIn ? "logging in" : "logging out");
                break;
        }
    }

    private void FailLogin(string reason)
    {
        Log.Error($"VoiceChatManager: {reason}");
        // Comes before the event, so that a handler can call Login again and find no old session.
        DropSessions();
        OnLoginError.Invoke(VoiceChatError.CONNECTION_ERROR);
    }

    private void DropSessions()
    {
        // Clears only what is remembered here. Logging out of the service is up to Logout, which
        // keeps its own reference to the session.
        DropChannel();
        whileListeningToLogin.End();
        loginSession = null;
        loginAttempt = null;
        ChannelId = null;
    }

    private VoiceId AccountOf(long userId) => new(issuer, userId.ToString(CultureInfo.InvariantCulture), domain);

    // Reports only the type of an exception, because its message may contain a token.
    private static void Attempt(Action<string> fail, Action step)
    {
        // Catches only what the step throws while it runs; later failures arrive through the
        // callback given to the session.
        try
        {
            step();
        }
        catch (Exception error)
        {
            fail($"the service failed with {error.GetType().Name}");
        }
    }

    private static void Note(string what) => Log.Info($"VoiceChatManager: {what}");
}
