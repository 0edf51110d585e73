namespace EmberAndOath.Client;

/// <summary>Shows the videos that players watch for a reward. The caller has to grant the reward.</summary>
public sealed class RewardedAdController : Singleton<RewardedAdController>
{
    /// <summary>
    /// Whether a video may be offered. Without an ad network there are no videos, but the reward of an earlier one may still be waiting.
    /// </summary>
    public static bool CanOffer(string source) => PlatformServices.Advertising is not NoAdvertising || IsRewardWaiting(source);

    /// <param name="source">The place in the game that offers the video, as <see cref="AnalyticsController"/> names it.</param>
    /// <param name="callback">Called with whether the player has earned the reward.</param>
    /// <param name="owner">If it is destroyed before the video ends, the reward is kept for the next call with the same source.</param>
    public void ShowRewarded(string source, Action<bool> callback, SceneObject owner)
    {
        if (IsRewardWaiting(source))
        {
            PersistentData.DeleteKey(Variables.SKIP_AD + source);
            PersistentData.Save();
            callback(true);
        }
        else if (AdController.Instance.IsRewardedVideoAvailable(out AdProvider? provider, out string? reason))
        {
            AdController.Instance.ShowRewardedVideo(provider, OnVideoEnded);
        }
        else
        {
            Log.Error($"No ad available for {source}. Err: {reason}");
            AlertViewController.Instance.Tell(LocKey.AD_LOADING);
            Answer(false);
        }

        void OnVideoEnded(bool success, string? error, float? ecpm)
        {
            if (success)
                Report(source, ecpm);
            else
                Log.Error($"Failed to show ad for {source}. Err: {error}");
            Answer(success);
        }

        void Answer(bool isEarned)
        {
            if (!owner.IsDestroyed)
                callback(isEarned);
            else if (isEarned)
                KeepReward(source);
        }
    }

    private static bool IsRewardWaiting(string source) => PersistentData.GetBool(Variables.SKIP_AD + source, false);

    private static void KeepReward(string source)
    {
        PersistentData.SetBool(Variables.SKIP_AD + source, true);
        PersistentData.Save();
    }

    private static void Report(string source, float? ecpm)
    {
        AnalyticsController.Instance.LogEvent(AnalyticsController.REWARDED_AD, new()
        {
            [AnalyticsController.STATE] = AnalyticsController.WATCHED,
            [AnalyticsController.SOURCE] = source,
            [AnalyticsController.ECPM] = ecpm,
        });
        if (ecpm is not null && InformationController.SignedInUser?.activityInfo.GetDaysAfterInstall() < 1)
            AnalyticsController.Instance.SetUserDataOnce(AnalyticsController.FIRST_REWARDED_AD_ECPM, ecpm);
    }
}
