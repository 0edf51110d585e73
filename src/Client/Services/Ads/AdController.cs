using System.Diagnostics.CodeAnalysis;

namespace EmberAndOath.Client;

/// <summary>
/// Starts the ad networks, except for VIPs, tells them whether the player has given consent, and shows their advertisements. Each kind of
/// advertisement has a controller of its own, which decides when one is due.
/// </summary>
public sealed class AdController : Singleton<AdController>
{
    /// <summary>Seconds after which a loaded advertisement expires.</summary>
    public const float EXPIRE_MAX_TIME = 3000;
    public const string UNAVAILABLE = "unavailable", CANCELLED = "cancelled";

    /// <summary>Raised before an advertisement covers the screen, which may pause the game for a long time.</summary>
    public Signal OnLeavingForAd = new();

    private AdProvider[]? providers;

    public bool AdsLoaded => providers?.Any(provider => provider.AdsLoaded) ?? false;

    public bool BannerAdQueuedOrShowing { get; private set; }

    /// <summary>Whether the settings must offer <see cref="ShowPrivacy"/>.</summary>
    public bool ArePrivacyOptionsRequired => Consent.ArePrivacyOptionsRequired;

    private static IAdConsent Consent => PlatformServices.AdConsent;

    private IEnumerable<AdProvider> EnabledProviders => providers?.Where(provider => provider.enabled) ?? [];

    public bool PlatformSupportsAds() => true;

    /// <summary>Only the first call with a signed-in player has an effect, so this player's account decides for the whole run.</summary>
    public void Initialize()
    {
        if (providers is not null || InformationController.SignedInUser is not { } user)
            return;
        providers = [.. SceneObject.GetAllBelow<AdProvider>(includeInactive: true)];
        if (user.economyInfo.vipSubscriptionActive.Value)
        {
            Log.Info("[AdController] VIP user. Do not initialize ads");
            return;
        }

        bool needsConsent = InformationController.Instance.GameData.useGoogleConsent;
        if (needsConsent)
            Ask(done => Consent.Update(isUnderAgeOfConsent: false, done), OnConsentUpdated);
        if (!needsConsent || Consent.CanRequestAds)
            InitializeProviders(hasUserConsent: true);
    }

    public bool IsDisplayingAd() => EnabledProviders.Any(provider => provider.IsDisplayingAd());

    public bool IsDisplayingBanner() => EnabledProviders.Any(provider => provider.IsDisplayingBanner());

    public bool IsInterstitialAvailable([NotNullWhen(true)] out AdProvider? provider)
    {
        provider = EnabledProviders.FirstOrDefault(each => each.IsInterstitialAvailable());
        return provider is not null;
    }

    public bool IsBannerAvailable([NotNullWhen(true)] out AdProvider? provider)
    {
        provider = EnabledProviders.FirstOrDefault(each => each.IsBannerAvailable());
        return provider is not null;
    }

    public bool IsRewardedVideoAvailable([NotNullWhen(true)] out AdProvider? provider, out string? error)
    {
        string? reason = UNAVAILABLE;
        provider = EnabledProviders.FirstOrDefault(each => each.IsRewardedVideoAvailable(out reason));
        error = reason;
        return provider is not null;
    }

    /// <summary>Calls back in every case.</summary>
    public bool ShowInterstitial(AdProvider provider, Action<float?> callback)
    {
        OnLeavingForAd.Invoke();
        if (provider.IsInterstitialAvailable() && provider.ShowInterstitial(callback))
            return true;
        callback(0);
        return false;
    }

    /// <summary>Calls back in every case.</summary>
    public void ShowRewardedVideo(AdProvider provider, RewardedCallback callback)
    {
        OnLeavingForAd.Invoke();
        SpinnerViewController.Instance.Show();
        if (!provider.ShowRewardedVideo(Finish))
            Finish(success: false, UNAVAILABLE, ecpm: null);

        void Finish(bool success, string? error, float? ecpm)
        {
            SpinnerViewController.Instance.Hide();
            callback(success, error, ecpm);
        }
    }

    public void ShowBanner(AdProvider provider)
    {
        BannerAdQueuedOrShowing = true;
        provider.ShowBanner();
    }

    public void HideBanner()
    {
        BannerAdQueuedOrShowing = false;
        foreach (AdProvider provider in EnabledProviders.Where(each => each.IsBannerAvailable()))
            provider.HideBanner();
    }

    public void ShowPrivacy() => Ask(Consent.ShowPrivacyOptions, error =>
    {
        if (error is not null)
            Log.Error($"Error showing privacy options form with error: {error}");
    });

    protected override void OnEnable() => WhileEnabled.Listen(InformationController.Instance.OnInformationInitialized, Initialize);

    /// <summary>Calls back on the main thread in every case, also when the service throws.</summary>
    private static void Ask(Action<Action<string?>> question, Action<string?> answered)
    {
        if (!ServiceCall.Try(() => question(error => MainThread.Post(() => answered(error)))))
            MainThread.Post(() => answered(UNAVAILABLE));
    }

    private void OnConsentUpdated(string? error)
    {
        if (error is null)
            Ask(Consent.ShowFormIfRequired, OnConsentDecided);
        else
            OnConsentDecided(error);
    }

    private void OnConsentDecided(string? error)
    {
        if (error is not null)
            Log.Error(error);
        InitializeProviders(hasUserConsent: error is null && Consent.CanRequestAds);
    }

    // A provider ignores every start but the first.
    private void InitializeProviders(bool hasUserConsent)
    {
        foreach (X3MAdProvider provider in providers!.OfType<X3MAdProvider>())
            provider.Initialize(loadAds: true, hasUserConsent);
    }
}
