namespace EmberAndOath.Client;

/// <summary>
/// The banner at the bottom of the queue, the draft and the casual game. The server decides whether a fallback banner for another of our
/// games is shown behind that of the ad network.
/// </summary>
public sealed class BannerAdController : Singleton<BannerAdController>
{
    /// <summary>Built when it is first shown, and only if the settings name something to promote.</summary>
    private SceneObject? fallbackBannerGo;

    /// <summary>Whether screens must leave room for it.</summary>
    public bool BannerAdQueuedOrShowing => fallbackBannerGo is { Active: true } || AdController.Instance.BannerAdQueuedOrShowing;

    /// <param name="callback">Called when the network's banner is not shown.</param>
    public void ShowBanner(Action? callback = null)
    {
        if (FindReasonToSkip() is { } reason)
        {
            Log.Info($"Skip banner ({reason})");
            callback?.Invoke();
            return;
        }

        if (InformationController.Instance.GameData.useFallbackBanner && ServiceSettings.Current.CROSS_PROMOTION_URL.Length > 0)
        {
            fallbackBannerGo ??= FallbackBannerLayout.Build(ServiceSettings.Current.CROSS_PROMOTION_TEXT, ButtonClick_Fallback);
            fallbackBannerGo.Active = true;
        }

        if (AdController.Instance.IsBannerAvailable(out AdProvider? provider))
        {
            Log.Info("Show banner");
            AdController.Instance.ShowBanner(provider);
        }
        else
        {
            callback?.Invoke();
        }
    }

    public void HideBanner()
    {
        fallbackBannerGo?.Active = false;
        AdController.Instance.HideBanner();
    }

    public void ButtonClick_Fallback()
    {
        string page = ServiceSettings.Current.CROSS_PROMOTION_URL;
        string referrer = Uri.EscapeDataString($"utm_source={Constants.APP_ID}&utm_medium=crosspromo_settings");
        PlatformServices.Browser.Open($"{page}{(page.Contains('?') ? '&' : '?')}referrer={referrer}");
    }

    private static string? FindReasonToSkip() =>
        InformationController.SignedInUser is not { } user ? AdRules.OFFLINE
        : user.economyInfo.vipSubscriptionActive.Value ? AdRules.VIP
        : InformationController.Instance.GameData.disableBannerAds ? "disabled by server"
        : !AdRules.HasRequiredWins(user) ? AdRules.REQUIRED_MATCHES
        : !AdController.Instance.PlatformSupportsAds() ? AdRules.UNSUPPORTED
        : null;
}
