namespace EmberAndOath.Rules;

/// <summary>Energy for the player's other cards, in this round already and without a cap.</summary>
public sealed class PowerplantAction(long userId, int cardId) : CardAction(PlayerActionType.POWERPLANT_ACTION, userId, cardId)
{
    public PowerplantAction() : this(0, 0) { }

    protected override void Play(Game game, Player player, Card card) => player.Energy += card.Read(Card.POWERPLANT_ENERGY);
}
