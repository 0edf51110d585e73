namespace EmberAndOath.Client;

/// <summary>The network that advertisements come from. It may call back on any thread.</summary>
public interface IAdvertising
{
    /// <param name="started">Never called where there are no advertisements.</param>
    void Start(string appKey, string userId, bool hasUserConsent, Action started);

    /// <summary>One advertisement, not loaded yet. A banner stands at the bottom of the screen.</summary>
    IAd Create(AdFormat format, string placementId, Action<AdEvent> report);

    void RequestAdvertisingId(Action<AdvertisingId> answer);

    /// <summary>Has the system ask the player whether advertisers may follow them.</summary>
    void RequestTrackingPermission(Action answered);
}

public enum AdFormat { INTERSTITIAL, REWARDED, BANNER }

public readonly record struct AdvertisingId(string? Id, bool IsTrackingEnabled, string? Error = null);

/// <summary>Has none to show.</summary>
public sealed class NoAdvertising : IAdvertising
{
    public void Start(string appKey, string userId, bool hasUserConsent, Action started) { }

    public IAd Create(AdFormat format, string placementId, Action<AdEvent> report) => throw new InvalidOperationException("Not started");

    public void RequestAdvertisingId(Action<AdvertisingId> answer) => answer(new AdvertisingId(null, IsTrackingEnabled: false));

    public void RequestTrackingPermission(Action answered) => answered();
}
