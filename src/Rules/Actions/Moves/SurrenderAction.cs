/*
 * Marks the player as lost by surrender, and is refused for a player who has already lost.
 */
namespace EmberAndOath.Rules;

public sealed class SurrenderAction(long userId) : PlayerAction(PlayerActionType.SURRENDER_ACTION, userId)
{
    public SurrenderAction() : this(0) { }

    public override void Execute(Game game) => GetActionOrigin(game)!.SetPlayerLost(LostReason.LOST_REASON_SURRENDERED);

    protected override string? WhyInvalid(Game game, Player player) => player.Lost ? "player already lost" : null;
}
