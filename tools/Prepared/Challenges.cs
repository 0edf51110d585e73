using EmberAndOath.Rules;
using static EmberAndOath.Rules.CardType;

namespace EmberAndOath.Prepared;

/// <summary>The challenges in the second tab of the missions.</summary>
public static class Challenges
{
    private const int TERRITORIES = 56;
    private const int TRACTOR_FACTORY = 1, NORTH_STALINGRAD = 2, RED_OCTOBER = 3, MOLOTOV_TERMINAL = 4, STEFFOP_PASS = 9, CHEKHOV = 10;
    private const int CENTRAL_MARKET = 13, PAVLOVS_HOUSE = 18, POLICE_STATION = 19, TOLSTOY_SQUARE = 20, PASHI_STREET = 21;
    private const int WEST_BANK = 23, HARBOR = 24, BOULEVARD = 28, PARTY_CENTER = 31, HOSPITAL = 34;

    private static readonly (int Territory, int Troops)[] POCKET =
    [
        (PAVLOVS_HOUSE, 8), (POLICE_STATION, 6), (PASHI_STREET, 6), (WEST_BANK, 3), (HARBOR, 3), (RED_OCTOBER, 3), (MOLOTOV_TERMINAL, 4),
        (NORTH_STALINGRAD, 3), (PARTY_CENTER, 4),
    ];

    private static readonly (int Territory, int Troops)[] FRONT =
        [(TOLSTOY_SQUARE, 9), (CHEKHOV, 7), (CENTRAL_MARKET, 7), (BOULEVARD, 6), (HOSPITAL, 6), (TRACTOR_FACTORY, 5), (STEFFOP_PASS, 20)];

    // The enemy has all other territories, too. If they were neutral, the computer would attack them instead of the player.
    private static IEnumerable<(int, int)> Hinterland =>
        Enumerable.Range(1, TERRITORIES).Except(POCKET.Concat(FRONT).Select(land => land.Territory)).Select(territory => (territory, 1));

    public static IEnumerable<PreparedMatch> All() => [Siege()];

    // The player loses when his headquarters fall. The enemy gets more and more troops, so that nobody holds out for ten rounds
    // without cards. With cards, about every second or third attempt succeeds.
    private static PreparedMatch Siege() => new("challenge_0",
        new GameSettings
        {
            gameName = "Challenge", mapType = MapType.STALINGRAD, difficulty = (int)AIDifficulty.HARD, withCommandCenter = true,
            luckModifier = Game.DEFAULT_LUCK_MODIFIER, initialEnergy = 30,
            initialReinforcementCount = 8, initialTroopCountPerNation = 3, troopsPerNation = 0.5f, minReinforcementCount = 4,
        },
        new Side("Katya", ColorType.RED, POCKET)
        {
            Avatar = AvatarType.BEAR, Headquarters = PAVLOVS_HOUSE, CardLevel = 3,
            Cards = [REINFORCEMENTS, DEFENSE_BONUS, MINEFIELD, BUNKER, KILL_THE_GENERAL, MEDIC, ARTILLERY, AIR_RAID],
        },
        new Side("Falk", ColorType.LIGHT_GRAY, [.. FRONT, .. Hinterland])
        {
            Avatar = AvatarType.EAGLE, Headquarters = STEFFOP_PASS, CardLevel = 2,
            Cards = [AIR_RAID, ARTILLERY, REINFORCEMENTS, BLITZKRIEG],
            Income = [12, 12, 14, 14, 16, 16, 19, 19, 21, 21],
        })
    {
        HasOwnGoal = true,
    };
}
