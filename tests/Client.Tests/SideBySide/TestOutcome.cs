/*
 * Carries the result of one test between two processes, as plain values that can be written as
 * JSON. The worker makes it with Of, and the reporting process turns it back into a message of
 * xunit with ToMessage, after finding its test by CaseId. Without Failure and SkipReason, the test
 * has passed.
 */
using Xunit.Abstractions;
using Xunit.Sdk;

namespace EmberAndOath.Client.Tests;

/// <summary>The outcome of one test, as a worker sends it to the process that reports it.</summary>
internal sealed record TestOutcome(string CaseId, string Name, decimal Seconds, string Output)
{
    public string? Failure { get; init; }

    public string? StackTrace { get; init; }

    public string? SkipReason { get; init; }

    public static TestOutcome Of(ITestResultMessage result) =>
        new(result.TestCase.UniqueID, result.Test.DisplayName, result.ExecutionTime, result.Output)
        {
            Failure = result is ITestFailed failed ? ExceptionUtility.CombineMessages(failed) : null,
            StackTrace = result is ITestFailed traced ? ExceptionUtility.CombineStackTraces(traced) : null,
            SkipReason = (result as ITestSkipped)?.Reason,
        };

    /// <summary>
    /// Stands in for a test of which no outcome arrived, so that it is reported as failed instead
    /// of missing.
    /// </summary>
    public static TestOutcome Lost(ITestCase test) =>
        new(test.UniqueID, test.DisplayName, 0, "") { Failure = "Its process ended during this test, or during one of its class before it" };

    /// <summary>
    /// The type of the exception isn't carried along, so each failure is reported as an
    /// XunitException. The arrays describe a single exception, and -1 says that it has no parent.
    /// </summary>
    public IMessageSinkMessage ToMessage(ITest test) =>
        Failure != null ? new TestFailed(test, Seconds, Output, [typeof(XunitException).FullName], [Failure], [StackTrace], [-1])
        : SkipReason != null ? new TestSkipped(test, SkipReason)
        : new TestPassed(test, Seconds, Output);
}
