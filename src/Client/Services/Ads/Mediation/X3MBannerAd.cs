/*
 * Wraps the single banner that X3MAdProvider creates, hides and shows on request. Loading and the
 * handling of reports come from AdUnit, which updates the shared state before it calls On. Whether
 * Ad is null decides what Show does: a failed load destroys the advertisement, while closing or a
 * failed display keeps it for the next Show.
 */
namespace EmberAndOath.Client;

/// <summary>
/// A banner is loaded once, then shown and hidden many times. If loading has failed, the next <see cref="Show"/> tries again.
/// </summary>
public sealed class X3MBannerAd(string placementId) : AdUnit(AdFormat.BANNER, placementId)
{
    public void Show()
    {
        if (Ad is null)
            Load();
        else
            ShowAd();
    }

    public void Hide()
    {
        if (Ad is not null)
            ServiceCall.Try(Ad.Hide);
        // Set here without waiting for a report, so that the provider stops counting the banner as
        // displayed at once.
        displayingAd = false;
    }

    protected override void OnLoading() => Log.Info("[X3M] Banner: Load");

    protected override string DescribeWait(bool isReset) => $"[X3M] Banner: {(isReset ? "reset" : "Set load")} wait time {WaitTime}";

    protected override void On(AdEvent report)
    {
        switch (report)
        {
            case AdEvent.Loaded:
                Log.Info("[X3M] Banner ad loaded");
                break;
            case AdEvent.FailedToLoad failure:
                Log.Error($"[X3M] Banner ad failed to load. Reason: {failure.Message} ");
                // Sets Ad to null. Otherwise Load would return early and the next Show could not
                // try again.
                Destroy();
                break;
            case AdEvent.FailedToShow failure:
                Log.Error($"[X3M] Banner failed to show. Reason: {failure.Message} ");
                Close();
                break;
            case AdEvent.Dismissed:
                Log.Info("[X3M] Banner ad closed");
                Close();
                break;
        }
    }

    private void Close()
    {
        displayingAd = false;
        CountFailedLoads(0);
    }
}
