/*
 * Raises the player's limit on attacks and moves by the card's level entry: a level 3 card adds 3.
 */
namespace EmberAndOath.Rules;

/// <summary>More attacks and moves in this round.</summary>
public sealed class BlitzkriegAction(long userId, int cardId) : CardAction(PlayerActionType.BLITZKRIEG_ACTION, userId, cardId)
{
    public BlitzkriegAction() : this(0, 0) { }

    protected override void Play(Game game, Player player, Card card) =>
        player.MaxAttackOrMoveCount += card.Read(Card.BLITZKRIEG_AMOUNT);
}
