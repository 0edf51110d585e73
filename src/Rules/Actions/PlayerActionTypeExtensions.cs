namespace EmberAndOath.Rules;

/// <summary>When an action runs within a round: all players' actions phase by phase, each player's by order.</summary>
public readonly record struct PlayerActionOrder(int phase, int order);

public static class PlayerActionTypeExtensions
{
    public static PlayerActionOrder GetOrder(this PlayerActionType type) => type switch
    {
        PlayerActionType.STEAL_CARD_ACTION => new(0, 0),
        PlayerActionType.POWERPLANT_ACTION => new(1, 1),
        PlayerActionType.MILITIA_SUPPORT_ACTION or PlayerActionType.MORALE_BOOST_ACTION or PlayerActionType.SABOTAGE_ACTION
            or PlayerActionType.SELECT_NATION_ACTION or PlayerActionType.SET_COMMAND_CENTER_ACTION
            or PlayerActionType.WAR_PRODUCTION_ACTION or PlayerActionType.SELECT_OBJECTIVE_ACTION
            or PlayerActionType.SELECT_CARDS_ACTION => new(1, 2),
        PlayerActionType.PREPARE_REINFORCEMENTS_ACTION => new(2, 3),
        PlayerActionType.PLACE_MILITIA_TROOP_ACTION => new(2, 4),
        PlayerActionType.PLACE_TROOP_ACTION => new(2, 5),
        PlayerActionType.FORCED_ALLIANCE_ACTION or PlayerActionType.KILL_THE_GENERAL_ACTION
            or PlayerActionType.REINFORCEMENTS_ACTION or PlayerActionType.SET_PLAYER_PHASE_ACTION
            or PlayerActionType.AIR_TRANSPORT_ACTION or PlayerActionType.BLOCKADE_ACTION or PlayerActionType.GIFT_NATION_ACTION
            or PlayerActionType.MINEFIELD_ACTION or PlayerActionType.INSURGENCE_ACTION or PlayerActionType.MEDIC_ACTION
            or PlayerActionType.COMMS_HACK_ACTION or PlayerActionType.BUNKER_ACTION => new(3, 6),
        PlayerActionType.ROCKETS_ACTION => new(4, 7),
        PlayerActionType.AIR_RAID_ACTION or PlayerActionType.NUCLEAR_ACTION or PlayerActionType.CHEMICAL_WARFARE_ACTION
            or PlayerActionType.KAMIKAZE_ACTION or PlayerActionType.ARTILLERY_ACTION or PlayerActionType.ARTILLERY_ATTACK_ACTION
            or PlayerActionType.PARATROOPERS_ACTION or PlayerActionType.BLITZKRIEG_ACTION
            or PlayerActionType.ROCKET_ATTACK_ACTION => new(4, 8),
        PlayerActionType.ATTACK_OR_TRANSFER_ACTION => new(4, 9),
        PlayerActionType.SKELETON_ARMY_ACTION => new(5, 10),
        PlayerActionType.END_TURN_ACTION or PlayerActionType.SURRENDER_ACTION or PlayerActionType.WIN_GAME_ACTION
            or PlayerActionType.LOSE_GAME_ACTION => new(6, 11),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
