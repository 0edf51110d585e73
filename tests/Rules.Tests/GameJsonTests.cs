/*
 * Checks the JSON of a whole match: the round trip, the exact member names, unknown values,
 * missing members and the time it takes. CreateRichMatch supplies a started match whose optional
 * parts are partly filled, so that they are written with content. A match that was read still has
 * to be linked to its map definition with Map.Init before its territories know their neighbours.
 * AssertMembers compares complete lists of names, so an extra member fails as well as a missing
 * one.
 */
using System.Diagnostics;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Rules.Tests;

public class GameJsonTests
{
    [Fact]
    public void A_match_read_back_is_the_match_that_was_written()
    {
        var map = TestMatch.Ring();
        var game = CreateRichMatch(map);
        string json = RulesJson.Write(game);

        var read = RulesJson.Read<Game>(json);
        // Takes connections and continents from the definition again, while the state of the
        // nations stays as it was read.
        read.Map.Init(map, read);

        // Comparing the text covers all that is written, but says nothing of what is not. The
        // checks below add the links to the game and the neighbours, and the name and colour,
        // which are not among the members of a player.
        Assert.Equal(json, RulesJson.Write(read));
        Assert.Equal(game.Players.Select(player => (player.Name, player.ColorType)), read.Players.Select(player => (player.Name, player.ColorType)));
        Assert.All(read.Players, player => Assert.Same(read, player.game));
        // On a ring each territory has exactly two neighbours.
        Assert.All(read.Map.Nations, nation => Assert.Equal(2, nation.ConnectingNations.Count));
    }

    [Fact]
    public void The_server_finds_every_member_under_its_name()
    {
        var game = JObject.Parse(RulesJson.Write(CreateRichMatch(TestMatch.Ring())));

        // The lists are complete: a member added to the match, a nation or a player must be added
        // here too.
        AssertMembers(
            ["players", "map", "playersTurnIndex", "roundEndTurnCount", "roundEndTurnTarget", "roundType", "roundNumber",
                "attackRoundNumber", "roundStartPlayerIndex", "started", "finished", "lastPlayerThatLostId", "lastAction",
                "nextCardId", "gameSettings", "playerStats", "draw", "mapItemsSeed", "cardDraftTuples"],
            game);
        AssertMembers(
            ["id", "connectingNationIds", "ownerId", "troops", "startingNation", "generalKilledDuration",
                "generalKilledByPlayerId", "blockadeDuration", "minefield", "minefieldLevel", "artilleryAmmo", "artilleryLevel",
                "militiaTroops", "rockets", "bunker"],
            game.SelectToken("map.nations[0]"));
        AssertMembers(
            ["userId", "teamId", "commandCenterNationId", "playerPhase", "fixedReinforcements", "reinforcements", "alliances",
                "sabotaged", "cards", "won", "finishedObjective", "lost", "lostReason", "position",
                "numberOfConqueredNationsInTurn", "previousConqueredNationsInTurn", "totalConqueredNations", "nationsOwnedIds",
                "surrenderNextTurn", "territoryTransfersAvailable", "warProductionFactories", "energy", "objectiveId",
                "troopsLostInTurn", "previousTroopsLostInTurn", "troopsKilledInTurn", "previousTroopsKilledInTurn",
                "attackOrMoveCount", "maxAttackOrMoveCount", "militiaReinforcements", "mapItems",
                "previousLostTerritoriesByConquest", "lostTerritoriesByConquest", "handicap", "moraleBoostTroops"],
            game.SelectToken("players[0]"));
        // Enums travel by name, so renaming a value changes the format.
        Assert.Equal("ATTACK", (string?)game["roundType"]);
        Assert.Equal("AIR_RAID", (string?)game.SelectToken("players[0].cards[0].type"));
        // The text of the whole tree is searched, so the name may not turn up at any depth.
        Assert.DoesNotContain("IsTaken", game.ToString());
    }

    [Fact]
    public void Newer_cards_and_colours_are_read_as_unsupported_but_a_new_kind_of_round_is_not_read()
    {
        string json = RulesJson.Write(CreateRichMatch(TestMatch.Ring()));

        // Stands for the JSON of a newer program, with a card name unknown here and a colour that
        // is null.
        var read = RulesJson.Read<Game>(json.Replace("\"AIR_RAID\"", "\"TIME_MACHINE\"").Replace("\"RED\"", "null"));
        Assert.Equal(CardType.UNSUPPORTED, read.Players[0].Cards[0].Type);
        Assert.Contains(read.Players, player => player.ColorType == ColorType.UNSUPPORTED);
        // Unknown alerts fall back to an ordinary value, TRANSFER, and not to an unsupported one.
        Assert.Equal(PingAlertType.TRANSFER, RulesJson.Read<PingAlertType[]>("[\"DANCE\"]")[0]);

        Assert.Throws<JsonSerializationException>(() => RulesJson.Read<Game>(json.Replace("\"ATTACK\"", "\"PARTY\"")));
    }

    [Fact]
    public void Missing_members_keep_their_defaults()
    {
        var game = RulesJson.Read<Game>("{}");
        Assert.Equal((1, 1), (game.RoundNumber, game.AttackRoundNumber));

        // The unknown member "other" is skipped and the whole number 2 is read as a float. Name
        // and width keep their defaults, and the absent regions become an empty list, not null.
        var map = RulesJson.Read<MapData>("""{"id":"m","territories":[{"id":1,"troopsPosition":{"x":1.5,"y":2}}],"other":1}""");
        Assert.Equal(("New map", 1000f, 1.5f), (map.mapName, map.width, map.territories[0].troopsPosition.X));
        Assert.Empty(map.regions);
    }

    [Fact]
    public void Six_players_on_a_large_map_are_written_and_read_within_5_ms()
    {
        var map = TestMatch.Ring(territories: 66, continents: 6);
        var game = CreateRichMatch(map);

        // The best of many runs is hardly slowed down by other programs. A busy machine needs more runs.
        double best = double.MaxValue;
        // The loop ends with the first run of at most 5 ms, so only a machine that does not get
        // there goes through all 1000. The slow early runs, which include compiling the code, do
        // no harm.
        for (int i = 0; i < 1000 && best > 5; i++)
        {
            long start = Stopwatch.GetTimestamp();
            RulesJson.Read<Game>(RulesJson.Write(game));
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        Assert.InRange(best, 0, 5);
    }

    /// <summary>
    /// The exclamation mark only quiets the compiler. If a path finds no token, the call to
    /// Properties throws and the test fails.
    /// </summary>
    private static void AssertMembers(string[] names, JToken? token) =>
        Assert.Equal(names.Order(), ((JObject)token!).Properties().Select(property => property.Name).Order());

    private static Game CreateRichMatch(MapData map)
    {
        // The options are set before the match is created and started, so that both steps can act
        // on them.
        var settings = TestMatch.Settings(players: 6);
        settings.objectives = true;
        settings.collectMapItems = true;
        settings.withCommandCenter = true;
        settings.autoPlaceCommandCenter = true;
        var game = TestMatch.Create(settings, map);
        game.StartGame();
        // Filled in by hand after the start, so that these members carry more than their defaults
        // through the round trip.
        game.Players[0].Sabotaged = 0.35f;
        game.Players[0].MakeAllianceWith(game.Players[1], 1);
        game.Players[0].warProductionFactories.Add(new WarProductionFactory { level = 2 });
        game.Players[0].TroopsLostInTurn[3] = 4;
        game.Map.Nations[0].Rockets = new Rockets { ammo = 2, level = 1 };
        game.Map.Nations[1].Bunker = new Bunker { health = 3, level = 4 };
        return game;
    }
}
