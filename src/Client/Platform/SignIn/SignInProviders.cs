namespace EmberAndOath.Client;

/// <summary>
/// The companies whose accounts can be used to sign in. The game doesn't offer those that are null. As it ships they all are, and
/// players can only be guests. All of them call back on the main thread.
/// </summary>
public sealed record SignInProviders
{
    public IFacebook? Facebook { get; init; }
    public IPlayerAccounts? GooglePlay { get; init; }
    public IPlayerAccounts? GameCenter { get; init; }
    public IAppleSignIn? Apple { get; init; }
    public IEmailAccounts? Email { get; init; }
}
