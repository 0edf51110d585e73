namespace EmberAndOath.Client;

/// <summary>One network of advertisements, as the <see cref="AdController"/> sees it. An eCPM is dollars for a thousand showings.</summary>
public abstract class AdProvider : Component
{
    /// <summary>True once it has had one of each kind ready.</summary>
    public bool AdsLoaded { get; protected set; }

    public abstract void Initialize(bool loadAds, bool hasUserConsent);

    public abstract bool IsInterstitialAvailable();

    /// <summary>False when nothing is shown; then nobody is called.</summary>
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
