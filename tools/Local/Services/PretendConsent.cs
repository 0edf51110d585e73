namespace EmberAndOath.Local;

/// <summary>Agrees to everything for the player. The game asks only if a test sets <see cref="ArePrivacyOptionsRequired"/>.</summary>
public sealed class PretendConsent : IPretendService, IAdConsent
{
    private bool hasAnswered;

    public bool ArePrivacyOptionsRequired { get; set; }

    public bool CanRequestAds => !ArePrivacyOptionsRequired || hasAnswered;

    /// <summary>The error with which every call ends. Null for none.</summary>
    public string? Error { get; set; }

    public int PrivacyOptionsShown { get; private set; }

    public void Install() => PlatformServices.AdConsent = this;

    void IAdConsent.Update(bool isUnderAgeOfConsent, Action<string?> done) => done(Error);

    void IAdConsent.ShowFormIfRequired(Action<string?> dismissed)
    {
        hasAnswered = true;
        dismissed(Error);
    }

    void IAdConsent.ShowPrivacyOptions(Action<string?> dismissed)
    {
        PrivacyOptionsShown++;
        dismissed(Error);
    }
}
