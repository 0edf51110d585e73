/*
 * Checks the queue of MainThread: posted work waits for RunPosted, keeps its order, and an
 * exception in one piece neither stops the next nor reaches the caller.
 */
namespace EmberAndOath.Engine.Tests;

public class MainThreadTests
{
    [Fact]
    public void Posted_work_runs_in_order_and_a_failure_stops_only_itself()
    {
        var done = new List<int>();
        // The queue is static, so work left in it would run here too.
        MainThread.Clear();
        MainThread.Post(() => done.Add(1));
        MainThread.Post(() => throw new InvalidOperationException("for a test"));
        // Work posted while the queue runs waits for the next run, hence 3 is missing after the
        // first one.
        MainThread.Post(() => MainThread.Post(() => done.Add(3)));
        MainThread.Post(() => done.Add(2));

        MainThread.RunPosted();
        Assert.Equal([1, 2], done);
        MainThread.RunPosted();
        Assert.Equal([1, 2, 3], done);
    }
}
