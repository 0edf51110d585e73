namespace EmberAndOath.Client;

/// <summary>
/// A value of the player's record that screens show live. When the server sends the record anew, the observable stays and
/// only its value changes, so whoever listens keeps hearing.
/// </summary>
public abstract class Observable<T>(T value)
{
    private T val = value;
    private bool isToldLater;

    /// <summary>Raised with the new and the old value.</summary>
    public Signal<T, T> OnValueChanged = new();

    public T Value
    {
        get => val;
        set
        {
            // Where there was no text before, any news counts, even that there still is none.
            if (val is not null && EqualityComparer<T>.Default.Equals(val, value))
                return;
            T old = val;
            val = value;
            if (isToldLater)
                return;

            isToldLater = true;
            HeldNews.Tell(() => TellSince(old));
        }
    }

    public override string? ToString() => val?.ToString();

    private void TellSince(T old)
    {
        isToldLater = false;
        if (val is null || !EqualityComparer<T>.Default.Equals(val, old))
            OnValueChanged.Invoke(val, old);
    }
}
