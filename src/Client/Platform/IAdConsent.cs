namespace EmberAndOath.Client;

/// <summary>
/// Asks the player for consent to advertisements where the law requires it. Calls back on any thread, with an error or null.
/// </summary>
public interface IAdConsent
{
    bool CanRequestAds { get; }

    /// <summary>Whether the settings must offer to change the answer.</summary>
    bool ArePrivacyOptionsRequired { get; }

    void Update(bool isUnderAgeOfConsent, Action<string?> done);

    void ShowFormIfRequired(Action<string?> dismissed);

    void ShowPrivacyOptions(Action<string?> dismissed);
}

/// <summary>Asks nothing, because no data about the player is sent to advertisers.</summary>
public sealed class NoConsentNeeded : IAdConsent
{
    public bool CanRequestAds => true;

    public bool ArePrivacyOptionsRequired => false;

    public void Update(bool isUnderAgeOfConsent, Action<string?> done) => done(null);

    public void ShowFormIfRequired(Action<string?> dismissed) => dismissed(null);

    public void ShowPrivacyOptions(Action<string?> dismissed) => dismissed(null);
}
