namespace EmberAndOath.Local;

/// <summary>All sign-in providers, with one identity for each provider and player. They answer a frame later, because real ones take time.</summary>
public sealed class PretendSignIn : IPretendService, IAppleSignIn
{
    public PretendFacebook Facebook { get; } = new(Somebody("facebook"));
    public PretendPlayerAccounts GooglePlay { get; } = new(Somebody("google"));
    public PretendPlayerAccounts GameCenter { get; } = new(Somebody("center"));
    public PretendEmailAccounts Email { get; } = new();

    public void Install() => PlatformServices.SignIn = new SignInProviders
    {
        Facebook = Facebook, GooglePlay = GooglePlay, GameCenter = GameCenter, Apple = this, Email = Email,
    };

    void IAppleSignIn.SignIn(Action<Identity?> done) => MainThread.Post(() => done(Somebody("apple")));

    private static Identity Somebody(string provider) =>
        new($"pretend-{provider}-{Pretend.Player}", $"Commander {Pretend.Player}", $"commander{Pretend.Player}@{provider}.example");
}
