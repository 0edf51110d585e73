/*
 * Keeps listeners as delegates in an array and calls them in the order in which they were added.
 * The base class holds the array and swaps in a changed copy; the sealed classes add the operators
 * and an Invoke for none to four arguments. The operators change the signal in place and return
 * that same object, so += on a field or property assigns back what was already there. A property
 * that holds a signal therefore needs a setter.
 */
namespace EmberAndOath.Engine;

/// <summary>
/// An event as a public field: listeners come with <c>+=</c> and go with <c>-=</c>, one at a time or all at once.
/// A listener added twice is called twice. Listeners may come and go while the signal is raised; that counts from the
/// next time on. An error in one is logged and doesn't keep the others from hearing.
/// </summary>
public abstract class SignalBase<TListener> where TListener : Delegate
{
    // Replaced whole at every change, so that a running Invoke keeps its own.
    private protected TListener[] listeners = [];

    public int Count => listeners.Length;

    /// <summary>
    /// A round already under way still goes through the old array to its end.
    /// </summary>
    public void Clear() => listeners = [];

    private protected void Add(TListener listener) => listeners = [.. listeners, listener];

    private protected void Remove(TListener listener)
    {
        // Delegates are equal if method and target are, so the same method named again finds its
        // listener. The last match goes: A, B, A without A leaves A, B. An unknown listener gives
        // -1 and changes nothing.
        int index = Array.LastIndexOf(listeners, listener);
        if (index >= 0)
            listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
    }

    /// <summary>
    /// The entry carries the class and method of the listener, so the log tells which one failed
    /// and not just which signal was raised.
    /// </summary>
    private protected static void Report(TListener listener, Exception error) =>
        Log.Error($"{listener.Method.DeclaringType?.Name}.{listener.Method.Name}", error);
}

/// <inheritdoc cref="SignalBase{T}"/>
public sealed class Signal : SignalBase<Action>
{
    public static Signal operator +(Signal signal, Action listener)
    {
        signal.Add(listener);
        return signal;
    }

    public static Signal operator -(Signal signal, Action listener)
    {
        signal.Remove(listener);
        return signal;
    }

    public void Invoke()
    {
        // The array is read once, here. A listener that an earlier one has just removed is
        // therefore still called in this round and must be able to bear it.
        foreach (Action listener in listeners)
        {
            try
            {
                listener();
            }
            catch (Exception error)
            {
                // Caught inside the loop, so the next listener has its turn. Whoever raised the
                // signal isn't told of the error.
                Report(listener, error);
            }
        }
    }
}

/// <inheritdoc cref="SignalBase{T}"/>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public static Signal<T> operator +(Signal<T> signal, Action<T> listener)
    {
        signal.Add(listener);
        return signal;
    }

    public static Signal<T> operator -(Signal<T> signal, Action<T> listener)
    {
        signal.Remove(listener);
        return signal;
    }

    public void Invoke(T value)
    {
        // Without listeners the array is empty, not null, so raising the signal needs no check
        // first.
        foreach (Action<T> listener in listeners)
        {
            try
            {
                listener(value);
            }
            catch (Exception error)
            {
                Report(listener, error);
            }
        }
    }
}

/// <inheritdoc cref="SignalBase{T}"/>
public sealed class Signal<T1, T2> : SignalBase<Action<T1, T2>>
{
    public static Signal<T1, T2> operator +(Signal<T1, T2> signal, Action<T1, T2> listener)
    {
        signal.Add(listener);
        return signal;
    }

    public static Signal<T1, T2> operator -(Signal<T1, T2> signal, Action<T1, T2> listener)
    {
        signal.Remove(listener);
        return signal;
    }

    /// <summary>
    /// The same arguments go to each listener in turn; if one changes an object it was given, those
    /// after it see the change.
    /// </summary>
    public void Invoke(T1 first, T2 second)
    {
        foreach (Action<T1, T2> listener in listeners)
        {
            try
            {
                listener(first, second);
            }
            catch (Exception error)
            {
                Report(listener, error);
            }
        }
    }
}

/// <inheritdoc cref="SignalBase{T}"/>
public sealed class Signal<T1, T2, T3> : SignalBase<Action<T1, T2, T3>>
{
    public static Signal<T1, T2, T3> operator +(Signal<T1, T2, T3> signal, Action<T1, T2, T3> listener)
    {
        signal.Add(listener);
        return signal;
    }

    public static Signal<T1, T2, T3> operator -(Signal<T1, T2, T3> signal, Action<T1, T2, T3> listener)
    {
        signal.Remove(listener);
        return signal;
    }

    public void Invoke(T1 first, T2 second, T3 third)
    {
        foreach (Action<T1, T2, T3> listener in listeners)
        {
            try
            {
                listener(first, second, third);
            }
            catch (Exception error)
            {
                Report(listener, error);
            }
        }
    }
}

/// <inheritdoc cref="SignalBase{T}"/>
public sealed class Signal<T1, T2, T3, T4> : SignalBase<Action<T1, T2, T3, T4>>
{
    /// <summary>
    /// The left signal itself changes, so whoever else holds it gets the new listener too.
    /// </summary>
    public static Signal<T1, T2, T3, T4> operator +(Signal<T1, T2, T3, T4> signal, Action<T1, T2, T3, T4> listener)
    {
        signal.Add(listener);
        return signal;
    }

    public static Signal<T1, T2, T3, T4> operator -(Signal<T1, T2, T3, T4> signal, Action<T1, T2, T3, T4> listener)
    {
        signal.Remove(listener);
        return signal;
    }

    public void Invoke(T1 first, T2 second, T3 third, T4 fourth)
    {
        foreach (Action<T1, T2, T3, T4> listener in listeners)
        {
            try
            {
                listener(first, second, third, fourth);
            }
            catch (Exception error)
            {
                Report(listener, error);
            }
        }
    }
}
