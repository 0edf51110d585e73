namespace EmberAndOath.Local;

/// <summary>Counts how often the store would have asked the player about the game.</summary>
public sealed class RecordedReviews : IPretendService, IStoreReview
{
    public int Launched { get; private set; }

    public void Install() => PlatformServices.Review = this;

    void IStoreReview.Request(Action<string?> done) => done(null);

    void IStoreReview.Launch(Action<string?> done)
    {
        Launched++;
        done(null);
    }
}
