namespace EmberAndOath.Client;

/// <summary>An ad network, for the <see cref="AdController"/>. An eCPM is the revenue in dollars for a thousand impressions.</summary>
public abstract class AdProvider : Component
{
    /// <summary>True once the full-screen advertisements have been loaded for the first time.</summary>
    public bool AdsLoaded { get; protected set; }

    public abstract void Initialize(bool loadAds, bool hasUserConsent);

    public abstract bool IsInterstitialAvailable();

    /// <summary>Gives false when nothing is shown. Then the callback isn't called.</summary>
    public abstract bool ShowInterstitial(Action<float?> callback);

    public abstract bool IsRewardedVideoAvailable(out string? error);

    /// <inheritdoc cref="ShowInterstitial"/>
    public abstract bool ShowRewardedVideo(RewardedCallback callback);

    public abstract bool IsDisplayingAd();

    public abstract bool IsBannerAvailable();

    public abstract void ShowBanner();

    public abstract void HideBanner();

    public abstract bool IsDisplayingBanner();
}

public delegate void RewardedCallback(bool success, string? error, float? ecpm);
