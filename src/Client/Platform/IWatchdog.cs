namespace EmberAndOath.Client;

/// <summary>Reports when the main thread no longer answers.</summary>
public interface IWatchdog
{
    /// <summary>Replaces an earlier watchdog.</summary>
    void Create();

    void Start();

    /// <summary>Blocks the main thread to test the report.</summary>
    void GenerateAnrOnMainThreadTest();
}

/// <summary>Posts a task to the main thread every few seconds, and writes a warning when it hasn't run by the next time.</summary>
public sealed class LocalWatchdog : IWatchdog
{
    private static readonly TimeSpan PATIENCE = TimeSpan.FromSeconds(5);

    private Timer? timer;
    private volatile bool isWaiting, isReported;

    public void Create()
    {
        timer?.Dispose();
        Reset();
        timer = new Timer(_ => Ask());
    }

    public void Start() => timer?.Change(PATIENCE, PATIENCE);

    public void GenerateAnrOnMainThreadTest() => Thread.Sleep(3 * PATIENCE);

    private void Reset()
    {
        isReported = false;
        isWaiting = false;
    }

    private void Ask()
    {
        if (!isWaiting)
        {
            isWaiting = true;
            MainThread.Post(Reset);
        }
        else if (!isReported)
        {
            isReported = true;
            // Only to the console, because the log's listeners need the main thread.
            Log.WriteToConsole(LogLevel.WARNING, $"The game hasn't responded for {PATIENCE.TotalSeconds} seconds");
        }
    }
}
