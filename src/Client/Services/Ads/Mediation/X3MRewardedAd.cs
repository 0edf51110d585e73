/*
 * Plays one rewarded video at a time and tells the caller whether the reward was earned. Show
 * stores the callback, EarnedReward sets a flag, and Dismissed starts WaitForReward, which gives a
 * late reward time to arrive before Finish answers. A failed display goes to Finish directly.
 * Finish queues the next load through FullScreenAd, so nothing may call it before the reward has
 * been settled.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <param name="host">Runs the routine that waits for the reward, which the network may report after the video has closed.</param>
public sealed class X3MRewardedAd(string name, string placementId, Component host) : FullScreenAd(AdFormat.REWARDED, placementId)
{
    private const float REWARD_WAIT_SECONDS = 2;

    private RewardedCallback? rewardedCallback;
    private bool rewardedViewed;
    private float startLoadTime;

    protected override string ExpiryNotice => "[X3M] Rewarded Ad Expired!";

    /// <summary>
    /// Tests only that an advertisement exists. The caller must check IsReady first, as
    /// X3MAdProvider does.
    /// </summary>
    public bool Show(RewardedCallback callback)
    {
        Log.Info($"[X3M] ShowRewardedVideo {name}");
        if (Ad is null)
        {
            Log.Error("[X3M] No rewarded video available");
            return false;
        }
        rewardedCallback = callback;
        // Must be reset before each video, or the reward of the last one would count for this one
        // too.
        rewardedViewed = false;
        ready = false;
        ShowAd();
        return true;
    }

    protected override void OnLoading()
    {
        startLoadTime = GameTime.RealNow;
        Log.Info($"[X3M] load rewarded ad {name} at {startLoadTime}");
    }

    protected override string DescribeWait(bool isReset) => $"[X3M] Rewarded {name}: {(isReset ? "Reset" : "Set load")} wait time {WaitTime}";

    protected override void On(AdEvent report)
    {
        switch (report)
        {
            case AdEvent.Loaded:
                Log.Info($"[X3M] loaded rewarded ad {name} at {GameTime.RealNow}. Total load time: {GameTime.RealNow - startLoadTime}");
                ready = true;
                break;
            case AdEvent.FailedToLoad failure:
                Log.Error($"[X3M] Rewarded ad {name} failed to load. Reason: {failure.Message}");
                Retry();
                break;
            case AdEvent.Showed:
                Log.Info($"[X3M] Rewarded ad {name} opened");
                break;
            case AdEvent.FailedToShow failure:
                Log.Error($"[X3M] Rewarded ad {name} failed to show: {failure.Message}");
                // Finish passes this text to the caller. AdUnit clears it at the next Loaded
                // report.
                adLoadError = failure.Message;
                Finish(isEarned: false);
                break;
            case AdEvent.EarnedReward:
                Log.Info($"[X3M] Rewarded ad {name} watched");
                rewardedViewed = true;
                break;
            case AdEvent.Dismissed:
                // The advertisement must not be destroyed yet: AdUnit drops an EarnedReward report
                // once Ad is no longer the one it belongs to.
                host.StartRoutine(WaitForReward());
                break;
            case AdEvent.Impression impression:
                Log.Info("[X3M] Rewarded impression");
                AnalyticsController.Instance.LogAdRevenue(impression.Dollars, impression.Network, AnalyticsController.REWARDED_AD);
                break;
        }
    }

    private IEnumerator WaitForReward()
    {
        Log.Info($"[X3M] Rewarded ad {name} closed. Wait For Reward");
        float closed = GameTime.RealNow;
        // A reward 0.8 seconds after closing ends the wait at once with true. Without one the wait
        // ends after 2 seconds, and the video counts as not earned.
        yield return Wait.Until(() => rewardedViewed || GameTime.RealNow - closed >= REWARD_WAIT_SECONDS);
        // Either is null when Finish has already run during the wait, and the caller must not get
        // a second answer.
        if (Ad is null || rewardedCallback is null)
        {
            Log.Info($"[X3M] Rewarded ad {name}: _WaitForReward has already been called. Panic exit.");
            yield break;
        }
        Log.Info($"[X3M] Rewarded ad {name} closed. Time: {GameTime.RealNow - closed}. Viewed: {rewardedViewed}");
        Finish(rewardedViewed);
    }

    private void Finish(bool isEarned)
    {
        Renew();
        RewardedCallback? callback = rewardedCallback;
        rewardedCallback = null;
        // The error is null for an earned reward. A video closed early has no load error, since
        // loading cleared it, so the caller gets CANCELLED.
        callback?.Invoke(isEarned, isEarned ? null : adLoadError ?? AdController.CANCELLED, Ecpm);
    }
}
