/*
 * Holds the balance values that the actions and the card's own methods read. Card.Read takes the
 * entry at Level - 1, so a table needs at least as many entries as the card's maximum level in the
 * catalog of CardTypeExtensions, or reading the top level throws. The two-dimensional tables add a
 * column for lost territories or for the round, and the steal table is keyed by the level itself.
 */
namespace EmberAndOath.Rules;

/// <summary>What the cards do at each level. Entry n of a table belongs to level n + 1.</summary>
public sealed partial class Card
{
    public const int DECK_SLOTS = 8;
    public const int ARTILLERY_ATTACKS_PER_TURN = 3;
    /// <summary>
    /// A launcher starts with this many rockets. A shot that a bunker stops uses one up too, and
    /// the launcher goes with the last.
    /// </summary>
    public const int ROCKETS_AMMO = 2;
    public const int FORCED_ALLIANCE_DURATION = 1;
    public const int KILL_THE_GENERAL_DURATION = 1;
    public const int KILL_THE_GENERAL_DAMAGE = 1;
    public const int BLOCKADE_DURATION = 1;
    public const int KAMIKAZE_SACRIFICE = 1;
    /// <summary>
    /// Must stay a constant, because SkeletonArmyAction uses it in a pattern; the error text there
    /// spells out the number.
    /// </summary>
    public const int SKELETON_ARMY_NATIONS = 3;
    /// <summary>
    /// Matches the three columns of WAR_PRODUCTION_TROOP_COUNT, whose round index runs from 0 to 2.
    /// </summary>
    public const int WAR_PRODUCTION_ROUNDS = 3;

    // Strikes, in troops killed
    public static readonly IReadOnlyList<CardDamageStat> AIR_RAID_DESTRUCTION = Damages(1, 2, 3, 4, 5, 6);
    public static readonly IReadOnlyList<CardDamageStat> ROCKET_DESTRUCTION = Damages(2, 3, 4, 5, 6, 7);
    public static readonly IReadOnlyList<CardDamageStat> KAMIKAZE_DAMAGE = Damages(3, 4, 5, 6, 7, 8);
    public static readonly IReadOnlyList<CardDamageStat> MINEFIELD_DESTRUCTION = Damages(2, 3, 4, 5, 6, 7);
    /// <summary>
    /// The second number is the damage to neighbours: two integers pick the constructor without a
    /// critical hit, so level 1 deals 3 to the target and 1 around it.
    /// </summary>
    public static readonly IReadOnlyList<CardDamageStat> NUCLEAR_BOMB_DESTRUCTION =
        [new(3, 1), new(4, 1), new(5, 1), new(6, 1), new(7, 1), new(8, 1)];
    public static readonly IReadOnlyList<int> ARTILLERY_DAMAGE = [1, 1, 2, 2, 3, 3];
    /// <summary>
    /// Read together with the damage: ammo times damage gives 6, 9, 12, 18, 18 and 27 for levels 1
    /// to 6.
    /// </summary>
    public static readonly IReadOnlyList<int> ARTILLERY_AMMO = [6, 9, 6, 9, 6, 9];

    // Troops brought, moved, revived or turned
    public static readonly IReadOnlyList<int> REINFORCEMENTS_COUNT = [3, 4, 5, 6, 7, 8];
    public static readonly IReadOnlyList<int> MILITIA_SUPPORT_TROOP_COUNT = [3, 4, 5, 6, 7, 8];
    public static readonly IReadOnlyList<int> SKELETON_ARMY_TROOP_COUNT = [3, 4, 5, 6, 7, 8];
    public static readonly IReadOnlyList<int> MEDIC_TROOP_COUNT = [2, 3, 4, 5, 6, 7];
    public static readonly IReadOnlyList<int> COMMS_HACK_TROOP_COUNT = [4, 6, 8, 10, 12, 14];
    public static readonly IReadOnlyList<int> INSURGENCE_REBELS = [2, 3, 4, 5, 6, 8];
    public static readonly IReadOnlyList<int> AIR_TRANSPORT_MAX_TROOPS = [5, 10, 15, 20, 25, 30];
    /// <summary>
    /// Four entries, as the catalog ends this card at level 4.
    /// </summary>
    public static readonly IReadOnlyList<int> PARATROOPERS_COUNT = [2, 3, 4, 5];

    // Everything else
    public static readonly IReadOnlyList<int> BLITZKRIEG_AMOUNT = [1, 2, 3, 4];
    /// <summary>
    /// Health and cooldown improve in turns: an even level shortens the cooldown to 2, and the next
    /// odd one adds health but puts the cooldown back to 3.
    /// </summary>
    public static readonly IReadOnlyList<int> BUNKER_HEALTH = [2, 2, 3, 3, 4, 4];
    public static readonly IReadOnlyList<int> BUNKER_COOLDOWN = [3, 2, 3, 2, 3, 2];
    public static readonly IReadOnlyList<int> POWERPLANT_ENERGY = [20, 25, 30, 35, 40, 45];
    /// <summary>
    /// Written as fractions, so 0.25f is a quarter.
    /// </summary>
    public static readonly IReadOnlyList<float> SABOTAGE_PERCENTAGE = [0.25f, 0.3f, 0.35f, 0.4f, 0.45f, 0.5f];
    public static readonly IReadOnlyList<float> CHEMICAL_WARFARE_PERCENTAGE = [0.5f, 0.55f, 0.6f, 0.65f, 0.7f, 0.75f];
    public static readonly IReadOnlyList<float> FLAK_TOWER_PERCENTAGE = [0.5f, 0.55f, 0.6f, 0.65f, 0.7f, 0.75f];

    /// <summary>
    /// Troops of a morale boost, by card level and by the number of territories that the player lost in the last round.
    /// </summary>
    public static readonly int[,] MORALE_TROOP_COUNT =
    {
        // lost: 0-1, 2, 3, 4, 5, 6 and more
        { 1, 1, 2, 4, 5, 6 },
        { 1, 1, 2, 4, 6, 7 },
        { 1, 2, 2, 5, 6, 7 },
        { 1, 2, 2, 5, 7, 9 },
        { 1, 2, 3, 6, 8, 10 },
        { 1, 2, 3, 8, 10, 12 },
    };

    /// <summary>Extra income of a war production in its first, second and third round.</summary>
    public static readonly int[,] WAR_PRODUCTION_TROOP_COUNT =
    {
        { 1, 1, 1 },
        { 2, 1, 1 },
        { 2, 2, 1 },
        { 2, 2, 2 },
        { 3, 2, 2 },
        { 3, 3, 2 },
    };

    /// <summary>The cards that can be stolen, by the lowest level of the steal card that can steal them.</summary>
    public static readonly IReadOnlyDictionary<int, CardType[]> STEAL_CARDS_LEVEL = new SortedDictionary<int, CardType[]>
    {
        [1] = [CardType.AIR_RAID, CardType.REINFORCEMENTS, CardType.KILL_THE_GENERAL],
        [2] = [CardType.CHEMICAL_WARFARE, CardType.PARATROOPERS, CardType.ATTACK_BONUS],
        [3] = [CardType.AIR_TRANSPORT, CardType.DEFENSE_BONUS, CardType.KAMIKAZE, CardType.BUNKER],
        [4] = [CardType.BLITZKRIEG, CardType.SABOTAGE, CardType.NUCLEAR_BOMB],
        [5] = [CardType.POWERPLANT, CardType.WAR_PRODUCTION, CardType.MEDIC],
        [6] = [CardType.FLAK_TOWER, CardType.FORCED_ALIANCE, CardType.COMMS_HACK],
        [7] = [CardType.ARTILLERY, CardType.BLOCKADE, CardType.MINEFIELD, CardType.ROCKETS],
        [8] = [CardType.STEAL_CARD, CardType.SKELETON_ARMY, CardType.INSURGENCE],
    };

    public static readonly IReadOnlyList<CardType> CARDS_AFFECTED_BY_SABOTAGE =
        [CardType.REINFORCEMENTS, CardType.ATTACK_BONUS, CardType.WAR_PRODUCTION];

    public static readonly IReadOnlyList<CardType> CARDS_AFFECTED_BY_BUNKER =
        [CardType.AIR_RAID, CardType.KAMIKAZE, CardType.ARTILLERY, CardType.ROCKETS];

    /// <summary>
    /// Wraps plain numbers in stats with no indirect damage and no critical hit, so
    /// CardDamageStat.Allows accepts at most the base value for them.
    /// </summary>
    private static CardDamageStat[] Damages(params int[] damages) => [.. damages.Select(damage => new CardDamageStat(damage))];
}
