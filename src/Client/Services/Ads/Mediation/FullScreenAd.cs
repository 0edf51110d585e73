namespace EmberAndOath.Client;

/// <summary>An advertisement that covers the screen. Once it has been shown or has expired, the next one is loaded.</summary>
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
        else if (IsReady)
        {
            expireTimer += seconds;
            if (expireTimer <= AdController.EXPIRE_MAX_TIME)
                return;

            Log.Info(ExpiryNotice);
            expireTimer = 0;
            Renew();
        }
    }

    /// <summary>Loads the next advertisement after <see cref="AdUnit.WaitTime"/>.</summary>
    protected void Retry()
    {
        ready = false;
        displayingAd = false;
        isReloadQueued = true;
        Destroy();
    }

    /// <summary>Loads the next advertisement without a wait.</summary>
    protected void Renew()
    {
        CountFailedLoads(0);
        Retry();
    }
}
