/*
 * Owns the advertisements of one network and hands each request to one that can serve it.
 * Initialize starts the network, whose answer reaches OnStarted on the main thread, and that
 * starts the LoadAds routine. The routine fills the fields step by step, so until it gets there
 * they are null and the public methods answer that nothing is available. Update passes the frame
 * time to the full-screen units, which reload and expire by it.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Keeps an interstitial, a banner and three rewarded videos loaded. Shows the one of two videos that pays better, and the third only when
/// neither is ready.
/// </summary>
public sealed class X3MAdProvider : AdProvider
{
    private X3MInterstitialAd? interstitial;
    private X3MRewardedAd? rewarded1, rewarded2, rewardedBackup;
    private X3MBannerAd? banner;
    private bool loadAdsOnInit, initialized, initializing;

    private static ServiceSettings Settings => ServiceSettings.Current;

    /// <summary>
    /// Skips the videos that LoadAds has not created yet. The backup must stay last, because
    /// IsRewardedVideoAvailable takes its error from the last entry.
    /// </summary>
    private IEnumerable<X3MRewardedAd> Videos => new[] { rewarded1, rewarded2, rewardedBackup }.OfType<X3MRewardedAd>();

    public override void Initialize(bool loadAds, bool hasUserConsent)
    {
        if (initializing || initialized)
            return;
        initializing = true;
        loadAdsOnInit = loadAds;
        Log.Info($"[X3M] Start Init. Load ads: {loadAds}");
        ServiceCall.Try(() => PlatformServices.Advertising.Start(
            Settings.AD_APP_KEY, $"{InformationController.LocalUserId}", hasUserConsent, () => MainThread.Post(OnStarted)));
    }

    public override bool IsInterstitialAvailable() => interstitial is { IsReady: true };

    /// <summary>
    /// False means that nothing was shown and that the callback will not be called.
    /// </summary>
    public override bool ShowInterstitial(Action<float?> callback) => interstitial?.Show(callback) ?? false;

    public override bool IsRewardedVideoAvailable(out string? error)
    {
        bool isAvailable = Videos.Any(video => video.IsReady);
        // The backup is created first and listed last, so this is its load error. It is null while
        // the backup has not failed, and also before any video exists.
        error = isAvailable ? null : Videos.LastOrDefault()?.adLoadError;
        return isAvailable;
    }

    public override bool ShowRewardedVideo(RewardedCallback callback)
    {
        Log.Info("ShowRewardedVideo...");
        // When both pay the same, rewarded2 is taken, because it comes first here.
        X3MRewardedAd? best = new[] { rewarded2, rewarded1 }.Where(video => video is { IsReady: true }).MaxBy(video => video!.Ecpm ?? 0);
        // A video without a known price counts as 0. With rewarded1 at 4 and rewarded2 at 3,
        // rewarded1 is chosen; if only rewarded2 is ready, it wins at any price. With neither
        // ready, best is null and the backup has to pass the same readiness test.
        if ((best ?? rewardedBackup) is { IsReady: true } chosen)
            return chosen.Show(callback);
        Log.Info("No rewarded video available");
        return false;
    }

    public override bool IsDisplayingAd() => interstitial is { displayingAd: true } || Videos.Any(video => video.displayingAd);

    /// <summary>
    /// True even after a failed load, because showing the banner is what makes it load again.
    /// </summary>
    public override bool IsBannerAvailable() => banner is not null;

    public override void ShowBanner() => banner?.Show();

    public override void HideBanner() => banner?.Hide();

    public override bool IsDisplayingBanner() => banner is { displayingAd: true };

    protected override void Update()
    {
        // Failed loads are repeated only from these calls. The banner has no such timer and is
        // left out.
        interstitial?.Update(GameTime.Delta);
        rewarded1?.Update(GameTime.Delta);
        rewarded2?.Update(GameTime.Delta);
        rewardedBackup?.Update(GameTime.Delta);
    }

    private void OnStarted()
    {
        // The answer is posted and can arrive after this component was destroyed. The test of
        // initialized keeps a second answer from starting LoadAds again.
        if (!loadAdsOnInit || initialized || IsDestroyed)
            return;
        initialized = true;
        initializing = false;
        Log.Info("[X3M] Finished Init");
        StartRoutine(LoadAds());
    }

    // One after the other, beginning with the rewarded videos, because players ask for those.
    private IEnumerator LoadAds()
    {
        rewardedBackup = StartLoading(new X3MRewardedAd("backup", Settings.AD_BACKUP_PLACEMENT, this));
        rewarded1 = StartLoading(new X3MRewardedAd("rew1", Settings.AD_REWARDED_PLACEMENT, this));
        // The routine stays here until the video is ready, while Update repeats failed loads.
        // Everything below, the banner included, waits for that.
        yield return Wait.Until(() => rewarded1.IsReady);
        rewarded2 = StartLoading(new X3MRewardedAd("rew2", Settings.AD_REWARDED_PLACEMENT, this));
        yield return Wait.Until(() => rewarded2.IsReady);
        banner = StartLoading(new X3MBannerAd(Settings.AD_BANNER_PLACEMENT));
        banner.Hide();
        interstitial = StartLoading(new X3MInterstitialAd(Settings.AD_INTERSTITIAL_PLACEMENT));
        yield return Wait.Until(() => interstitial.IsReady);
        AdsLoaded = true;
    }

    private static T StartLoading<T>(T unit) where T : AdUnit
    {
        unit.Load();
        return unit;
    }
}
