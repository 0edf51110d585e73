/*
 * Turns the level constants of the card rules into rows of text, one string for each column.
 * GetRows picks the constants for a card type and hands them to the helper that fits their shape:
 * lists of whole numbers, damage records, shares or a grid. Rows are produced only as the caller
 * reads them. Their order gives the level, since CardLevelTableView numbers the first row 1.
 */
using static EmberAndOath.Rules.Card;

namespace EmberAndOath.Client;

/// <summary>The texts of the table that shows a card's effect at each level.</summary>
public static class CardLevelTable
{
    /// <summary>One row for each level, without the number of the level. Empty for a card that is the same at all levels.</summary>
    public static IEnumerable<string[]> GetRows(CardType card) => card switch
    {
        CardType.AIR_RAID => Damages(AIR_RAID_DESTRUCTION),
        CardType.NUCLEAR_BOMB => Damages(NUCLEAR_BOMB_DESTRUCTION),
        CardType.KAMIKAZE => Damages(KAMIKAZE_DAMAGE),
        CardType.MINEFIELD => Damages(MINEFIELD_DESTRUCTION),
        CardType.ROCKETS => Damages(ROCKET_DESTRUCTION),
        CardType.ATTACK_BONUS => Series(MORALE_TROOP_COUNT),
        CardType.WAR_PRODUCTION => Series(WAR_PRODUCTION_TROOP_COUNT),
        CardType.SABOTAGE => Percentages(SABOTAGE_PERCENTAGE),
        CardType.CHEMICAL_WARFARE => Percentages(CHEMICAL_WARFARE_PERCENTAGE),
        CardType.FLAK_TOWER => Percentages(FLAK_TOWER_PERCENTAGE),
        CardType.REINFORCEMENTS => Numbers(REINFORCEMENTS_COUNT),
        CardType.DEFENSE_BONUS => Numbers(MILITIA_SUPPORT_TROOP_COUNT),
        CardType.AIR_TRANSPORT => Numbers(AIR_TRANSPORT_MAX_TROOPS),
        CardType.POWERPLANT => Numbers(POWERPLANT_ENERGY),
        CardType.INSURGENCE => Numbers(INSURGENCE_REBELS),
        CardType.PARATROOPERS => Numbers(PARATROOPERS_COUNT),
        CardType.BLITZKRIEG => Numbers(BLITZKRIEG_AMOUNT),
        CardType.MEDIC => Numbers(MEDIC_TROOP_COUNT),
        CardType.COMMS_HACK => Numbers(COMMS_HACK_TROOP_COUNT),
        CardType.SKELETON_ARMY => Numbers(SKELETON_ARMY_TROOP_COUNT),
        CardType.ARTILLERY => Numbers(ARTILLERY_AMMO, ARTILLERY_DAMAGE),
        CardType.BUNKER => Numbers(BUNKER_HEALTH, BUNKER_COOLDOWN),
        _ => [],
    };

    /// <summary>
    /// The first column sets the number of rows, so the others need at least as many entries; a
    /// shorter one throws when its missing row is read.
    /// </summary>
    private static IEnumerable<string[]> Numbers(params IReadOnlyList<int>[] columns) =>
        Enumerable.Range(0, columns[0].Count).Select(level => Array.ConvertAll(columns, column => Write(column[level])));

    /// <summary>
    /// A row has a second cell only where the indirect damage is above zero, so rows of one card
    /// can differ in length.
    /// </summary>
    private static IEnumerable<string[]> Damages(IReadOnlyList<CardDamageStat> table) => table.Select<CardDamageStat, string[]>(
        stat => stat.indirectDamage > 0 ? [Write(stat.baseDamage), Write(stat.indirectDamage)] : [Write(stat.baseDamage)]);

    /// <summary>
    /// Rounds before the cast, which would cut 28.9999 down to 28. A half goes to the even number:
    /// 0.125 gives 12.5 and then "12%".
    /// </summary>
    private static IEnumerable<string[]> Percentages(IReadOnlyList<float> table) =>
        table.Select(share => new[] { Write((int)MathF.Round(share * 100, MidpointRounding.ToEven)) + "%" });

    /// <summary>
    /// The first dimension is the level. All steps of a level share one cell, so steps 1, 2 and 3
    /// become "1, 2, 3".
    /// </summary>
    private static IEnumerable<string[]> Series(int[,] grid) =>
        from level in Enumerable.Range(0, grid.GetLength(0))
        select new[] { string.Join(", ", Enumerable.Range(0, grid.GetLength(1)).Select(step => Write(grid[level, step]))) };

    private static string Write(int number) => Formats.Number(number);
}
