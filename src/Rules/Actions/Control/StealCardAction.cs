/*
 * Lengthens the cooldown of one of the target's cards, which stays among the target's cards and
 * doesn't go to the player.
 */
namespace EmberAndOath.Rules;

/// <summary>Keeps an enemy's card out of play for two more rounds.</summary>
public sealed class StealCardAction(long userId, long targetPlayerId, int cardId, int cardToStealId)
    : PlayerCardAction(PlayerActionType.STEAL_CARD_ACTION, userId, targetPlayerId, cardId)
{
    private const int EXTRA_COOLDOWN = 2;

    public int cardToStealId = cardToStealId;

    public StealCardAction() : this(0, 0, 0, 0) { }

    public Card? GetCardToSteal(Game game) => game.GetCardWithId(cardToStealId);

    protected override string? WhyInvalid(Game game, Player player, Card card, Player target)
    {
        Card? cardToSteal = GetCardToSteal(game);
        // The order matters: an unknown id gives null, which passes the first test and is caught
        // by the second, so the last one can read the type.
        return cardToSteal?.Type == CardType.TRANSFER_TERRITORY ? "cannot steal cardToSteal"
            : cardToSteal == null || !target.Cards.Contains(cardToSteal) ? "cardToSteal not owned by target"
            : !player.CanAttackPlayer(target) ? "cannot attack target"
            : !Card.CanSteal(cardToSteal.Type, card.Level) ? "cannot steal this card in the current level"
            : null;
    }

    /// <summary>
    /// Added to the cooldown that is left, so 1 becomes 3.
    /// </summary>
    protected override void Play(Game game, Player player, Card card, Player target) =>
        GetCardToSteal(game)!.Cooldown += EXTRA_COOLDOWN;
}
