namespace EmberAndOath.Engine;

/// <summary>
/// A stretch of time, such as a component's life. Its end removes the listeners that were added for it and runs the actions
/// registered with <see cref="AtEnd"/>. It can begin again afterwards.
/// </summary>
public sealed class Lifetime
{
    private readonly List<Action> endings = [];

    public void Listen(Signal signal, Action listener)
    {
        signal += listener;
        AtEnd(() => signal -= listener);
    }

    public void Listen<T>(Signal<T> signal, Action<T> listener)
    {
        signal += listener;
        AtEnd(() => signal -= listener);
    }

    public void Listen<T1, T2>(Signal<T1, T2> signal, Action<T1, T2> listener)
    {
        signal += listener;
        AtEnd(() => signal -= listener);
    }

    public void Listen<T1, T2, T3>(Signal<T1, T2, T3> signal, Action<T1, T2, T3> listener)
    {
        signal += listener;
        AtEnd(() => signal -= listener);
    }

    public void Listen<T1, T2, T3, T4>(Signal<T1, T2, T3, T4> signal, Action<T1, T2, T3, T4> listener)
    {
        signal += listener;
        AtEnd(() => signal -= listener);
    }

    /// <summary>For listeners that don't need the signal's value.</summary>
    public void Listen<T>(Signal<T> signal, Action listener) => Listen(signal, _ => listener());

    /// <inheritdoc cref="Listen{T}(Signal{T}, Action)"/>
    public void Listen<T1, T2>(Signal<T1, T2> signal, Action listener) => Listen(signal, (_, _) => listener());

    /// <summary>Runs once, at the end. What was added last runs first.</summary>
    public void AtEnd(Action ending) => endings.Add(ending);

    /// <summary>Removes an action that is no longer needed, so that they don't pile up during a long lifetime.</summary>
    public void Forget(Action ending) => endings.Remove(ending);

    public void End()
    {
        while (endings.Count > 0)
        {
            Action ending = endings[^1];
            endings.RemoveAt(endings.Count - 1);
            ending();
        }
    }
}
