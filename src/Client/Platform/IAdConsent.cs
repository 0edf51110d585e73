namespace EmberAndOath.Client;

/// <summary>Asks the player, where the law wants it, what advertisers may know. It calls back on any thread, with an error or null.</summary>
public interface IAdConsent
{
    bool CanRequestAds { get; }

    /// <summary>Whether the settings must offer to change the answer.</summary>
    bool ArePrivacyOptionsRequired { get; }

    void Update(bool isUnderAgeOfConsent, Action<string?> done);

    void ShowFormIfRequired(Action<string?> dismissed);

    void ShowPrivacyOptions(Action<string?> dismissed);
}

/// <summary>Has nothing to ask, since nothing about the player leaves the machine.</summary>
public sealed class NoConsentNeeded : IAdConsent
{
    public bool CanRequestAds => true;

    public bool ArePrivacyOptionsRequired => false;

    public void Update(bool isUnderAgeOfConsent, Action<string?> done) => done(null);

    public void ShowFormIfRequired(Action<string?> dismissed) => dismissed(null);

    public void ShowPrivacyOptions(Action<string?> dismissed) => dismissed(null);
}
