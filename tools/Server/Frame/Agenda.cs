/*
 * Keeps delayed actions in a queue until RunDue is called with a time that has reached theirs.
 */
namespace EmberAndOath.Server;

/// <summary>Actions that are to run later, in the order of their times.</summary>
public sealed class Agenda
{
    private readonly PriorityQueue<Entry, (long Due, long Number)> entries = new();
    private long added;

    public IDisposable Add(long due, Action action)
    {
        var entry = new Entry { Action = action };
        // The running number makes actions with the same time run in the order they were added.
        entries.Enqueue(entry, (due, added++));
        return entry;
    }

    public bool RunDue(long now)
    {
        bool any = false;
        // Looks again after each action, so one that adds another already due gets it run in this
        // call.
        while (entries.TryPeek(out _, out (long Due, long) first) && first.Due <= now)
        {
            entries.Dequeue().Action?.Invoke();
            any = true;
        }

        return any;
    }

    private sealed class Entry : IDisposable
    {
        public Action? Action { get; set; }

        /// <summary>
        /// The entry stays queued, but does nothing when its time comes.
        /// </summary>
        public void Dispose() => Action = null;
    }
}
