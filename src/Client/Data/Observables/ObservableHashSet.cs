using System.Runtime.Serialization;

namespace EmberAndOath.Client;

/// <summary>A set that tells what was added or removed here. Reading it again is silent.</summary>
public sealed class ObservableHashSet<T> : HashSet<T>
{
    public Signal<CollectionEvent, T> OnCollectionChanged = new();

    /// <summary>Tells also of what was there already.</summary>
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
