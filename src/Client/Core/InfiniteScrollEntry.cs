namespace EmberAndOath.Client;

/// <summary>What a long list shows in one row.</summary>
public interface InfiniteScrollEntry
{
    /// <summary>Its row, from 0.</summary>
    int GetPosition();
}
