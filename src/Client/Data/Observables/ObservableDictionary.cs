/*
 * Hides the base methods for adding and removing in order to raise events after the change. The
 * indexer and Clear raise none, nor do calls through a base or interface reference. A read empties
 * the dictionary first, then SetChanged reports the keys once the outermost read has ended.
 */
using System.Runtime.Serialization;

namespace EmberAndOath.Client;

/// <summary>A dictionary that raises an event for each key that is added, removed or read again.</summary>
public sealed class ObservableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    public Signal<CollectionEvent, TKey> OnCollectionChanged = new();

    public new void Add(TKey key, TValue value)
    {
        base.Add(key, value);
        OnCollectionChanged.Invoke(CollectionEvent.Add, key);
    }

    public new bool Remove(TKey key)
    {
        bool isRemoved = base.Remove(key);
        if (isRemoved)
            OnCollectionChanged.Invoke(CollectionEvent.Remove, key);
        return isRemoved;
    }

    public void SetChanged()
    {
        // Copied, so that listeners may add or remove keys meanwhile.
        foreach (TKey key in Keys.ToArray())
            OnCollectionChanged.Invoke(CollectionEvent.Updated, key);
    }

    [OnDeserializing]
    private void BeforeReading(StreamingContext context) => Clear();

    [OnDeserialized]
    private void AfterReading(StreamingContext context) => DeferredEvents.Raise(SetChanged);
}
