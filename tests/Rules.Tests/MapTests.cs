/*
 * Checks the map during a match: what linking keeps, what a change of owner clears, which borders
 * are hostile, what fog hides and whose view is shown. It also checks the map files that ship.
 * Most tests use a ring of 12 territories, on which WithNations gives the players consecutive
 * territories in the amounts listed and leaves the rest neutral. Assigning Nation.Owner does more
 * than store a player, because it also clears what belongs to the former team.
 */
namespace EmberAndOath.Rules.Tests;

public class MapTests
{
    [Fact]
    public void Linking_a_map_again_keeps_the_nations_and_takes_the_rest_from_the_definition()
    {
        var map = TestMatch.Ring();
        var game = Game.Create(map, TestMatch.Settings(players: 2));
        var nation = game.Map.GetNationWithId(1);
        nation.Troops = 9;
        // Emptied so that the continents found after Init can only come from the definition.
        game.Map.Continents = [];

        game.Map.Init(map, game);

        Assert.Equal(9, game.Map.GetNationWithId(1).Troops);
        // The ring closes, so territory 1 lies between 12 and 2.
        Assert.Equal([12, 2], nation.ConnectingNations.Select(neighbour => neighbour.NationId));
        Assert.Equal([1, 2, 3], game.Map.Continents.Select(continent => continent.ContinentId));
        Assert.Equal(
            "Nation not found for nationId 0 nations=12 mapId=ring",
            Assert.Throws<KeyNotFoundException>(() => game.Map.GetNationWithId(0)).Message);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(2, false)]
    [InlineData(null, false)]
    public void Guns_and_orders_stay_only_while_the_territory_stays_in_the_team(int? newOwner, bool kept)
    {
        // Players 1 and 3 form one team, which is why the first row keeps everything and the
        // second, with player 2, does not. A null owner makes the territory neutral and counts as
        // leaving the team.
        var game = TestMatch.WithNations(TestMatch.Settings(players: 4, teams: 2), 1, 1, 1, 1);
        var nation = game.Map.GetNationWithId(1);
        nation.ArtilleryAmmo = 6;
        nation.BlockadeDuration = 1;
        nation.GeneralKilledDuration = 1;
        nation.MilitiaTroops = 2;
        nation.HasMinefield = true;

        nation.Owner = newOwner is { } userId ? game.GetPlayerWithId(userId) : null;

        Assert.Equal(kept ? (6, 1, 1) : (0, 0, 0), (nation.ArtilleryAmmo, nation.BlockadeDuration, nation.GeneralKilledDuration));
        // Militia and mines belong to the land and stay whoever takes it.
        Assert.Equal((2, true), (nation.MilitiaTroops, nation.HasMinefield));
    }

    [Fact]
    public void Neutral_land_is_an_enemy_to_everybody_but_other_neutral_land()
    {
        // Territories 1 to 3 belong to the first player, 4 to the second and 5 to 12 to nobody.
        // Territories 1 and 12 face each other, as do 3 and 4, and 4 and 5; 2 and 6 to 11 touch
        // only their own kind.
        var game = TestMatch.WithNations(TestMatch.Settings(players: 4, teams: 2), 3, 1, 0, 0);

        Assert.Equal(
            [1, 3, 4, 5, 12],
            game.Map.Nations.Where(nation => nation.HasEnemyConnection()).Select(nation => nation.NationId));
    }

    [Fact]
    public void In_the_fog_a_player_sees_the_team_and_its_neighbours_until_the_end()
    {
        var settings = TestMatch.Settings(players: 4, teams: 2);
        settings.fogType = FogType.BASIC;
        // The first team holds 1 and 5. With the neighbours 12 and 2 and the neighbours 4 and 6
        // that makes six visible territories.
        var game = TestMatch.WithNations(settings, 1, 3, 1, 3);

        Assert.Equal([1, 2, 4, 5, 6, 12], VisibleTo(game.Players[0]));
        // Without a viewer the point of view player is used, here the same person.
        Assert.Equal(VisibleTo(game.Players[0]), VisibleTo(null));
        game.Players[0].SetPlayerLost(LostReason.LOST_REASON_SURRENDERED);
        // Losing lifts the fog for this player although the teammate still plays.
        Assert.Equal(12, VisibleTo(game.Players[0]).Count());

        IEnumerable<int> VisibleTo(Player? viewer) =>
            game.Map.Nations.Where(nation => nation.IsVisible(viewer)).Select(nation => nation.NationId);
    }

    [Fact]
    public void The_view_goes_back_to_the_last_person_who_still_plays()
    {
        var game = TestMatch.WithNations(TestMatch.Settings(players: 4), 1, 1, 1, 1);
        game.Players[3].isAiControlled = false;
        // Going back from index 2, Players[0] comes before Players[3]. Once the first has lost,
        // the way back continues round the end of the list to the other, and with both out there
        // is nobody left.
        game.PlayersTurnIndex = 2;
        Assert.Same(game.Players[0], game.GetPointOfViewPlayer());

        game.Players[0].SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Assert.Same(game.Players[3], game.GetPointOfViewPlayer());
        game.Players[3].SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Assert.Null(game.GetPointOfViewPlayer());
    }

    [Fact]
    public void Every_map_that_ships_is_as_large_as_the_catalog_says_and_can_be_walked_both_ways()
    {
        foreach (string file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "assets", "Maps")))
        {
            var map = RulesJson.Read<MapData>(File.ReadAllText(file));
            // Only a map whose id is a MapType is compared with the catalog; the checks below
            // apply to the others too. The type stands in both tuples so that a failure names the
            // map.
            if (Enum.TryParse(map.id, out MapType type))
                Assert.Equal(
                    (type, type.GetMapInfo().nationAmount, type.GetMapInfo().continentAmount),
                    (type, map.territories.Count, map.regions.Count));

            // Both lists match only if each territory lies in exactly one region: a missing or
            // repeated id makes them differ.
            Assert.Equal(map.territories.Select(territory => territory.id).Order(), map.regions.SelectMany(region => region.territoryIds).Order());
            // If 1 lists 2 as a connection, 2 must list 1. A connection to an id that the map does
            // not have fails as well.
            Assert.All(map.territories, territory => Assert.All(
                territory.connectionIds, id => Assert.Contains(territory.id, map.GetTerritoryData(id)!.connectionIds)));
        }
    }
}
