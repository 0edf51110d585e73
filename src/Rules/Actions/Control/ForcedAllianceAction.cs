/*
 * Binds an enemy by a pact that the target makes with the player, provided that the target is
 * still in the match and open to attack.
 */
namespace EmberAndOath.Rules;

/// <summary>Forces an enemy into an alliance for the rest of the round.</summary>
public sealed class ForcedAllianceAction(long userId, long targetPlayerId, int cardId)
    : PlayerCardAction(PlayerActionType.FORCED_ALLIANCE_ACTION, userId, targetPlayerId, cardId)
{
    public ForcedAllianceAction() : this(0, 0, 0) { }

    protected override string? WhyInvalid(Game game, Player player, Card card, Player target) =>
        target.Lost ? "target already lost"
        : !player.CanAttackPlayer(target) ? "cannot attack target"
        : null;

    /// <summary>
    /// Called on the target, with the player as partner. The card's level isn't read here.
    /// </summary>
    protected override void Play(Game game, Player player, Card card, Player target) =>
        target.MakeAllianceWith(player, Card.FORCED_ALLIANCE_DURATION);
}
