namespace EmberAndOath.Local;

/// <summary>Sets the addresses of the terms and the privacy policy, which new players are asked to accept. They lead nowhere.</summary>
public sealed class PretendTerms : IPretendService
{
    public void Install() => ServiceSettings.Current = ServiceSettings.Current with
    {
        TOS_LINK = "https://game.example/terms", PRIVACY_LINK = "https://game.example/privacy",
    };
}
