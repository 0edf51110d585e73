/*
 * Swaps the static Log.Write for a collector, checks that Log.Warning reaches it, and puts the
 * former delegate back.
 */
namespace EmberAndOath.Engine.Tests;

public class LogTests
{
    [Fact]
    public void A_listener_hears_every_line()
    {
        var lines = new List<string>();
        Action<LogLevel, string> before = Log.Write;
        Log.Write = (level, line) => lines.Add($"{level} {line}");
        Log.Warning("no picture");
        Log.Write = before;
        Assert.Equal(["WARNING no picture"], lines);
    }
}
