using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

// The chosen language, the log and the player's data exist once in a process. So tests run one at a time, in several processes.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("EmberAndOath.Client.Tests.SideBySideFramework", "Client.Tests")]

namespace EmberAndOath.Client.Tests;

/// <summary>Finds tests as usual, and lets a <see cref="SideBySideExecutor"/> run them.</summary>
public sealed class SideBySideFramework(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new SideBySideExecutor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);
}
