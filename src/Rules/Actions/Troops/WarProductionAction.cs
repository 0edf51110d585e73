namespace EmberAndOath.Rules;

/// <summary>Builds a factory that adds to the income of three rounds, this one included.</summary>
public sealed class WarProductionAction(long userId, int cardId)
    : CardAction(PlayerActionType.WAR_PRODUCTION_ACTION, userId, cardId)
{
    public WarProductionAction() : this(0, 0) { }

    public static int GetTroops(int cardLevel, int round) => Card.WAR_PRODUCTION_TROOP_COUNT[cardLevel - 1, round];

    protected override void Play(Game game, Player player, Card card) =>
        player.warProductionFactories.Add(new WarProductionFactory { level = card.Level });
}
