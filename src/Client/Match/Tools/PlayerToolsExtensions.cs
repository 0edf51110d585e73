/*
 * Finds the tool for a card or for a planned action. A card takes two steps: ATTACK_BONUS is
 * answered directly, while another card must be selectable and not passive, and then its action
 * type is looked up in the second switch. A card whose action is GIFT_NATION_ACTION thus gets
 * TRANSFER_TERRITORY_TOOL. A card that passes the check still gets null if its action type has no
 * arm.
 */
using static EmberAndOath.Rules.PlayerActionType;

namespace EmberAndOath.Client;

/// <summary>
/// A new action type needs its own arm in the second switch, or both overloads silently give null
/// for it. In the first switch, ATTACK_BONUS must stay above the guarded arm, which could otherwise
/// take it and look up its action type instead.
/// </summary>
public static class PlayerToolsExtensions
{
    /// <summary>The tool that plans a card; null for a card that is planned without one or can't be played.</summary>
    public static PlayerTools? GetPlayerTool(this CardType type) => type switch
    {
        CardType.ATTACK_BONUS => PlayerTools.MORALE_BOOST_TOOL,
        _ when type.IsSelectable() && !type.IsPassive() => type.GetActionType().GetPlayerTool(),
        _ => null,
    };

    /// <summary>The tool that changes a planned action; null for actions that can't be changed.</summary>
    public static PlayerTools? GetPlayerTool(this PlayerActionType type) => type switch
    {
        AIR_RAID_ACTION => PlayerTools.AIR_RAID_TOOL,
        FORCED_ALLIANCE_ACTION => PlayerTools.FORCE_ALLIANCE_TOOL,
        KILL_THE_GENERAL_ACTION => PlayerTools.KILL_THE_GENERAL_TOOL,
        NUCLEAR_ACTION => PlayerTools.NUCLEAR_TOOL,
        PLACE_TROOP_ACTION => PlayerTools.PLACE_TROOP_TOOL,
        REINFORCEMENTS_ACTION => PlayerTools.REINFORCEMENTS_TOOL,
        SABOTAGE_ACTION => PlayerTools.SABOTAGE_TOOL,
        SET_COMMAND_CENTER_ACTION => PlayerTools.SET_COMMAND_CENTER_TOOL,
        STEAL_CARD_ACTION => PlayerTools.STEAL_CARD_TOOL,
        AIR_TRANSPORT_ACTION => PlayerTools.AIR_TRANSPORT_TOOL,
        BLOCKADE_ACTION => PlayerTools.BLOCKADE_TOOL,
        CHEMICAL_WARFARE_ACTION => PlayerTools.CHEMICAL_WARFARE_TOOL,
        GIFT_NATION_ACTION => PlayerTools.TRANSFER_TERRITORY_TOOL,
        ATTACK_OR_TRANSFER_ACTION => PlayerTools.ATTACK_OR_TRANSFER_TOOL,
        KAMIKAZE_ACTION => PlayerTools.KAMIKAZE_TOOL,
        ARTILLERY_ACTION => PlayerTools.ARTILLERY_TOOL,
        MINEFIELD_ACTION => PlayerTools.MINEFIELD_TOOL,
        INSURGENCE_ACTION => PlayerTools.INSURGENCE_TOOL,
        PARATROOPERS_ACTION => PlayerTools.PARATROOPERS_TOOL,
        MEDIC_ACTION => PlayerTools.MEDIC_TOOL,
        COMMS_HACK_ACTION => PlayerTools.COMMS_HACK_TOOL,
        SKELETON_ARMY_ACTION => PlayerTools.SKELETON_ARMY_TOOL,
        PLACE_MILITIA_TROOP_ACTION => PlayerTools.PLACE_MILITIA_TROOP_TOOL,
        ROCKETS_ACTION => PlayerTools.ROCKETS_TOOL,
        ROCKET_ATTACK_ACTION => PlayerTools.ROCKET_ATTACK_TOOL,
        BUNKER_ACTION => PlayerTools.BUNKER_TOOL,
        _ => null,
    };
}
