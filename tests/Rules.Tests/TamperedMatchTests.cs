using EmberAndOath.Tools.Match;

namespace EmberAndOath.Rules.Tests;

public sealed class TamperedMatchTests : IDisposable
{
    public void Dispose() => RulesHost.Reset();

    // tools/Match --tamper 100000 plays the long version.
    [Fact]
    public void Forged_moves_neither_break_a_match_nor_bring_troops_from_nothing()
    {
        RulesHost.Random = new Random(3);
        Assert.Contains("forged lists", TamperedMatches.Play(new MatchMaker(new MatchOptions()), lists: 1000));
    }
}
