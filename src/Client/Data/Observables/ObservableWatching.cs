namespace EmberAndOath.Client;

public static class ObservableWatching
{
    /// <summary>Shows a value now, and again at each change until the lifetime ends.</summary>
    public static void Watch<T>(this Lifetime lifetime, Observable<T> observable, Action<T> show)
    {
        lifetime.Listen(observable.OnValueChanged, (now, _) => show(now));
        show(observable.Value);
    }
}
