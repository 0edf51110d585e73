namespace EmberAndOath.Rules;

/// <summary>Energy for other cards. It can be used in the same round, and may exceed the usual maximum.</summary>
public sealed class PowerplantAction(long userId, int cardId) : CardAction(PlayerActionType.POWERPLANT_ACTION, userId, cardId)
{
    public PowerplantAction() : this(0, 0) { }

    protected override void Play(Game game, Player player, Card card) => player.Energy += card.Read(Card.POWERPLANT_ENERGY);
}
