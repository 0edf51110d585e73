namespace EmberAndOath.Client;

/// <summary>Replaces all listeners of a signal by one. For reused views, whose buttons are connected again for each content.</summary>
public static class ListenerExtensions
{
    public static void SetListener(this Signal signal, Action action)
    {
        signal.Clear();
        signal += action;
    }

    public static void SetListener<T>(this Signal<T> signal, Action<T> action)
    {
        signal.Clear();
        signal += action;
    }

    public static void SetListener<T1, T2>(this Signal<T1, T2> signal, Action<T1, T2> action)
    {
        signal.Clear();
        signal += action;
    }

    public static void SetListener<T1, T2, T3>(this Signal<T1, T2, T3> signal, Action<T1, T2, T3> action)
    {
        signal.Clear();
        signal += action;
    }

    public static void SetListener<T1, T2, T3, T4>(this Signal<T1, T2, T3, T4> signal, Action<T1, T2, T3, T4> action)
    {
        signal.Clear();
        signal += action;
    }
}
