namespace EmberAndOath.Client;

/// <summary>
/// Keeps items that are expensive to make, such as gradients. When there are too many, all are dropped, and those still in
/// use are made again.
/// </summary>
internal sealed class Cache<TKey, TItem>(int limit, Func<TKey, TItem> make) where TKey : notnull
{
    private readonly Dictionary<TKey, TItem> items = [];

    public TItem this[TKey key]
    {
        get
        {
            if (items.TryGetValue(key, out TItem? item))
                return item;
            if (items.Count == limit)
                items.Clear();
            return items[key] = make(key);
        }
    }
}
