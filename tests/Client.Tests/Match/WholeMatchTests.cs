using EmberAndOath.Tools.Match;

namespace EmberAndOath.Client.Tests;

public class WholeMatchTests
{
    private const int MATCHES = 50;
    private const long MEGABYTE = 1 << 20;

    private static readonly MapType[] MAPS = [MapType.CLASSIC_WORLD, MapType.EUROPEAN_THEATER, MapType.PACIFIC_THEATER, MapType.STALINGRAD, MapType.OPERATION_OVERLORD];

    [Fact]
    public void Fifty_matches_end_on_the_screen_as_they_do_without_one()
    {
        using var stage = new MatchStage();
        CustomInputModule.Instance!.BlockAll(CustomInputModule.Instance);   // nobody plays by hand, and looking for what lies under it takes long
        long memory = 0;
        for (int seed = 1; seed <= MATCHES; seed++)
        {
            MapType map = MAPS[seed % MAPS.Length];
            Assert.Equal(PlayAlone(map, seed), PlayOn(stage, map, seed));
            if (seed == 2 * MAPS.Length)
                memory = MeasureMemory();
        }

        Assert.InRange(MeasureMemory(), 0, memory + MEGABYTE);
    }

    private static long MeasureMemory()
    {
        Thread.Sleep(500);   // whoever decodes music learns a little later that nobody listens any more
        return GC.GetTotalMemory(forceFullCollection: true);
    }

    private static string PlayOn(MatchStage stage, MapType map, int seed)
    {
        stage.Begin(WatchedMatch.CreateSettings(map), seed);
        stage.StepUntil(() => stage.Game.Finished);
        Assert.Empty(stage.Errors);
        string state = stage.Game.Write();
        stage.Leave();
        return state;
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
