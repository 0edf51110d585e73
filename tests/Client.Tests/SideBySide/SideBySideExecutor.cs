using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

namespace EmberAndOath.Client.Tests;

/// <summary>Hands a large run to several <see cref="TestWorker"/>s, and reports their results as if the tests had run here.</summary>
internal sealed class SideBySideExecutor(AssemblyName assembly, ISourceInformationProvider sources, IMessageSink diagnostics)
    : XunitTestFrameworkExecutor(assembly, sources, diagnostics)
{
    /// <summary>For fewer tests, warming up another process costs more than it saves.</summary>
    private const int TESTS_FOR_A_WORKER = 60;

    /// <summary>Tests of one class run together, because they may share something. But a long list would keep one worker busy alone.</summary>
    private const int LARGEST_BATCH = 16;

    private readonly RunSummary summary = new();

    protected override void RunTestCases(IEnumerable<IXunitTestCase> testCases, IMessageSink sink, ITestFrameworkExecutionOptions options)
    {
        IXunitTestCase[] all = [.. testCases];
        int workers = Math.Min(OwnProgram.AtOnce, all.Length / TESTS_FOR_A_WORKER);
        if (workers < 2 || Debugger.IsAttached)
        {
            base.RunTestCases(all, sink, options);
            return;
        }

        // Small batches first: a class with a single test is most often a long one.
        var batches = new ConcurrentQueue<IXunitTestCase[]>(all.GroupBy(test => test.TestMethod.TestClass.Class.Name)
            .SelectMany(tests => tests.Chunk(LARGEST_BATCH)).OrderBy(batch => batch.Length));
        long start = Stopwatch.GetTimestamp();
        sink.OnMessage(new TestAssemblyStarting(all, TestAssembly, DateTime.Now, $"{workers} processes", nameof(SideBySideFramework)));
        Task.WaitAll(Enumerable.Range(0, workers).Select(_ => Task.Factory.StartNew(() => Work(batches, sink), TaskCreationOptions.LongRunning)));
        decimal seconds = (decimal)Stopwatch.GetElapsedTime(start).TotalSeconds;
        sink.OnMessage(new TestAssemblyFinished(all, TestAssembly, seconds, summary.Total, summary.Failed, summary.Skipped));
    }

    private void Work(ConcurrentQueue<IXunitTestCase[]> batches, IMessageSink sink)
    {
        while (!batches.IsEmpty)
        {
            using var worker = new TestWorker();
            while (worker.IsAlive && batches.TryDequeue(out IXunitTestCase[]? batch))
            {
                ILookup<string, TestOutcome> outcomes = worker.Run(batch).ToLookup(outcome => outcome.CaseId);
                lock (summary)
                {
                    foreach (IXunitTestCase test in batch)
                        Report(test, [.. outcomes[test.UniqueID].DefaultIfEmpty(TestOutcome.Lost(test))], sink);
                }
            }
        }
    }

    // A theory whose rows can't be written as text is a single case with many outcomes.
    private void Report(IXunitTestCase testCase, TestOutcome[] outcomes, IMessageSink sink)
    {
        sink.OnMessage(new TestCaseStarting(testCase));
        foreach (TestOutcome outcome in outcomes)
        {
            var test = new XunitTest(testCase, outcome.Name);
            sink.OnMessage(new TestStarting(test));
            sink.OnMessage(outcome.ToMessage(test));
            sink.OnMessage(new TestFinished(test, outcome.Seconds, outcome.Output));
        }

        var sum = new RunSummary
        {
            Total = outcomes.Length,
            Failed = outcomes.Count(outcome => outcome.Failure != null),
            Skipped = outcomes.Count(outcome => outcome.SkipReason != null),
            Time = outcomes.Sum(outcome => outcome.Seconds),
        };
        summary.Aggregate(sum);
        sink.OnMessage(new TestCaseFinished(testCase, sum.Time, sum.Total, sum.Failed, sum.Skipped));
    }
}
