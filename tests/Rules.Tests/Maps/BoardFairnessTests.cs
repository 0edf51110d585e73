/*
 * Checks that continent bonuses and missions are balanced, working only on the data and links that
 * Board reads from the map.
 */
namespace EmberAndOath.Rules.Tests;

public class BoardFairnessTests
{
    [Theory, MemberData(nameof(BoardTests.All), MemberType = typeof(BoardTests))]
    public void A_continent_that_is_bigger_and_more_open_never_pays_less(string name)
    {
        var board = new Board(name);
        // Counts links out of the region, which equal the ways in because BoardTests demands a
        // reverse for each link.
        int WaysIn(RegionData region) => board.Links().Count(link => region.territoryIds.Contains(link.From) && !region.territoryIds.Contains(link.To));

        // Both comparisons are strict, so continents with equally many territories or ways in are
        // not compared.
        foreach (RegionData hard in board.Data.regions)
            foreach (RegionData easy in board.Data.regions.Where(easy => easy.territoryIds.Count < hard.territoryIds.Count && WaysIn(easy) < WaysIn(hard)))
                Assert.True(hard.bonus >= easy.bonus, $"{hard.name} pays {hard.bonus}, {easy.name} {easy.bonus}");
    }

    // The tutorial map has only one objective, and the map for two players has none.
    [Theory]
    [InlineData("CLASSIC_WORLD")]
    [InlineData("EUROPEAN_THEATER")]
    [InlineData("OPERATION_OVERLORD")]
    [InlineData("STALINGRAD")]
    [InlineData("BATTLE_OF_THE_BULGE")]
    [InlineData("LARGE_WORLD")]
    [InlineData("PACIFIC_THEATER")]
    [InlineData("RETRO")]
    public void Six_players_get_six_missions_that_ask_for_about_as_much(string name)
    {
        MapData map = new Board(name).Data;
        // A positive count asks for that many territories, otherwise the whole region counts. With
        // 42 territories, targets of 12 and 6 give 18 / 42, about 0.43.
        double[] shares = [.. map.objectives.Select(objective => objective.conquestTargets.Sum(target =>
            target.territoryCount > 0 ? target.territoryCount : map.GetRegionData(target.regionId)!.territoryIds.Count) / (double)map.territories.Count)];

        Assert.True(shares.Length >= 6);
        Assert.All(shares, share => Assert.InRange(share, 0.34, 0.46));
    }
}
