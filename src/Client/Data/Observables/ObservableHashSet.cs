using System.Runtime.Serialization;

namespace EmberAndOath.Client;

/// <summary>A set that raises an event for each element that is added or removed, but not when it is read again.</summary>
public sealed class ObservableHashSet<T> : HashSet<T>
{
    public Signal<CollectionEvent, T> OnCollectionChanged = new();

    /// <summary>Raises the event even if the set already has the element.</summary>
    public new bool Add(T element)
    {
        bool isNew = base.Add(element);
        OnCollectionChanged.Invoke(CollectionEvent.Add, element);
        return isNew;
    }

    public new bool Remove(T element)
    {
        bool isRemoved = base.Remove(element);
        if (isRemoved)
            OnCollectionChanged.Invoke(CollectionEvent.Remove, element);
        return isRemoved;
    }

    [OnDeserializing]
    private void BeforeReading(StreamingContext context) => Clear();
}
