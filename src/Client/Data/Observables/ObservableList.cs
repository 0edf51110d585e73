/*
 * Hides the base methods for adding and removing single elements, and raises an event once the
 * change is made. AddRange, Clear and the indexer raise none, nor do calls through a base or
 * interface reference. The event doesn't say which element changed, so listeners must look at the
 * list again.
 */
using System.Runtime.Serialization;

namespace EmberAndOath.Client;

/// <summary>A list that raises an event when an element is added or removed, or when the whole list is read again.</summary>
public sealed class ObservableList<T> : List<T>
{
    public Signal<CollectionEvent> OnCollectionChanged = new();

    public new void Add(T item)
    {
        base.Add(item);
        OnCollectionChanged.Invoke(CollectionEvent.Add);
    }

    public new void Insert(int index, T item)
    {
        base.Insert(index, item);
        OnCollectionChanged.Invoke(CollectionEvent.Add);
    }

    public new bool Remove(T item)
    {
        bool isRemoved = base.Remove(item);
        if (isRemoved)
            OnCollectionChanged.Invoke(CollectionEvent.Remove);
        return isRemoved;
    }

    public new void RemoveAt(int index)
    {
        base.RemoveAt(index);
        OnCollectionChanged.Invoke(CollectionEvent.Remove);
    }

    /// <summary>
    /// The serializer appends to an existing list, so old elements would otherwise stay.
    /// </summary>
    [OnDeserializing]
    private void BeforeReading(StreamingContext context) => Clear();

    [OnDeserialized]
    private void AfterReading(StreamingContext context) =>
        DeferredEvents.Raise(() => OnCollectionChanged.Invoke(CollectionEvent.Updated));
}
