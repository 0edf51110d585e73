/*
 * Adds the card's level entry to the player's militia reinforcements, on top of what is already
 * there.
 */
namespace EmberAndOath.Rules;

/// <summary>Gives the player militia to place.</summary>
public sealed class MilitiaSupportAction(long userId, int cardId)
    : CardAction(PlayerActionType.MILITIA_SUPPORT_ACTION, userId, cardId)
{
    public MilitiaSupportAction() : this(0, 0) { }

    /// <summary>
    /// Returns 0 without a card, so callers need no null check.
    /// </summary>
    public static int GetMilitiaTroops(Card? card) => card?.Read(Card.MILITIA_SUPPORT_TROOP_COUNT) ?? 0;

    protected override void Play(Game game, Player player, Card card) => player.MilitiaReinforcements += GetMilitiaTroops(card);
}
