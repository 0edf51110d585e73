namespace EmberAndOath.Client;

/// <summary>A network that never gets ready, so that samples show what is offered where there is one.</summary>
internal sealed class SampleAdvertising : IAdvertising
{
    public void Start(string appKey, string userId, bool hasUserConsent, Action started) { }

    public IAd Create(AdFormat format, string placementId, Action<AdEvent> report) => throw new InvalidOperationException("Not started");

    public void RequestAdvertisingId(Action<AdvertisingId> answer) => answer(default);

    public void RequestTrackingPermission(Action answered) => answered();
}
