using static EmberAndOath.Rules.PlayerActionType;

namespace EmberAndOath.Rules;

/// <summary>When an action runs within a round: all players' actions phase by phase, each player's by order.</summary>
public readonly record struct PlayerActionOrder(int phase, int order);

public static class PlayerActionTypeExtensions
{
    private static readonly Dictionary<PlayerActionType, CardType> cardTypes = Enum.GetValues<CardType>()
        .Where(card => card.IsSelectable() && !card.IsPassive())
        .ToDictionary(card => card.GetActionType());

    public static PlayerActionOrder GetOrder(this PlayerActionType type) => type switch
    {
        STEAL_CARD_ACTION => new(0, 0),

        POWERPLANT_ACTION => new(1, 1),
        MILITIA_SUPPORT_ACTION or MORALE_BOOST_ACTION or SABOTAGE_ACTION or WAR_PRODUCTION_ACTION
            or SELECT_NATION_ACTION or SET_COMMAND_CENTER_ACTION or SELECT_OBJECTIVE_ACTION or SELECT_CARDS_ACTION => new(1, 2),

        PREPARE_REINFORCEMENTS_ACTION => new(2, 3),
        PLACE_MILITIA_TROOP_ACTION => new(2, 4),
        PLACE_TROOP_ACTION => new(2, 5),

        FORCED_ALLIANCE_ACTION or KILL_THE_GENERAL_ACTION or REINFORCEMENTS_ACTION or AIR_TRANSPORT_ACTION
            or BLOCKADE_ACTION or GIFT_NATION_ACTION or MINEFIELD_ACTION or INSURGENCE_ACTION or MEDIC_ACTION
            or COMMS_HACK_ACTION or BUNKER_ACTION or SET_PLAYER_PHASE_ACTION => new(3, 6),

        ROCKETS_ACTION => new(4, 7),
        AIR_RAID_ACTION or NUCLEAR_ACTION or CHEMICAL_WARFARE_ACTION or KAMIKAZE_ACTION or ARTILLERY_ACTION
            or ARTILLERY_ATTACK_ACTION or PARATROOPERS_ACTION or BLITZKRIEG_ACTION or ROCKET_ATTACK_ACTION => new(4, 8),
        ATTACK_OR_TRANSFER_ACTION => new(4, 9),

        SKELETON_ARMY_ACTION => new(5, 10),

        END_TURN_ACTION or SURRENDER_ACTION or WIN_GAME_ACTION or LOSE_GAME_ACTION => new(6, 11),

        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>The card that is played with this action; NONE for actions that need no card of the hand.</summary>
    public static CardType GetCardType(this PlayerActionType actionType) => cardTypes.GetValueOrDefault(actionType, CardType.NONE);

    /// <summary>Whether the list of planned actions shows actions of this type.</summary>
    public static bool ShowInList(this PlayerActionType type) => type is not (
        END_TURN_ACTION or SURRENDER_ACTION or WIN_GAME_ACTION or LOSE_GAME_ACTION
        or SELECT_OBJECTIVE_ACTION or SELECT_CARDS_ACTION or PREPARE_REINFORCEMENTS_ACTION);

    /// <summary>Whether a planned action can be changed. Cards without a target have nothing to change.</summary>
    public static bool CanEdit(this PlayerActionType type) => type is not (
        MILITIA_SUPPORT_ACTION or MORALE_BOOST_ACTION or WAR_PRODUCTION_ACTION or BLITZKRIEG_ACTION or POWERPLANT_ACTION);
}
