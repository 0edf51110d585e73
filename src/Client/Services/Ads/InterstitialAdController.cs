/*
 * Puts a chain of checks in front of full-screen advertisements and leaves the showing itself to
 * AdController. ShowInterstitial asks FindReasonToSkip first and only then looks for a provider
 * that has one available. When an advertisement is over, the earliest time for the next goes into
 * PersistentData, where the next check reads it, so the pause also holds after a restart.
 */
namespace EmberAndOath.Client;

/// <summary>Shows a full-screen advertisement after a match.</summary>
public sealed class InterstitialAdController : Singleton<InterstitialAdController>
{
    /// <summary>Seconds that must pass between two advertisements.</summary>
    public const float INTERSTITIAL_DELAY_S = 300;

    private static long Now => TimeUtils.GetTimestamp(withOffset: true);

    /// <summary>Calls back in every case, at once when no advertisement is shown.</summary>
    public void ShowInterstitial(Action? callback)
    {
        string? reason = FindReasonToSkip();
        if (reason is not null || !AdController.Instance.IsInterstitialAvailable(out AdProvider? provider))
        {
            Log.Info($"Skip interstitial ({reason ?? "not available"})");
            callback?.Invoke();
            return;
        }

        Log.Info("Show interstitial");
        AdController.Instance.ShowInterstitial(provider, ecpm =>
        {
            AnalyticsController.Instance.LogEvent(AnalyticsController.INTERSTITIAL_AD, new() { [AnalyticsController.ECPM] = ecpm });
            // The pause counts from the end of the advertisement, not from its start. The cast
            // makes 300 a whole number first, because a sum in float would round a large
            // timestamp.
            PersistentData.SetLong(Variables.NEXT_INTERSTITIAL_UTC, Now + (long)INTERSTITIAL_DELAY_S * ServerClock.SECOND);
            PersistentData.Save();
            callback?.Invoke();
        });
    }

    /// <summary>
    /// The first rule that applies gives the reason, and null means go ahead. With no stored time
    /// the default 0 lets the time rule pass.
    /// </summary>
    private static string? FindReasonToSkip() =>
        InformationController.SignedInUser is not { } user ? AdRules.OFFLINE
        : user.economyInfo.vipSubscriptionActive.Value ? AdRules.VIP
        : !AdRules.HasRequiredWins(user) ? AdRules.REQUIRED_MATCHES
        : PersistentData.GetLong(Variables.NEXT_INTERSTITIAL_UTC, 0) > Now ? "time"
        : Data.Instance.gameContext is GameContext.TUTORIAL or GameContext.REPLAY or GameContext.LIVE ? "context"
        : !AdController.Instance.PlatformSupportsAds() ? AdRules.UNSUPPORTED
        : null;
}
