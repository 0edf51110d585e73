namespace EmberAndOath.Client;

/// <summary>An ad network. It may call back on any thread.</summary>
public interface IAdvertising
{
    /// <param name="started">Never called where there are no advertisements.</param>
    void Start(string appKey, string userId, bool hasUserConsent, Action started);

    /// <summary>Creates an advertisement, but doesn't load it yet. A banner is shown at the bottom of the screen.</summary>
    IAd Create(AdFormat format, string placementId, Action<AdEvent> report);

    void RequestAdvertisingId(Action<AdvertisingId> answer);

    /// <summary>Lets the operating system ask the player for permission to be tracked by advertisers.</summary>
    void RequestTrackingPermission(Action answered);
}

public enum AdFormat { INTERSTITIAL, REWARDED, BANNER }

public readonly record struct AdvertisingId(string? Id, bool IsTrackingEnabled, string? Error = null);

/// <summary>Has no advertisements.</summary>
public sealed class NoAdvertising : IAdvertising
{
    public void Start(string appKey, string userId, bool hasUserConsent, Action started) { }

    public IAd Create(AdFormat format, string placementId, Action<AdEvent> report) => throw new InvalidOperationException("Not started");

    public void RequestAdvertisingId(Action<AdvertisingId> answer) => answer(new AdvertisingId(null, IsTrackingEnabled: false));

    public void RequestTrackingPermission(Action answered) => answered();
}
