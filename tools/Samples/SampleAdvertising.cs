namespace EmberAndOath.Client;

/// <summary>An advertising network that never starts. Samples use it because some offers are only shown if there is a network.</summary>
internal sealed class SampleAdvertising : IAdvertising
{
    public void Start(string appKey, string userId, bool hasUserConsent, Action started) { }

    public IAd Create(AdFormat format, string placementId, Action<AdEvent> report) => throw new InvalidOperationException("Not started");

    public void RequestAdvertisingId(Action<AdvertisingId> answer) => answer(default);

    public void RequestTrackingPermission(Action answered) => answered();
}
