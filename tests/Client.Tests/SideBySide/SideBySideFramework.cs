using System.Reflection;
using Xunit.Abstractions;
using Xunit.Sdk;

// The chosen language, the log and the player's data are shared by a whole process. So each runs one test at a time, and there are several.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
[assembly: TestFramework("EmberAndOath.Client.Tests.SideBySideFramework", "Client.Tests")]

namespace EmberAndOath.Client.Tests;

/// <summary>Finds tests as ever, and has them run by a <see cref="SideBySideExecutor"/>.</summary>
public sealed class SideBySideFramework(IMessageSink diagnostics) : XunitTestFramework(diagnostics)
{
    protected override ITestFrameworkExecutor CreateExecutor(AssemblyName assemblyName) =>
        new SideBySideExecutor(assemblyName, SourceInformationProvider, DiagnosticMessageSink);
}
