namespace EmberAndOath.Client;

/// <summary>
/// The outside services that can say who the player is. One that is absent isn't offered, and as the game ships all are: there are
/// guests only. Each answers on the main thread.
/// </summary>
public sealed record SignInProviders
{
    public IFacebook? Facebook { get; init; }
    public IPlayerAccounts? GooglePlay { get; init; }
    public IPlayerAccounts? GameCenter { get; init; }
    public IAppleSignIn? Apple { get; init; }
    public IEmailAccounts? Email { get; init; }
}
