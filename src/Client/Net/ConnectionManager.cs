using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Connects to the server in several steps, and tries again after failures. The latest caller of <see cref="ConnectionRequest"/>
/// is told of each step up to the first final result; to hear of later attempts it has to call again.
/// </summary>
public sealed class ConnectionManager : Singleton<ConnectionManager>
{
    public const string WEBSOCKET_URL = "/api/server/ws";

    /// <summary>Seconds between a failure and the next attempt.</summary>
    public const float RESTART_DELAY = 3;

    /// <summary>A busy server usually answers the second request, so the caller is told only when that fails as well.</summary>
    private const int MOST_FETCHES = 2;

    /// <summary>Raised after the first connection and after every reconnection.</summary>
    public Signal connectionReadyEvent = new();

    /// <summary>Raised when a ready connection was lost. The next attempt has already begun.</summary>
    public Signal connectionLostEvent = new();

    private Action<ConnectionResult>? connectionRequestCallback;
    private Routine? running;
    private float connectionDelay;
    private bool checkedVersion, authenticated;
    private int failedFetches;

    public bool IsConnected { get; private set; }

    public bool IsRunning => running != null;

    /// <summary>The number of connections so far. When it has changed, the connection was lost in the meantime.</summary>
    public int LinkNumber { get; private set; }

    private static WebSocketManager Socket => WebSocketManager.Instance;

    private static bool IsLinked => Socket.ConnectState == WebSocketConnectState.CONNECTED;

    public void ConnectionRequest(Action<ConnectionResult> callback)
    {
        if (IsConnected)
        {
            callback(ConnectionResult.SUCCESS);
            return;
        }

        connectionDelay = 0;
        failedFetches = 0;
        connectionRequestCallback = callback;
        running ??= StartRoutine(Connect());
    }

    /// <summary>Drops the callback, but goes on connecting.</summary>
    public void CancelConnectionRequest() => connectionRequestCallback = null;

    /// <summary>Disconnects. The next request starts with the first step again, and fetches the player's records anew.</summary>
    public void Shutdown()
    {
        Stop();
        checkedVersion = false;
        authenticated = false;
        Socket.ForgetPushes();
        InformationController.Instance.MarkAsUninitialized();
    }

    // A step that fails stops this routine, so the steps after it don't run.
    private IEnumerator Connect()
    {
        yield return null;
        for (; connectionDelay > 0; connectionDelay -= GameTime.RealDelta)
            yield return null;

        if (!checkedVersion)
            yield return CheckVersion();
        if (!authenticated)
            yield return Authenticate();
        if (!IsLinked)
            yield return LinkSocket();
        if (!InformationController.Instance.Initialized)
            yield return FetchInitialData();

        IsConnected = true;
        LinkNumber++;
        Report(TakeCaller(), ConnectionResult.SUCCESS);
        if (IsConnected)
            Guarded(connectionReadyEvent.Invoke);

        yield return Wait.Until(() => !IsLinked);
        Restart(delay: 0);
        connectionLostEvent.Invoke();
    }

    private IEnumerator CheckVersion()
    {
        Report(connectionRequestCallback, ConnectionResult.CHECKING_VERSION);
        BalancerServiceResult? answer = null;
        BalancerService.CheckVersion(result => answer = result);
        yield return Wait.Until(() => answer != null);
        checkedVersion = answer == BalancerServiceResult.SUCCESS;
        if (!checkedVersion)
        {
            Fail(answer switch
            {
                BalancerServiceResult.NEED_UPDATE => ConnectionResult.NEED_UPDATE,
                BalancerServiceResult.NO_SERVER_FOUND => ConnectionResult.NO_SERVER_FOUND,
                _ => ConnectionResult.CONNECTION_ERROR,
            });
        }
    }

    private IEnumerator Authenticate()
    {
        Report(connectionRequestCallback, ConnectionResult.AUTHENTICATING);
        authenticated = SessionCookie.Exists;
        if (!authenticated)
            Fail(ConnectionResult.NEED_AUTHENTICATION);
        yield break;
    }

    private IEnumerator LinkSocket()
    {
        Report(connectionRequestCallback, ConnectionResult.CONNECTING_SOCKET);
        WebSocketConnectState? answer = null;
        Socket.Connect(RequestManager.WebSocketUrlFor(WEBSOCKET_URL), state => answer = state);
        yield return Wait.While(() => Socket.ConnectState == WebSocketConnectState.CONNECTING);   // there is no answer if somebody disconnects
        if (Socket.WasSessionRefused)
        {
            SessionCookie.Drop();
            authenticated = false;
            Fail(ConnectionResult.NEED_AUTHENTICATION);
        }
        else if (answer != WebSocketConnectState.CONNECTED)
        {
            Fail(ConnectionResult.CONNECTION_ERROR);
        }
    }

    private IEnumerator FetchInitialData()
    {
        Report(connectionRequestCallback, ConnectionResult.FETCHING_INITIAL_DATA);
        Routine? attempt = running;
        bool isAnswered = false;
        UserModule.GetInitialData(
            PersistentData.GetString(Variables.COUNTRY_CODE, null), VersionUtils.ApplicationVersion, Localization.SelectedLanguage,
            TakePreference(Variables.PREFERRED_COLOR_TYPE, ColorType.BLUE), TakePreference(Variables.PREFERRED_SKIN_TYPE, SkinType.DEFAULT),
            (result, userInfo, gameData, rejoinMatchId, presences) =>
            {
                isAnswered = true;
                // Not after the wait below, because pushes that are handled in this frame already change these records.
                if (result == UserModuleResult.SUCCESS && running == attempt)
                    InformationController.Instance.Initialize(userInfo!, gameData!, rejoinMatchId, presences!);
            });
        yield return Wait.Until(() => isAnswered);
        if (InformationController.Instance.Initialized)
            yield break;

        failedFetches++;
        if (failedFetches < MOST_FETCHES)
            Restart(RESTART_DELAY);
        else
            Fail(ConnectionResult.CONNECTION_ERROR);
    }

    /// <summary>Gives what the player chose before there was an account, and deletes it, so that it is sent only once.</summary>
    private static T? TakePreference<T>(string key, T usual) where T : struct, Enum
    {
        if (!PersistentData.HasKey(key))
            return null;
        string name = PersistentData.GetString(key, usual.ToString());
        PersistentData.DeleteKey(key);
        PersistentData.Save();
        return Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : null;
    }

    // The caller is told last, because it may request the next connection at once.
    private void Fail(ConnectionResult result)
    {
        Action<ConnectionResult>? caller = TakeCaller();
        // Trying again is useless while nobody is signed in, and where no server is configured.
        if (result == ConnectionResult.NEED_AUTHENTICATION || !ServiceSettings.Current.HasServer)
            Stop();
        else
            Restart(RESTART_DELAY);
        Report(caller, result);
    }

    private void Restart(float delay)
    {
        Stop();
        connectionDelay = delay;
        running ??= StartRoutine(Connect());
    }

    private void Stop()
    {
        IsConnected = false;
        running?.Stop();
        running = null;
        Socket.Disconnect();
    }

    private Action<ConnectionResult>? TakeCaller()
    {
        Action<ConnectionResult>? caller = connectionRequestCallback;
        connectionRequestCallback = null;
        return caller;
    }

    private static void Report(Action<ConnectionResult>? caller, ConnectionResult result) => Guarded(() => caller?.Invoke(result));

    /// <summary>Logs a listener's exception, which would otherwise end the routine that watches the connection.</summary>
    private static void Guarded(Action tell)
    {
        try
        {
            tell();
        }
        catch (Exception error)
        {
            Log.Error("A listener of the connection failed", error);
        }
    }
}
