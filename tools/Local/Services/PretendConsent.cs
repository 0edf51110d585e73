namespace EmberAndOath.Local;

/// <summary>A player who agrees to everything, and is asked only where a test says that the law wants it.</summary>
public sealed class PretendConsent : IPretendService, IAdConsent
{
    private bool hasAnswered;

    public bool ArePrivacyOptionsRequired { get; set; }

    public bool CanRequestAds => !ArePrivacyOptionsRequired || hasAnswered;

    /// <summary>What the service fails with, if it is to.</summary>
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
