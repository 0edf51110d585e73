/*
 * Fails when the assembly that holds Game references one whose name starts with EmberAndOath.
 */
namespace EmberAndOath.Rules.Tests;

public class ArchitectureTests
{
    [Fact]
    public void The_rules_know_no_other_project_of_ours() => Assert.DoesNotContain(
        typeof(Game).Assembly.GetReferencedAssemblies(), assembly => assembly.Name!.StartsWith("EmberAndOath"));
}
