namespace EmberAndOath.Local;

/// <summary>Gives the links of the question about the terms an address, which leads nowhere.</summary>
public sealed class PretendTerms : IPretendService
{
    public void Install() => ServiceSettings.Current = ServiceSettings.Current with
    {
        TOS_LINK = "https://game.example/terms", PRIVACY_LINK = "https://game.example/privacy",
    };
}
