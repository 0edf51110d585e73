/*
 * Stores the value read from the card on the target player, where anything above 0 also blocks a
 * second sabotage.
 */
namespace EmberAndOath.Rules;

/// <summary>Cuts a share of an enemy's income in this round.</summary>
public sealed class SabotageAction(long userId, long targetPlayerId, int cardId)
    : PlayerCardAction(PlayerActionType.SABOTAGE_ACTION, userId, targetPlayerId, cardId)
{
    public SabotageAction() : this(0, 0, 0) { }

    protected override string? WhyInvalid(Game game, Player player, Card card, Player target) =>
        target.Lost ? "target already lost"
        : target.Sabotaged > 0 ? "target already sabotaged"
        : !player.CanAttackPlayer(target) ? "cannot attack target"
        : null;

    /// <summary>
    /// Assigned, not added, as WhyInvalid turns down a target whose value is already above 0.
    /// </summary>
    protected override void Play(Game game, Player player, Card card, Player target) =>
        target.Sabotaged = card.Read(Card.SABOTAGE_PERCENTAGE);
}
