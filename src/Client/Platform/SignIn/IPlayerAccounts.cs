namespace EmberAndOath.Client;

/// <summary>A platform's own accounts for players: Google Play Games, Game Center.</summary>
public interface IPlayerAccounts
{
    /// <summary>Null while nobody is signed in. Its e-mail address is empty when the platform doesn't give one.</summary>
    Identity? SignedIn { get; }

    /// <param name="silently">Shows no dialog, because the player hasn't chosen to sign in.</param>
    /// <param name="done">Gets the reason of a failure, or null.</param>
    void SignIn(bool silently, Action<string?> done);

    void SignOut();
}
