using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Brings the game online, step by step, and tries again for as long as it takes. One caller at a time hears how it goes,
/// up to the first final result; whoever wants to know more asks again.
/// </summary>
public sealed class ConnectionManager : Singleton<ConnectionManager>
{
    /// <summary>Seconds between a failure and the next attempt.</summary>
    public const float RESTART_DELAY = 3;

    private Action<ConnectionResult>? connectionRequestCallback;
    private Routine? running;
    private float connectionDelay;
    private bool checkedVersion;

    public bool IsRunning => running != null;

    public void ConnectionRequest(Action<ConnectionResult> callback)
    {
        connectionDelay = 0;
        connectionRequestCallback = callback;
        if (!IsRunning)
            running = StartRoutine(Connect());
    }

    /// <summary>Goes on connecting without telling anybody.</summary>
    public void CancelConnectionRequest() => connectionRequestCallback = null;

    /// <summary>Ends everything. The next request begins with the first step.</summary>
    public void Shutdown()
    {
        Stop();
        checkedVersion = false;
        InformationController.Instance.MarkAsUninitialized();
    }

    private IEnumerator Connect()
    {
        yield return null;
        for (; connectionDelay > 0; connectionDelay -= GameTime.Delta)
            yield return null;

        if (!checkedVersion)
        {
            connectionRequestCallback?.Invoke(ConnectionResult.CHECKING_VERSION);
            yield return CheckVersion();
        }

        // There is nobody to play with yet, which is as good as no connection.
        Fail(ConnectionResult.CONNECTION_ERROR);
    }

    private IEnumerator CheckVersion()
    {
        BalancerServiceResult? answer = null;
        BalancerService.CheckVersion(result => answer = result, owner: null);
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

    // The caller is told last, when everything is ready for its next request.
    private void Fail(ConnectionResult result)
    {
        Action<ConnectionResult>? callback = connectionRequestCallback;
        connectionRequestCallback = null;
        Stop();
        if (ServiceSettings.Current.SERVICES_URL != "")   // a game without a server has nobody to wait for
        {
            connectionDelay = RESTART_DELAY;
            running = StartRoutine(Connect());
        }
        callback?.Invoke(result);
    }

    private void Stop()
    {
        running?.Stop();
        running = null;
    }
}
