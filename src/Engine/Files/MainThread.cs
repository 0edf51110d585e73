using System.Collections.Concurrent;

namespace EmberAndOath.Engine;

/// <summary>
/// Runs what other threads post on the main thread, at the start of the next frame and in the order in which it was posted.
/// </summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> posted = new();

    public static void Post(Action work) => posted.Enqueue(work);

    /// <summary>Runs what was posted until now. What that work posts itself waits for the next frame.</summary>
    public static void RunPosted()
    {
        for (int left = posted.Count; left > 0 && posted.TryDequeue(out Action? work); left--)
        {
            try
            {
                work();
            }
            catch (Exception error)
            {
                Log.Error("Posted work failed", error);
            }
        }
    }

    /// <summary>Forgets what still waits, so that one test can't reach into the next.</summary>
    public static void Clear() => posted.Clear();
}
