/*
 * Pins the ids, order and links of territories that other content refers to by number, so that an
 * edit to a map cannot silently move them.
 */
namespace EmberAndOath.Rules.Tests;

/// <summary>Lessons, first matches and demonstrations name territories by id.</summary>
public class KnownPlacesTests
{
    [Theory]
    [InlineData("CLASSIC_WORLD")]
    [InlineData("RETRO")]
    public void Both_worlds_count_from_scandinavia_to_ethiopia(string name)
    {
        MapData map = new Board(name).Data;
        string[] continents = ["EUROPE", "OCEANIA", "ASIA", "SOUTH_AMERICA", "NORTH_AMERICA", "AFRICA"];

        // Relies on consecutive LocKey values: i = 0 pairs id 1 with SCANDINAVIA, i = 41 pairs id
        // 42 with the key 41 places later. The order in the file counts too.
        Assert.Equal(Enumerable.Range(0, 42).Select(i => (i + 1, (LocKey.SCANDINAVIA + i).ToString())),
            map.territories.Select(territory => (territory.id, territory.nameLocKey!)));
        Assert.Equal(continents.Select((continent, i) => (i + 1, continent)), map.regions.Select(region => (region.id, region.nameLocKey!)));
    }

    [Fact]
    public void The_first_lesson_finds_its_nine_territories_and_every_attack_it_teaches()
    {
        var board = new Board("TUTORIAL");

        // Territories must stand in this order in the file, while the continents below are sorted
        // first.
        Assert.Equal([8, 9, 11, 25, 37, 38, 40, 41, 42], board.Data.territories.Select(territory => territory.id));
        Assert.Equal([5, 6], board.Data.regions.Select(region => region.id).Order());
        // Each pair runs from attacker to target.
        Assert.All([(25, 40), (40, 41), (38, 37), (38, 42), (8, 9), (8, 11)], attack => Assert.Contains(attack, board.Links()));
    }

    [Fact]
    public void Demonstrations_attack_everybody_around_the_middle()
    {
        var board = new Board("PREVIEW");

        Assert.Equal([1, 2, 3, 4, 5, 6, 14, 40], board.Data.territories.Select(territory => territory.id));
        Assert.All([(6, 1), (6, 2), (6, 3), (6, 4), (6, 5)], attack => Assert.Contains(attack, board.Links()));
    }
}
