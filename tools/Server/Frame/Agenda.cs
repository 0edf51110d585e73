namespace EmberAndOath.Server;

/// <summary>What is to be done later, in the order of its times.</summary>
public sealed class Agenda
{
    private readonly PriorityQueue<Entry, (long Due, long Number)> entries = new();
    private long added;

    public IDisposable Add(long due, Action action)
    {
        var entry = new Entry { Action = action };
        entries.Enqueue(entry, (due, added++));
        return entry;
    }

    public bool RunDue(long now)
    {
        bool any = false;
        for (; entries.TryPeek(out _, out (long Due, long) first) && first.Due <= now; any = true)
            entries.Dequeue().Action?.Invoke();
        return any;
    }

    private sealed class Entry : IDisposable
    {
        public Action? Action { get; set; }

        public void Dispose() => Action = null;
    }
}
