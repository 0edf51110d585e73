/*
 * Builds matches small enough that a test can work out its expected numbers by counting. Ring
 * makes the map and Settings the players; Create joins the two without starting the game.
 * WithNations goes further: it sorts the players, hands out territories through GiveOutNations and
 * then starts the match.
 */
namespace EmberAndOath.Rules.Tests;

/// <summary>Makes real matches on a small map: a ring of territories, cut into continents of equal size.</summary>
public static class TestMatch
{
    public static MapData Ring(int territories = 12, int continents = 3, int objectives = 6)
    {
        // Whole division: 12 territories in 3 continents give 4 each, so continent 2 holds 5 to 8.
        // A remainder would belong to no continent.
        int size = territories / continents;
        return new MapData
        {
            id = "ring",
            territories =
            [
                .. Enumerable.Range(1, territories).Select(id => new TerritoryData
                {
                    id = id,
                    connectionIds = [id == 1 ? territories : id - 1, id == territories ? 1 : id + 1],
                }),
            ],
            regions =
            [
                .. Enumerable.Range(1, continents).Select(id => new RegionData
                {
                    id = id, bonus = id, territoryIds = [.. Enumerable.Range((id - 1) * size + 1, size)],
                }),
            ],
            objectives =
            [
                .. Enumerable.Range(1, objectives).Select(id => new ObjectiveData
                {
                    id = id, conquestTargets = [new ConquestTargetData { regionId = id % continents + 1 }],
                }),
            ],
        };
    }

    /// <summary>
    /// Teams are dealt in turn: 3 players in 2 teams get the team ids 0, 1, 0. Without teams the id
    /// is the player's own index.
    /// </summary>
    public static GameSettings Settings(int players, int teams = 0) => new()
    {
        initialTroopCountPerNation = 3,
        initialReinforcementCount = 8,
        troopsPerNation = 0.5f,
        minReinforcementCount = 2,
        luckModifier = Game.DEFAULT_LUCK_MODIFIER,
        maxAttackRounds = 10,
        teamGame = teams > 0,
        teamAmount = teams,
        slotInfos =
        [
            .. Enumerable.Range(0, players).Select(i => new SlotInfo
            {
                slotState = i == 0 ? SlotState.HUMAN : SlotState.CPU,
                userId = i + 1,
                alias = $"Player {i + 1}",
                teamId = teams > 0 ? i % teams : i,
                colorType = ColorType.RED + i,
                cards = [CardType.AIR_RAID, CardType.STEAL_CARD],
                cardLevels = [3],
            }),
        ],
    };

    public static Game Create(GameSettings settings, MapData? map = null) => Game.Create(map ?? Ring(), settings);

    /// <summary>A started match in which the players own territories 1, 2, 3 … as the counts say; the rest is neutral.</summary>
    public static Game WithNations(GameSettings settings, params int[] counts)
    {
        var game = Create(settings);
        // Counts are matched to players by position, so the order has to be fixed before
        // territories are handed out.
        game.Players.Sort((a, b) => a.UserId.CompareTo(b.UserId));
        game.GiveOutNations(counts);
        game.StartGame();
        return game;
    }

    public static void GiveOutNations(this Game game, params int[] counts)
    {
        // Clearing the owners first makes neutral whatever the counts leave over: on the ring,
        // counts of 4 and 4 give 1 to 4 and 5 to 8, and 9 to 12 stay free. Zip stops at the
        // shorter list, so pass a count for each player.
        foreach (var nation in game.Map.Nations)
            nation.Owner = null;
        int next = 1;
        foreach ((var player, int count) in game.Players.Zip(counts))
        {
            player.NationsOwnedIds = [.. Enumerable.Range(next, count)];
            player.NationsOwnedIds.ForEach(id => game.Map.GetNationWithId(id).Owner = player);
            next += count;
        }
    }
}
