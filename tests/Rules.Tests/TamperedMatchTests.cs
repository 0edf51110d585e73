/*
 * Feeds false data to the rules: a luck modifier outside the accepted range must be refused both
 * by FindFault and on reading the written match, and a seeded run of 1000 forged lists must reach
 * its report.
 */
using EmberAndOath.Tools.Match;

namespace EmberAndOath.Rules.Tests;

public sealed class TamperedMatchTests : IDisposable
{
    public void Dispose() => RulesHost.Reset();

    [Theory]
    [InlineData(-0.1f)]
    [InlineData(1.1f)]
    [InlineData(float.NaN)]
    public void A_match_whose_fights_would_hardly_end_is_refused(float luckModifier)
    {
        Game game = TestMatch.Create(TestMatch.Settings(players: 2));
        game.gameSettings.luckModifier = luckModifier;
        Assert.NotNull(game.FindFault());
        Assert.Throws<InvalidDataException>(() => Game.Read(game.Write(), TestMatch.Ring()));
    }

    // tools/Match --tamper 100000 plays the long version.
    [Fact]
    public void Forged_moves_neither_break_a_match_nor_bring_troops_from_nothing()
    {
        // RulesHost.Random is static, so the seed makes the run repeatable and Dispose has to
        // reset it.
        RulesHost.Random = new Random(3);
        Assert.Contains("forged lists", TamperedMatches.Play(new MatchMaker(new MatchOptions()), lists: 1000));
    }
}
