namespace EmberAndOath.Rules;

/// <summary>Builds a bunker on an own territory. It stops most strikes and absorbs the first losses of its defenders.</summary>
public sealed class BunkerAction : OwnTerritoryCardAction
{
    public BunkerAction() : base(PlayerActionType.BUNKER_ACTION, 0, 0, 0) { }

    public BunkerAction(Game _, long userId, int targetNationId, int cardId)
        : base(PlayerActionType.BUNKER_ACTION, userId, targetNationId, cardId) { }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        base.WhyInvalid(game, player, card, target) ?? (target.Bunker != null ? "already has bunker" : null);

    protected override void Play(Game game, Player player, Card card, Nation target) =>
        target.Bunker = new Bunker { health = card.Read(Card.BUNKER_HEALTH), level = card.Level };
}
