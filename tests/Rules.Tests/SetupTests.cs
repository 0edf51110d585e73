/*
 * Checks what a match looks like right after its settings are applied: seats, land, cards, map
 * items and the draft, and which settings are refused. TestMatch.Create does the whole setup on a
 * ring of twelve nations, unless a test passes its own map. Much of the setup is random, so some
 * tests repeat it many times and others sort before they compare.
 */
namespace EmberAndOath.Rules.Tests;

public class SetupTests
{
    [Fact]
    public void Everybody_gets_an_equal_part_of_the_map_and_no_team_most_of_a_continent()
    {
        for (int i = 0; i < 50; i++)
        {
            var game = TestMatch.Create(TestMatch.Settings(players: 4, teams: 2));

            Assert.All(game.Players, player => Assert.Equal(3, player.NationsOwnedIds.Count));
            Assert.All(game.Map.Nations, nation => Assert.Contains(nation.NationId, nation.Owner!.NationsOwnedIds));
            // However the land falls, a team holds at most 3 nations of one continent.
            Assert.All(game.Map.Continents, continent => Assert.All(
                new[] { 0, 1 }, team => Assert.InRange(continent.NationsOwnedByPlayers(game.GetTeamPlayers(team)), 0, 3)));
            Assert.NotEqual(game.Players[0].TeamId, game.Players[1].TeamId);
            Assert.Equal(game.Players[0].TeamId, game.Players[2].TeamId);
        }
    }

    [Fact]
    public void Only_taken_seats_play_and_only_as_much_land_is_dealt_as_the_settings_say()
    {
        var settings = TestMatch.Settings(players: 4);
        // An open or closed slot has no player, while a reserved one counts as taken. That leaves
        // the users 1 and 4.
        settings.slotInfos[1].slotState = SlotState.OPEN;
        settings.slotInfos[2].slotState = SlotState.CLOSED;
        settings.slotInfos[3].slotState = SlotState.RESERVED;
        settings.initialTerritories = 2;
        var map = TestMatch.Ring();
        // Built by hand, because the starting nations have to be marked after the map is
        // initialised and before Configure deals the land.
        var game = new Game { Map = new Map(map) };
        game.Map.Init(map, game);
        // Marks exactly the four nations that two players with two territories each need, so all
        // of them must be dealt and no others.
        game.Map.Nations.Where(nation => nation.NationId > 8).ToList().ForEach(nation => nation.StartingNation = true);
        game.Configure(settings);

        Assert.Equal([1L, 4L], game.Players.Select(player => player.UserId).Order());
        Assert.Equal([9, 10, 11, 12], game.Players.SelectMany(player => player.NationsOwnedIds).Order());
    }

    [Fact]
    public void Cards_come_from_the_deck_at_their_levels_and_rest_as_their_kind_does()
    {
        var game = TestMatch.Create(TestMatch.Settings(players: 2));

        Assert.All(game.Players, player => Assert.Equal(
            [(CardType.AIR_RAID, 3, 0), (CardType.STEAL_CARD, 1, 2)],
            player.Cards.Select(card => (card.Type, card.Level, card.Cooldown))));
        // Ids run on through the whole match and not per player, so that an id alone is enough to
        // find a card.
        Assert.Equal([0, 1, 2, 3], game.Players.SelectMany(player => player.Cards).Select(card => card.Id).Order());
    }

    [Fact]
    public void Map_items_depend_on_nothing_but_the_state_and_the_seed()
    {
        var settings = TestMatch.Settings(players: 3);
        settings.collectMapItems = true;
        settings.initialTerritories = 1;
        var game = TestMatch.Create(settings);
        var first = game.Players.ConvertAll(player => player.MapItems);
        // Assigns new collections instead of clearing the old ones, because the list above still
        // refers to those and would be emptied with them.
        game.Players.ForEach(player => player.MapItems = []);
        game.PlaceMapItems();

        Assert.Equal(first, game.Players.ConvertAll(player => player.MapItems));
        Assert.All(game.Players, player => Assert.Equal(Game.MAP_ITEM_COUNT, player.MapItems.Count));

        var finder = game.Players[0];
        int place = finder.MapItems.Keys.First();
        // Taking the nation is enough to mark its item as found.
        game.Map.GetNationWithId(place).Owner = finder;
        Assert.True(finder.MapItems[place]);
    }

    [Fact]
    public void The_draft_offers_four_pairs_and_no_card_twice()
    {
        var settings = TestMatch.Settings(players: 2);
        settings.selectCards = true;
        settings.excludedCardTypes = [CardType.KAMIKAZE];
        for (int i = 0; i < 30; i++)
        {
            var game = TestMatch.Create(settings);
            var offers = game.CardDraftTuples.Values.SelectMany(offers => offers).ToList();

            Assert.Equal(8, offers.Count);
            Assert.All(offers, offer => Assert.Equal(2, offer.Count));
            // Two players with four pairs each see 16 cards, and none appears twice, not even
            // across the players.
            Assert.Equal(16, offers.SelectMany(offer => offer).Distinct().Count());
            // The kamikaze is excluded by the settings above, whereas the transfer of territory is
            // left out without being listed.
            Assert.DoesNotContain(offers, offer => offer.Contains(CardType.KAMIKAZE) || offer.Contains(CardType.TRANSFER_TERRITORY));
            Assert.All(game.Players, player => Assert.Empty(player.Cards));
        }
    }

    /// <summary>
    /// Each change breaks one rule for three players on a map with two objectives. Five territories
    /// each, for example, would take 15 of only 12 nations.
    /// </summary>
    public static TheoryData<string, Action<GameSettings>> ImpossibleSettings => new()
    {
        { "at least one player", settings => settings.slotInfos = [] },
        { "cards to draft", settings => settings.selectCards = true },
        { "as many objectives", settings => settings.objectives = true },
        { "territories each", settings => settings.initialTerritories = 5 },
        { "no id of a custom map", settings =>
            {
                settings.mapType = MapType.CUSTOM;
                settings.customMapId = "../../etc";
            }
        },
    };

    [Theory]
    [MemberData(nameof(ImpossibleSettings), DisableDiscoveryEnumeration = true)]
    public void Settings_that_no_match_can_be_made_of_are_refused_with_the_reason(string reason, Action<GameSettings> change)
    {
        var settings = TestMatch.Settings(players: 3);
        change(settings);

        var refusal = Assert.Throws<ArgumentException>(() => TestMatch.Create(settings, TestMatch.Ring(objectives: 2)));
        Assert.Contains(reason, refusal.Message);
    }

    /// <summary>
    /// Letters, digits, hyphen and underscore pass. Dots and slashes could lead to another folder,
    /// and the umlaut shows that letters outside ASCII are refused too.
    /// </summary>
    [Theory]
    [InlineData("my_Map-2", true)]
    [InlineData("..", false)]
    [InlineData("a/b", false)]
    [InlineData("käse", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void The_id_of_a_custom_map_never_leads_out_of_its_folder(string? id, bool valid)
    {
        if (valid)
            Assert.Equal($"{id}-3", CustomMapFolder.GetFolderName(id, 3));
        else
            Assert.Throws<ArgumentException>(() => CustomMapFolder.GetFolderName(id, 3));
    }
}
