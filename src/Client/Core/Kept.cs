namespace EmberAndOath.Client;

/// <summary>
/// Keeps things that are costly to make. When there are too many it forgets all of them: what is still in use is soon back,
/// and what nobody shows any more is gone.
/// </summary>
internal sealed class Kept<TKey, TItem>(int most, Func<TKey, TItem> make) where TKey : notnull
{
    private readonly Dictionary<TKey, TItem> items = [];

    public TItem this[TKey key]
    {
        get
        {
            if (items.TryGetValue(key, out TItem? item))
                return item;
            if (items.Count == most)
                items.Clear();
            return items[key] = make(key);
        }
    }
}
