/*
 * Shows one interstitial at a time and tells the caller when it is over. A Loaded report makes it
 * ready, Show uses it up, and a Dismissed or FailedToShow report ends in Finish, which queues the
 * next load and then calls back with the price. FullScreenAd does the waiting and the expiry in
 * Update, and AdUnit filters out reports about earlier advertisements.
 */
namespace EmberAndOath.Client;

public sealed class X3MInterstitialAd(string placementId) : FullScreenAd(AdFormat.INTERSTITIAL, placementId)
{
    private Action<float?>? interstitialCallback;

    protected override string ExpiryNotice => "[X3M] Interstitial Ad Expired!";

    public bool Show(Action<float?> callback)
    {
        if (!IsReady)
            return false;
        // Must be stored before ShowAd. If the network throws there, FailedToShow is handled at
        // once, and the callback runs before this method returns true.
        interstitialCallback = callback;
        ready = false;
        ShowAd();
        return true;
    }

    protected override void OnLoading() => Log.Info("[X3M] Interstitial: Load");

    protected override string DescribeWait(bool isReset) => $"[X3M] Insterstitial: {(isReset ? "reset" : "Set load")} wait time {WaitTime}";

    protected override void On(AdEvent report)
    {
        switch (report)
        {
            case AdEvent.Loaded:
                Log.Info("Interstitial ad loaded");
                ready = true;
                expireTimer = 0;
                break;
            case AdEvent.FailedToLoad failure:
                Log.Error($"[X3M] Interstitial ad failed to load. Reason: {failure.Message} ");
                // Keeps the wait that AdUnit has just raised, 1 second after the first failure and
                // 3 after the second. Renew would set it back to 0.
                Retry();
                break;
            case AdEvent.FailedToShow failure:
                Log.Error($"[X3M] Interstitial failed to show. Reason: {failure.Message} ");
                Finish();
                break;
            case AdEvent.Dismissed:
                Log.Info("Interstitial ad closed");
                Finish();
                break;
            case AdEvent.Impression impression:
                Log.Info("[X3M] Interstitial impression");
                AnalyticsController.Instance.LogAdRevenue(impression.Dollars, impression.Network, AnalyticsController.INTERSTITIAL_AD);
                break;
        }
    }

    private void Finish()
    {
        Renew();
        Action<float?>? callback = interstitialCallback;
        // Cleared before the call, so that one Show leads to one callback. Ecpm still holds the
        // price of the finished advertisement, since only the next Loaded report changes it.
        interstitialCallback = null;
        callback?.Invoke(Ecpm);
    }
}
