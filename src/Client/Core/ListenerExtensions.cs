namespace EmberAndOath.Client;

/// <summary>For views that are filled again and again: the one new listener takes the place of all before it.</summary>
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
