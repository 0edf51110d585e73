namespace EmberAndOath.Client;

/// <summary>
/// Delays the events of observables while a record is being read, until all of it has been read. Otherwise, a listener that reads other
/// values of the same record could get old ones.
/// </summary>
internal static class DeferredEvents
{
    // Per thread, since records may be read on any thread.
    [ThreadStatic] private static List<Action>? delayed;

    /// <summary>Raises the event now, or after the record that is being read.</summary>
    public static void Raise(Action raise)
    {
        if (delayed is null)
            raise();
        else
            delayed.Add(raise);
    }

    /// <summary>Calls may be nested. The events are raised at the end of the outermost one.</summary>
    public static void During(Action read)
    {
        if (delayed is not null)
        {
            read();
            return;
        }

        List<Action> events = [];
        delayed = events;
        try
        {
            read();
        }
        finally
        {
            delayed = null;
            events.ForEach(static raise => raise());
        }
    }
}
