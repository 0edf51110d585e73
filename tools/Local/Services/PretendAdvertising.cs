namespace EmberAndOath.Local;

/// <summary>
/// Always has an advertisement. For one with a reward it shows a <see cref="PretendAdCard"/>. Others are over at once and banners
/// are invisible, unless a test turns them on.
/// </summary>
public sealed class PretendAdvertising : IPretendService, IAdvertising
{
    private const float ECPM = 5;

    public bool ShowsBreaks { get; set; }

    public bool ShowsBanner { get; set; }

    /// <summary>The advertisements that the game has shown, oldest first.</summary>
    public List<AdFormat> Shown { get; } = [];

    /// <summary>Null until the game has started the network.</summary>
    public bool? HasUserConsent { get; private set; }

    public AdvertisingId Id { get; set; }

    public void Install() => PlatformServices.Advertising = this;

    void IAdvertising.Start(string appKey, string userId, bool hasUserConsent, Action started)
    {
        HasUserConsent = hasUserConsent;
        started();
    }

    IAd IAdvertising.Create(AdFormat format, string placementId, Action<AdEvent> report) => new Ad(this, format, report);

    void IAdvertising.RequestAdvertisingId(Action<AdvertisingId> answer) => answer(Id);

    void IAdvertising.RequestTrackingPermission(Action answered) => answered();

    private sealed class Ad(PretendAdvertising network, AdFormat format, Action<AdEvent> report) : IAd
    {
        private Widget? banner;

        public void Load() => report(new AdEvent.Loaded(ECPM));

        public void Show()
        {
            network.Shown.Add(format);
            report(new AdEvent.Showed());
            if (format == AdFormat.BANNER)
                banner ??= network.ShowsBanner ? PretendAdCard.ShowBanner() : null;
            else if (format == AdFormat.REWARDED || network.ShowsBreaks)
                PretendAdCard.Show(End);
            else
                End(isWatched: false);
        }

        public void Hide()
        {
            banner?.SceneObject.Destroy();
            banner = null;
        }

        public void Dispose() => Hide();

        private void End(bool isWatched)
        {
            report(new AdEvent.Impression(ECPM / 1000, "pretend"));
            if (isWatched)
                report(new AdEvent.EarnedReward());
            report(new AdEvent.Dismissed());
        }
    }
}
