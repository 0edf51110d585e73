namespace EmberAndOath.Client;

/// <summary>An answer whose cancel object has gone reaches no callback. Whoever holds a spinner for it must hear of that all the same.</summary>
internal static class DroppedAnswers
{
    /// <summary>A request takes it along when it is sent.</summary>
    public static Action? Listener { get; private set; }

    /// <summary>The listener is told when the answer is dropped of any request that is sent meanwhile.</summary>
    public static void Watch(Action send, Action listener)
    {
        Action? outer = Listener;
        Listener = listener;
        try
        {
            send();
        }
        finally
        {
            Listener = outer;
        }
    }
}
