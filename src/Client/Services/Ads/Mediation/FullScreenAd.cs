namespace EmberAndOath.Client;

/// <summary>An advertisement that is used up by being shown, or by waiting too long, and is then loaded anew.</summary>
public abstract class FullScreenAd(AdFormat format, string placementId) : AdUnit(format, placementId)
{
    private bool isReloadQueued;

    public bool IsReady => Ad is not null && ready && !displayingAd;

    protected bool ready;

    /// <summary>Seconds spent loaded and not shown.</summary>
    protected float expireTimer;

    protected abstract string ExpiryNotice { get; }

    public void Update(float seconds)
    {
        if (isReloadQueued && WaitTime > 0)
        {
            WaitTime -= seconds;
        }
        else if (isReloadQueued)
        {
            isReloadQueued = false;
            WaitTime = 0;
            Load();
        }
        else if (IsReady && (expireTimer += seconds) > AdController.EXPIRE_MAX_TIME)
        {
            Log.Info(ExpiryNotice);
            expireTimer = 0;
            Renew();
        }
    }

    /// <summary>After the wait that failed loads have built up.</summary>
    protected void Retry()
    {
        ready = false;
        displayingAd = false;
        isReloadQueued = true;
        Destroy();
    }

    protected void Renew()
    {
        CountFailedLoads(0);
        Retry();
    }
}
