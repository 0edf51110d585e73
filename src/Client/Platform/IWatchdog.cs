namespace EmberAndOath.Client;

/// <summary>Reports when the main thread no longer answers.</summary>
public interface IWatchdog
{
    /// <summary>Takes the place of an earlier one.</summary>
    void Create();

    void Start();

    /// <summary>Stalls the main thread, to see the report.</summary>
    void GenerateAnrOnMainThreadTest();
}

/// <summary>Asks the main thread for a sign of life every few seconds, and writes to the log when none came.</summary>
public sealed class LocalWatchdog : IWatchdog
{
    private static readonly TimeSpan PATIENCE = TimeSpan.FromSeconds(5);

    private Timer? timer;
    private volatile bool isWaiting, isReported;

    public void Create()
    {
        timer?.Dispose();
        isWaiting = isReported = false;
        timer = new Timer(_ => Ask());
    }

    public void Start() => timer?.Change(PATIENCE, PATIENCE);

    public void GenerateAnrOnMainThreadTest() => Thread.Sleep(3 * PATIENCE);

    private void Ask()
    {
        if (!isWaiting)
        {
            isWaiting = true;
            MainThread.Post(() => isWaiting = isReported = false);
        }
        else if (!isReported)
        {
            isReported = true;
            // To the console only: the log's listeners need the main thread.
            Log.WriteToConsole(LogLevel.WARNING, $"The game hasn't responded for {PATIENCE.TotalSeconds} seconds");
        }
    }
}
