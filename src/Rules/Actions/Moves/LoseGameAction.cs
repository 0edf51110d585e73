/*
 * Marks the acting player as lost, with the same reason that WinGameAction gives to enemies.
 */
namespace EmberAndOath.Rules;

/// <summary>Makes the player lose at once.</summary>
public sealed class LoseGameAction(long userId) : PlayerAction(PlayerActionType.LOSE_GAME_ACTION, userId)
{
    public LoseGameAction() : this(0) { }

    public override void Execute(Game game) => GetActionOrigin(game)!.SetPlayerLost(LostReason.LOST_REASON_KILLED);
}
