namespace EmberAndOath.Local;

public sealed class PretendPlayerAccounts(Identity player) : IPlayerAccounts
{
    public Identity? SignedIn { get; private set; }

    /// <summary>Off, so that a newcomer meets the sign-in.</summary>
    public bool SignsInSilently { get; set; }

    /// <summary>Why every attempt fails; none lets them succeed.</summary>
    public string? Failure { get; set; }

    public void SignIn(bool silently, Action<string?> done) => MainThread.Post(() =>
    {
        string? failure = silently && !SignsInSilently ? "The player has to be asked." : Failure;
        SignedIn = failure == null ? player : null;
        done(failure);
    });

    public void SignOut() => SignedIn = null;
}
