using System.Runtime.Loader;

namespace EmberAndOath.Rules.Tests;

public class FirstUseTests
{
    // Loads a second copy of the library, in which nothing has been initialized yet.
    [Fact]
    public void The_win_rates_can_be_the_first_thing_that_a_program_asks_for()
    {
        Type winRates = new AssemblyLoadContext("untouched")
            .LoadFromAssemblyPath(typeof(WinRates).Assembly.Location)
            .GetType(typeof(WinRates).FullName!)!;

        Assert.NotNull(winRates.GetProperty(nameof(WinRates.Standard))!.GetValue(null));
    }
}
