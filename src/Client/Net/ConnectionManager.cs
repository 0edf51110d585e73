using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Brings the game online, step by step, and tries again for as long as it takes. One caller at a time hears how it goes,
/// up to the first final result; whoever wants to know more asks again.
/// </summary>
public sealed class ConnectionManager : Singleton<ConnectionManager>
{
    public const string WEBSOCKET_URL = "/api/server/ws";

    /// <summary>Seconds between a failure and the next attempt.</summary>
    public const float RESTART_DELAY = 3;

    /// <summary>A server that is only busy answers the second time. After that the caller hears of it.</summary>
    private const int MOST_FETCHES = 2;

    /// <summary>After the first connection, and after each later one.</summary>
    public Signal connectionReadyEvent = new();

    /// <summary>A connection that was ready is gone. The next attempt has begun; to hear of it, request a connection.</summary>
    public Signal connectionLostEvent = new();

    private Action<ConnectionResult>? connectionRequestCallback;
    private Routine? running;
    private float connectionDelay;
    private bool checkedVersion, authenticated;
    private int failedFetches;

    public bool IsConnected { get; private set; }

    public bool IsRunning => running != null;

    /// <summary>Counts the connections. Whoever notes it sees later whether one was lost meanwhile.</summary>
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

    /// <summary>Goes on connecting without telling anybody.</summary>
    public void CancelConnectionRequest() => connectionRequestCallback = null;

    /// <summary>Ends everything. The next request begins with the first step, and fetches the player's records anew.</summary>
    public void Shutdown()
    {
        Stop();
        checkedVersion = authenticated = false;
        Socket.ForgetPushes();
        InformationController.Instance.MarkAsUninitialized();
    }

    // A step that fails stops this routine, which then never reaches the next one.
    private IEnumerator Connect()
    {
        yield return null;
        for (; connectionDelay > 0; connectionDelay -= GameTime.Delta)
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
        yield return Wait.Until(() => answer != null);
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
                // At once, so that the pushes of this frame find their records.
                if (result == UserModuleResult.SUCCESS && running == attempt)
                    InformationController.Instance.Initialize(userInfo!, gameData!, rejoinMatchId, presences!);
            });
        yield return Wait.Until(() => isAnswered);
        if (InformationController.Instance.Initialized)
            yield break;

        if (++failedFetches < MOST_FETCHES)
            Restart(RESTART_DELAY);
        else
            Fail(ConnectionResult.CONNECTION_ERROR);
    }

    /// <summary>What the player chose before there was an account. It is sent once.</summary>
    private static T? TakePreference<T>(string key, T usual) where T : struct, Enum
    {
        if (!PersistentData.HasKey(key))
            return null;
        string name = PersistentData.GetString(key, usual.ToString());
        PersistentData.DeleteKey(key);
        PersistentData.Save();
        return Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : null;
    }

    // The caller is told last, when everything is ready for its next request.
    private void Fail(ConnectionResult result)
    {
        Action<ConnectionResult>? caller = TakeCaller();
        // Waiting brings no session, and no server to a game that has none.
        if (result == ConnectionResult.NEED_AUTHENTICATION || ServiceSettings.Current.SERVICES_URL == "")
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

    /// <summary>A screen that fails must not end the routine, or nobody would watch the link any more.</summary>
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
