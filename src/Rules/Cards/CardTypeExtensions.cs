/*
 * Answers questions about a card type from one table, catalog, through Find, which falls back to
 * the entry unknown so that plain lookups do not throw. Rules that are not in the table, such as
 * cooldowns, second prompts and column titles, are switches on the type further down. LocKey.ERROR
 * marks a missing text in those answers, and HasLevelTable depends on it. A new card therefore
 * needs a catalog entry and a look at each switch, whose default may not fit it. If it has levels,
 * its tables in Card must reach its maximum level.
 */
using static EmberAndOath.Rules.CardCategory;
using static EmberAndOath.Rules.CardRarity;
using static EmberAndOath.Rules.PlayerActionType;

namespace EmberAndOath.Rules;

/// <summary>The catalog of cards: what each costs, does and is called.</summary>
public static class CardTypeExtensions
{
    /// <summary>
    /// Action is null for a card that no action plays, which makes GetActionType throw and
    /// IsPlayedBy return false. Instruction is null when the card has no first prompt of its own;
    /// GetInstructionKey then chooses between SELECT and ERROR. MaxLevel has to agree with the
    /// length of the card's tables, since Card.Read indexes them by level.
    /// </summary>
    private sealed record Entry(
        int Energy, PlayerActionType? Action, CardRarity Rarity, CardCategory Category, int MaxLevel,
        LocKey Name, LocKey Description, LocKey? Instruction = null);

    /// <summary>
    /// Some names differ between a card and its action: ATTACK_BONUS is played by
    /// MORALE_BOOST_ACTION, DEFENSE_BONUS by MILITIA_SUPPORT_ACTION and TRANSFER_TERRITORY by
    /// GIFT_NATION_ACTION, so look the action up here and do not derive it from the name.
    /// FLAK_TOWER is the one entry without an action. The index syntax overwrites on a repeated
    /// key, so a second entry for a type would replace the first without an error.
    /// </summary>
    private static readonly Dictionary<CardType, Entry> catalog = new()
    {
        [CardType.AIR_RAID] = new(20, AIR_RAID_ACTION, COMMON, OFFENSIVE, 6,
            LocKey.CARD_NAME_AIR_RAID, LocKey.CARD_DESCRIPTION_AIR_RAID, LocKey.SELECT_NEIGHBOR_TO_BOMBARD),
        [CardType.NUCLEAR_BOMB] = new(45, NUCLEAR_ACTION, SPECIAL, OFFENSIVE, 6,
            LocKey.CARD_NAME_NUCLEAR_AIR_RAID, LocKey.CARD_DESCRIPTION_NUCLEAR_AIR_RAID, LocKey.SELECT_TO_NUKE),
        [CardType.ATTACK_BONUS] = new(15, MORALE_BOOST_ACTION, SPECIAL, DEFENSIVE, 6,
            LocKey.CARD_NAME_ATTACK_BONUS, LocKey.CARD_DESCRIPTION_ATTACK_BONUS_NEW, LocKey.CARD_DESCRIPTION_ATTACK_BONUS_NEW),
        [CardType.REINFORCEMENTS] = new(25, REINFORCEMENTS_ACTION, COMMON, DEFENSIVE, 6,
            LocKey.CARD_NAME_REINFORCEMENTS, LocKey.CARD_DESCRIPTION_REINFORCEMENTS, LocKey.SELECT_TO_REINFORCE),
        [CardType.DEFENSE_BONUS] = new(15, MILITIA_SUPPORT_ACTION, COMMON, DEFENSIVE, 6,
            LocKey.CARD_NAME_DEFENSE_BONUS, LocKey.CARD_DESCRIPTION_DEFENSE_BONUS_NEW),
        [CardType.STEAL_CARD] = new(10, STEAL_CARD_ACTION, SPECIAL, UTILITY, 8,
            LocKey.CARD_NAME_STEAL_CARD, LocKey.CARD_DESCRIPTION_STEAL_CARD),
        [CardType.FORCED_ALIANCE] = new(15, FORCED_ALLIANCE_ACTION, LEGENDARY, UTILITY, 1,
            LocKey.CARD_NAME_FORCED_ALLIANCE, LocKey.CARD_DESCRIPTION_FORCED_ALLIANCE, LocKey.SELECT_FOR_ALLIANCE),
        [CardType.KILL_THE_GENERAL] = new(15, KILL_THE_GENERAL_ACTION, LEGENDARY, UTILITY, 1,
            LocKey.CARD_NAME_KILL_THE_GENERAL, LocKey.CARD_DESCRIPTION_KILL_THE_GENERAL, LocKey.SELECT_TO_KILL),
        [CardType.SABOTAGE] = new(15, SABOTAGE_ACTION, COMMON, UTILITY, 6,
            LocKey.CARD_NAME_SABOTAGE, LocKey.CARD_DESCRIPTION_SABOTAGE, LocKey.SELECT_TO_SABOTAGE),
        [CardType.AIR_TRANSPORT] = new(5, AIR_TRANSPORT_ACTION, COMMON, UTILITY, 6,
            LocKey.CARD_NAME_AIR_TRANSPORT, LocKey.CARD_DESCRIPTION_AIR_TRANSPORT, LocKey.SELECT_NATION_AIR_TRANSFER_FROM),
        [CardType.BLOCKADE] = new(10, BLOCKADE_ACTION, COMMON, UTILITY, 1,
            LocKey.CARD_NAME_BLOCKADE, LocKey.CARD_DESCRIPTION_BLOCKADE, LocKey.SELECT_TO_BLOCKADE),
        [CardType.WAR_PRODUCTION] = new(15, WAR_PRODUCTION_ACTION, SPECIAL, DEFENSIVE, 6,
            LocKey.CARD_NAME_WAR_PRODUCTION, LocKey.CARD_DESCRIPTION_WAR_PRODUCTION),
        [CardType.CHEMICAL_WARFARE] = new(20, CHEMICAL_WARFARE_ACTION, SPECIAL, OFFENSIVE, 6,
            LocKey.CARD_NAME_CHEMICAL_WARFARE, LocKey.CARD_DESCRIPTION_CHEMICAL_WARFARE, LocKey.SELECT_TO_CHEMICAL_WARFARE),
        [CardType.TRANSFER_TERRITORY] = new(0, GIFT_NATION_ACTION, COMMON, UTILITY, 1,
            LocKey.CARD_NAME_TRANSFER_TERRITORY, LocKey.CARD_DESCRIPTION_TRANSFER_TERRITORY),
        [CardType.FLAK_TOWER] = new(0, null, LEGENDARY, DEFENSIVE, 6,
            LocKey.CARD_NAME_FLAK_TOWER, LocKey.CARD_DESCRIPTION_FLAK_TOWER),
        [CardType.KAMIKAZE] = new(20, KAMIKAZE_ACTION, SPECIAL, OFFENSIVE, 6,
            LocKey.CARD_NAME_KAMIKAZE, LocKey.CARD_DESCRIPTION_KAMIKAZE, LocKey.SELECT_KAMIKAZE_FROM),
        [CardType.POWERPLANT] = new(0, POWERPLANT_ACTION, SPECIAL, UTILITY, 6,
            LocKey.CARD_NAME_POWERPLANT, LocKey.CARD_DESCRIPTION_POWERPLANT),
        [CardType.ARTILLERY] = new(30, ARTILLERY_ACTION, LEGENDARY, OFFENSIVE, 6,
            LocKey.CARD_NAME_ARTILLERY, LocKey.CARD_DESCRIPTION_ARTILLERY, LocKey.SELECT_TO_ARTILLERY),
        [CardType.MINEFIELD] = new(15, MINEFIELD_ACTION, COMMON, DEFENSIVE, 6,
            LocKey.CARD_NAME_MINEFIELD, LocKey.CARD_DESCRIPTION_MINEFIELD, LocKey.SELECT_TO_SETUP_MINEFIELD),
        [CardType.INSURGENCE] = new(25, INSURGENCE_ACTION, SPECIAL, OFFENSIVE, 6,
            LocKey.CARD_NAME_INSURGENCE, LocKey.CARD_DESCRIPTION_INSURGENCE, LocKey.SELECT_TO_PROPAGANDA),
        [CardType.PARATROOPERS] = new(30, PARATROOPERS_ACTION, LEGENDARY, OFFENSIVE, 4,
            LocKey.CARD_NAME_PARATROOPERS, LocKey.CARD_DESCRIPTION_PARATROOPERS, LocKey.SELECT_TO_SEND_PARATROOPERS),
        [CardType.BLITZKRIEG] = new(5, BLITZKRIEG_ACTION, SPECIAL, UTILITY, 4,
            LocKey.CARD_NAME_BLITZKRIEG, LocKey.CARD_DESCRIPTION_BLITZKRIEG),
        [CardType.MEDIC] = new(10, MEDIC_ACTION, SPECIAL, DEFENSIVE, 6,
            LocKey.CARD_NAME_MEDIC, LocKey.CARD_DESCRIPTION_MEDIC, LocKey.SELECT_TO_MEDIC),
        [CardType.COMMS_HACK] = new(15, COMMS_HACK_ACTION, LEGENDARY, UTILITY, 6,
            LocKey.CARD_NAME_COMMS_HACK, LocKey.CARD_DESCRIPTION_COMMS_HACK, LocKey.SELECT_COMMS_HACK_FROM),
        [CardType.SKELETON_ARMY] = new(20, SKELETON_ARMY_ACTION, LEGENDARY, DEFENSIVE, 6,
            LocKey.CARD_NAME_SKELETON_ARMY, LocKey.CARD_DESCRIPTION_SKELETON_ARMY),
        [CardType.ROCKETS] = new(25, ROCKETS_ACTION, LEGENDARY, OFFENSIVE, 6,
            LocKey.CARD_NAME_ROCKETS, LocKey.CARD_DESCRIPTION_ROCKETS, LocKey.SELECT_TO_ROCKET),
        [CardType.BUNKER] = new(10, BUNKER_ACTION, SPECIAL, DEFENSIVE, 6,
            LocKey.CARD_NAME_BUNKER, LocKey.CARD_DESCRIPTION_BUNKER, LocKey.SELECT_TO_BUNKER),
    };

    /// <summary>
    /// Stands in for a type without an entry: free, common, offensive, level 1 at most, with ERROR
    /// as its texts. Cost, rarity or category alone does not give it away, because real cards have
    /// the same values.
    /// </summary>
    private static readonly Entry unknown = new(0, null, COMMON, OFFENSIVE, 1, LocKey.ERROR, LocKey.ERROR);

    /// <summary>
    /// Zero is a real price as well as the answer for an unknown type: POWERPLANT,
    /// TRANSFER_TERRITORY and FLAK_TOWER cost nothing.
    /// </summary>
    public static int GetEnergyCost(this CardType type) => Find(type).Energy;
    public static CardRarity GetRarity(this CardType type) => Find(type).Rarity;
    public static CardCategory GetCategory(this CardType type) => Find(type).Category;
    /// <summary>
    /// STEAL_CARD reaches 8, one level for each group in STEAL_CARDS_LEVEL; PARATROOPERS and
    /// BLITZKRIEG stop at 4, the length of their tables. A result of 1 means that the card has no
    /// further levels, or that the type is unknown.
    /// </summary>
    public static int GetMaxLevel(this CardType type) => Find(type).MaxLevel;
    public static LocKey GetNameKey(this CardType type) => Find(type).Name;
    public static LocKey GetDescriptionKey(this CardType type) => Find(type).Description;

    /// <summary>The action that plays the card. Throws for passive and unknown cards, which are never played.</summary>
    public static PlayerActionType GetActionType(this CardType type) =>
        Find(type).Action ?? throw new ArgumentOutOfRangeException(nameof(type), type, null);

    /// <summary>Whether this action plays the card. False for passive and unknown cards, which are never played.</summary>
    public static bool IsPlayedBy(this CardType type, PlayerActionType action) => Find(type).Action == action;

    /// <summary>Rounds until the card can be played again.</summary>
    public static int GetCooldown(this CardType type, int level) => type switch
    {
        CardType.TRANSFER_TERRITORY => 1,
        CardType.STEAL_CARD => 4,
        CardType.POWERPLANT => 10,
        CardType.BUNKER => Card.BUNKER_COOLDOWN[level - 1],
        _ => 3,
    };

    /// <summary>Rounds before the card can be played for the first time.</summary>
    public static int GetInitialCooldown(this CardType type) => type is CardType.STEAL_CARD or CardType.POWERPLANT ? 2 : 0;

    /// <summary>A passive card acts by itself when its holder is hit.</summary>
    public static bool IsPassive(this CardType type) => type == CardType.FLAK_TOWER;

    /// <summary>
    /// Compares the numbers of the enum, so the order of CardType matters: a value below AIR_RAID
    /// is refused, and TRANSFER_TERRITORY is refused by name. The catalog plays no part.
    /// </summary>
    public static bool IsSelectable(this CardType type) => type >= CardType.AIR_RAID && type != CardType.TRANSFER_TERRITORY;

    /// <summary>
    /// False does not mean that GetInstructionKey has no text: for WAR_PRODUCTION this returns
    /// false, yet that method answers SELECT. It answers ERROR for DEFENSE_BONUS, STEAL_CARD and
    /// unknown types.
    /// </summary>
    public static bool HasInstruction(this CardType type) => Find(type).Instruction != null;

    /// <summary>What the player is asked to do first when playing the card.</summary>
    public static LocKey GetInstructionKey(this CardType type) =>
        Find(type).Instruction ?? (type is CardType.DEFENSE_BONUS or CardType.STEAL_CARD || !catalog.ContainsKey(type)
            ? LocKey.ERROR
            : LocKey.SELECT);

    /// <summary>How the player is asked for the second territory of an air transport or a kamikaze.</summary>
    public static LocKey GetNextPhaseInstruction(this CardType type) => type switch
    {
        CardType.AIR_TRANSPORT => LocKey.SELECT_NATION_AIR_TRANSFER_TO,
        CardType.KAMIKAZE => LocKey.SELECT_KAMIKAZE_TO,
        _ => LocKey.ERROR,
    };

    /// <summary>
    /// Relies on the first title alone, so every arm of GetTableTitleKeys must return at least one
    /// key, and a card without a table must return ERROR first. BUNKER starts with LEVEL and gives
    /// true; BLOCKADE has only ERROR and gives false.
    /// </summary>
    public static bool HasLevelTable(this CardType type) => GetTableTitleKeys(type)[0] != LocKey.ERROR;

    /// <summary>The column titles of the table that shows what the card does at each level.</summary>
    public static IReadOnlyList<LocKey> GetTableTitleKeys(this CardType type) => type switch
    {
        CardType.STEAL_CARD or CardType.FORCED_ALIANCE or CardType.KILL_THE_GENERAL or CardType.BLOCKADE
            or CardType.TRANSFER_TERRITORY => [LocKey.ERROR],
        CardType.AIR_RAID or CardType.CHEMICAL_WARFARE or CardType.KAMIKAZE or CardType.MINEFIELD or CardType.ROCKETS =>
            [LocKey.LEVEL, LocKey.CARD_STATS_DAMAGE_TITLE],
        CardType.NUCLEAR_BOMB => [LocKey.LEVEL, LocKey.CARD_STATS_DAMAGE_TITLE, LocKey.CARD_STATS_INDIRECT_DAMAGE_TITLE],
        CardType.SABOTAGE => [LocKey.LEVEL, LocKey.CARD_STATS_PERCENTAGE_TITLE],
        CardType.FLAK_TOWER => [LocKey.LEVEL, LocKey.CARD_STATS_CHANCE_TITLE],
        CardType.POWERPLANT => [LocKey.LEVEL, LocKey.CARD_STATS_ENERGY_TITLE],
        CardType.ARTILLERY => [LocKey.LEVEL, LocKey.CARD_STATS_AMMO_TITLE, LocKey.CARD_STATS_DAMAGE_PER_SHOT_TITLE],
        CardType.BLITZKRIEG => [LocKey.LEVEL, LocKey.CARD_STATS_AMOUNT_TITLE],
        CardType.BUNKER => [LocKey.LEVEL, LocKey.CARD_STATS_HEALTH_TITLE, LocKey.CARD_STATS_COOLDOWN_TITLE],
        _ when catalog.ContainsKey(type) => [LocKey.LEVEL, LocKey.CARD_STATS_TROOPS_TITLE],
        _ => [LocKey.ERROR],
    };

    /// <summary>
    /// Returns the shared unknown entry in place of null, which lets the getters read a property
    /// without a check. The properties of an Entry are set only when it is created, so one instance
    /// can serve all unknown types. Where a missing card must be told apart from a known one, the
    /// methods above ask catalog.ContainsKey.
    /// </summary>
    private static Entry Find(CardType type) => catalog.GetValueOrDefault(type, unknown);
}
