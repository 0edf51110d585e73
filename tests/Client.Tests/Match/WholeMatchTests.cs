using EmberAndOath.Tools.Match;

namespace EmberAndOath.Client.Tests;

public class WholeMatchTests
{
    private static readonly MapType[] MAPS = [MapType.CLASSIC_WORLD, MapType.EUROPEAN_THEATER, MapType.PACIFIC_THEATER, MapType.STALINGRAD, MapType.OPERATION_OVERLORD];

    [Fact]
    public void Fifty_matches_end_on_the_screen_as_they_do_without_one()
    {
        for (int seed = 1; seed <= 50; seed++)
        {
            MapType map = MAPS[seed % MAPS.Length];
            using var stage = new MatchStage(WatchedMatch.CreateSettings(map), seed);
            stage.StepUntil(() => stage.Game.Finished);
            Assert.Empty(stage.Errors);
            Assert.Equal(PlayAlone(map, seed), stage.Game.Write());
        }
    }

    // As tools/Match does.
    private static string PlayAlone(MapType map, int seed)
    {
        RulesHost.Random = new Random(seed);
        var setup = new MatchSetup(BuiltInMaps.Read(map), WatchedMatch.CreateSettings(map), new Dictionary<long, AIDifficulty>());
        string state = "";
        new MatchRun(setup, new ComputerPlanner(), check: false) { RoundPlayed = game => state = game.Write() }.Play();
        return state;
    }
}
