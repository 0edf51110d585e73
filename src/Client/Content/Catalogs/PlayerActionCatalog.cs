using static EmberAndOath.Rules.PlayerActionType;

namespace EmberAndOath.Client;

/// <summary>The pictures of actions in lists.</summary>
public static class PlayerActionCatalog
{
    /// <summary>Null for actions that happen by themselves or end the turn or the match.</summary>
    public static Sprite? GetSprite(this PlayerActionType type) => type switch
    {
        END_TURN_ACTION or SET_PLAYER_PHASE_ACTION or SURRENDER_ACTION or WIN_GAME_ACTION or LOSE_GAME_ACTION
            or ARTILLERY_ATTACK_ACTION or ROCKET_ATTACK_ACTION => null,
        PLACE_TROOP_ACTION or PLACE_MILITIA_TROOP_ACTION or PREPARE_REINFORCEMENTS_ACTION or SET_COMMAND_CENTER_ACTION
            or SELECT_NATION_ACTION or SELECT_OBJECTIVE_ACTION or SELECT_CARDS_ACTION => Artwork.Picture("Action_Deploy"),
        ATTACK_OR_TRANSFER_ACTION => Artwork.Picture("Action_Attack"),
        _ => Artwork.Picture("Action_Card"),
    };
}
