namespace EmberAndOath.Local;

public sealed class PretendPlayerAccounts(Identity player) : IPlayerAccounts
{
    public Identity? SignedIn { get; private set; }

    /// <summary>False at first, so that a new player gets to the sign-in screen.</summary>
    public bool SignsInSilently { get; set; }

    /// <summary>The error with which every attempt fails. Null if they succeed.</summary>
    public string? Failure { get; set; }

    public void SignIn(bool silently, Action<string?> done) => MainThread.Post(() =>
    {
        string? failure = silently && !SignsInSilently ? "The player has to be asked." : Failure;
        SignedIn = failure == null ? player : null;
        done(failure);
    });

    public void SignOut() => SignedIn = null;
}
