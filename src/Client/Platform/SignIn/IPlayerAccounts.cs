namespace EmberAndOath.Client;

/// <summary>A platform's own accounts for players: Google Play Games, Game Center.</summary>
public interface IPlayerAccounts
{
    /// <summary>None while nobody is signed in. It holds the e-mail where the platform gives one.</summary>
    Identity? SignedIn { get; }

    /// <param name="silently">The player hasn't asked for it, and must not be asked anything.</param>
    /// <param name="done">Gets why it failed, or none.</param>
    void SignIn(bool silently, Action<string?> done);

    void SignOut();
}
