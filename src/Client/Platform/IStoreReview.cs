namespace EmberAndOath.Client;

/// <summary>
/// The store's own dialog to rate the game. The store decides whether it is shown, and doesn't tell the game the rating.
/// </summary>
public interface IStoreReview
{
    /// <summary>Calls back on the main thread, with the name of an error or null.</summary>
    void Request(Action<string?> done);

    /// <inheritdoc cref="Request"/>
    void Launch(Action<string?> done);
}

/// <summary>Reports success, but shows nothing.</summary>
public sealed class SilentStoreReview : IStoreReview
{
    public void Request(Action<string?> done) => done(null);

    public void Launch(Action<string?> done) => done(null);
}
