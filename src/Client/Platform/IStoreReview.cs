namespace EmberAndOath.Client;

/// <summary>The store's own question about the game. The store decides whether it is shown, and keeps the answer.</summary>
public interface IStoreReview
{
    /// <summary>Both call back on the main thread: with the name of an error, or with none.</summary>
    void Request(Action<string?> done);

    /// <inheritdoc cref="Request"/>
    void Launch(Action<string?> done);
}

/// <summary>Agrees, and shows nothing.</summary>
public sealed class SilentStoreReview : IStoreReview
{
    public void Request(Action<string?> done) => done(null);

    public void Launch(Action<string?> done) => done(null);
}
