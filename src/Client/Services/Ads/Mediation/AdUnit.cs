namespace EmberAndOath.Client;

/// <summary>
/// Loads and shows one advertisement at a time. What the network reports about it is handled on the main thread, and an exception in the
/// network counts as a reported failure.
/// </summary>
public abstract class AdUnit(AdFormat format, string placementId)
{
    private int numberOfTries;

    public float? Ecpm { get; private set; }

    public string? adLoadError { get; protected set; }

    public bool displayingAd { get; protected set; }

    protected IAd? Ad { get; private set; }

    /// <summary>Seconds until the next attempt to load.</summary>
    protected float WaitTime { get; set; }

    public void Load()
    {
        if (Ad is not null)
            return;
        OnLoading();
        IAd? created = null;
        bool isLoading = ServiceCall.Try(() =>
        {
            created = PlatformServices.Advertising.Create(format, placementId, report => MainThread.Post(() =>
            {
                // Reports about an earlier advertisement mustn't change the state of the current one. Its revenue counts even then.
                if (Ad == created || report is AdEvent.Impression)
                    Handle(report);
            }));
            Ad = created;
            Ad.Load();
        });
        if (!isLoading)
            Handle(new AdEvent.FailedToLoad(AdController.UNAVAILABLE));
    }

    protected abstract void OnLoading();

    /// <summary>Called after <see cref="WaitTime"/>, <see cref="Ecpm"/> and <see cref="displayingAd"/> have been updated.</summary>
    protected abstract void On(AdEvent report);

    protected abstract string DescribeWait(bool isReset);

    protected void ShowAd()
    {
        if (!ServiceCall.Try(Ad!.Show))
            Handle(new AdEvent.FailedToShow(AdController.UNAVAILABLE));
    }

    protected void Destroy()
    {
        if (Ad is not null)
            ServiceCall.Try(Ad.Dispose);
        Ad = null;
    }

    /// <summary>Sets the wait, which grows with each failure in a row: 0, 1, 3, 7 seconds.</summary>
    protected void CountFailedLoads(int count)
    {
        numberOfTries = count;
        WaitTime = MathF.Pow(2, count) - 1;
        Log.Info(DescribeWait(isReset: count == 0));
    }

    private void Handle(AdEvent report)
    {
        switch (report)
        {
            case AdEvent.Loaded loaded:
                Ecpm = loaded.Ecpm;
                adLoadError = null;
                displayingAd = false;
                CountFailedLoads(0);
                break;
            case AdEvent.FailedToLoad failure:
                adLoadError = failure.Message;
                displayingAd = false;
                CountFailedLoads(numberOfTries + 1);
                break;
            case AdEvent.Showed:
                displayingAd = true;
                break;
        }
        On(report);
    }
}
