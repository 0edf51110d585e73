namespace EmberAndOath.Client;

/// <summary>The data of one row of an <see cref="InfiniteScroll{TItem, TEntry}"/>.</summary>
public interface InfiniteScrollEntry
{
    /// <summary>The index of its row, from 0.</summary>
    int GetPosition();
}
