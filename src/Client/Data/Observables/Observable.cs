namespace EmberAndOath.Client;

/// <summary>
/// A value of the player's record that raises an event when it changes. When the server sends the record again, the observable stays
/// and only its value is replaced, so listeners don't have to register again.
/// </summary>
public abstract class Observable<T>(T value)
{
    private T val = value;
    private bool isEventPending;

    /// <summary>Raised with the new and the old value.</summary>
    public Signal<T, T> OnValueChanged = new();

    public T Value
    {
        get => val;
        set
        {
            // If the old value is null, the event is raised even if the new one is null, too.
            if (val is not null && EqualityComparer<T>.Default.Equals(val, value))
                return;
            T old = val;
            val = value;
            if (isEventPending)
                return;

            isEventPending = true;
            DeferredEvents.Raise(() => RaiseIfChangedSince(old));
        }
    }

    public override string? ToString() => val?.ToString();

    private void RaiseIfChangedSince(T old)
    {
        isEventPending = false;
        if (val is null || !EqualityComparer<T>.Default.Equals(val, old))
            OnValueChanged.Invoke(val, old);
    }
}
