/*
 * Runs batches of tests in a second process and reads their outcomes from its output. Run writes a
 * batch as one line of JSON; in the other process Serve runs it, and Answers prints a marked line
 * for each outcome and one at the end of the batch. A batch must be read to its end before the
 * next is sent, or its remaining lines would be taken for answers to the next.
 */
using System.Diagnostics;
using System.Text.Json;
using Xunit.Abstractions;
using Xunit.Sdk;
using LongLivedMarshalByRefObject = Xunit.LongLivedMarshalByRefObject;

namespace EmberAndOath.Client.Tests;

/// <summary>This assembly in another process. It reads batches of tests, one on each line, and answers with their outcomes.</summary>
internal sealed class TestWorker : IDisposable
{
    public const string WORK = "run-tests";

    // These mark the lines of the worker, among those that the tests print.
    private const string OUTCOME = "#outcome ", BATCH_DONE = "#done";

    private readonly Process process = Process.Start(new ProcessStartInfo("dotnet", [typeof(TestWorker).Assembly.Location, WORK])
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
    })!;

    /// <summary>
    /// Turns false when the output ends in the middle of a batch. The worker can't be used after
    /// that.
    /// </summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>Runs in the other process, until its input is closed.</summary>
    public static void Serve()
    {
        // The writer is taken before any test runs, so a test that redirects the console doesn't
        // divert the answers.
        var answers = new Answers(Console.Out);
        using var executor = new XunitTestFrameworkExecutor(typeof(TestWorker).Assembly.GetName(), new NoSources(), answers);
        while (Console.ReadLine() is { } batch)
        {
            ITestCase[] tests = [.. JsonSerializer.Deserialize<string[]>(batch)!.Select(executor.Deserialize)];
            foreach (ITestCase test in tests)
                _ = test.UniqueID;   // is made from the arguments when it is first read, and a run may change their types
            executor.RunTests(tests, answers, new UsualOptions());
            // RunTests may return before the tests have finished. Without this wait, the next
            // batch could run beside this one.
            answers.BatchDone.Wait();
        }
    }

    /// <summary>
    /// Nothing is sent until the result is enumerated, and the outcomes come one by one as the
    /// tests finish.
    /// </summary>
    public IEnumerable<TestOutcome> Run(IEnumerable<IXunitTestCase> batch)
    {
        process.StandardInput.WriteLine(JsonSerializer.Serialize(batch.Select(test => SerializationHelper.Serialize(test))));
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (line == BATCH_DONE)
                yield break;
            if (line.StartsWith(OUTCOME))
                yield return JsonSerializer.Deserialize<TestOutcome>(line[OUTCOME.Length..])!;
            else if (line.Length > 0)
                Console.WriteLine(line);
        }

        // Reached only if the output ended without the mark of a finished batch. The outcomes read
        // so far have been handed on already.
        IsAlive = false;
    }

    public void Dispose()
    {
        // The closed input ends the loop in Serve. Waiting first would never end, as the worker
        // would be waiting for its next batch.
        process.StandardInput.Close();
        process.WaitForExit();
        process.Dispose();
    }

    private sealed class Answers(TextWriter output) : LongLivedMarshalByRefObject, IMessageSink
    {
        public SemaphoreSlim BatchDone { get; } = new(0);

        public bool OnMessage(IMessageSinkMessage message)
        {
            // The order matters: a failed test is failure information too. What reaches the second
            // case is a failure while tidying up, which is charged to the first test concerned.
            if (message is ITestResultMessage result)
                Tell(TestOutcome.Of(result));
            else if (message is IFailureInformation tidying and IExecutionMessage { TestCases: var tests })
                Tell(TestOutcome.Lost(tests.First()) with { Failure = ExceptionUtility.CombineMessages(tidying) });
            else if (message is ITestAssemblyFinished)
                Finish();
            return true;
        }

        /// <summary>
        /// The line break in front ends whatever a test has printed without one, so that the mark
        /// stands at the start of a line. The JSON has no line breaks of its own.
        /// </summary>
        private void Tell(TestOutcome outcome) => output.WriteLine($"\n{OUTCOME}{JsonSerializer.Serialize(outcome)}");

        private void Finish()
        {
            output.WriteLine($"\n{BATCH_DONE}");
            BatchDone.Release();
        }
    }

    private sealed class NoSources : LongLivedMarshalByRefObject, ISourceInformationProvider
    {
        public ISourceInformation? GetSourceInformation(ITestCase testCase) => null;

        public void Dispose() { }
    }

    private sealed class UsualOptions : ITestFrameworkExecutionOptions
    {
        /// <summary>
        /// Most settings are nullable, and for null xunit uses its own default.
        /// </summary>
        public TValue GetValue<TValue>(string name) => default!;

        public void SetValue<TValue>(string name, TValue value) { }
    }
}
