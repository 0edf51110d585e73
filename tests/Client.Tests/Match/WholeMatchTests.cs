namespace EmberAndOath.Client.Tests;

public class WholeMatchTests
{
    [Fact]
    public void A_match_plays_to_its_end()
    {
        using var stage = new MatchStage(WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD));
        stage.StepUntil(() => stage.Game.Finished);
        Assert.Empty(stage.Errors);
    }
}
