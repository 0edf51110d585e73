namespace EmberAndOath.Rules;

/// <summary>Puts a rocket launcher on an own territory. Its rockets can be fired in the same round.</summary>
public sealed class RocketsAction : OwnTerritoryCardAction
{
    public RocketsAction() : base(PlayerActionType.ROCKETS_ACTION, 0, 0, 0) { }

    public RocketsAction(Game _, long userId, int targetNationId, int cardId)
        : base(PlayerActionType.ROCKETS_ACTION, userId, targetNationId, cardId) { }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        base.WhyInvalid(game, player, card, target) ?? (target.Rockets != null ? "already has rockets" : null);

    protected override void Play(Game game, Player player, Card card, Nation target) =>
        target.Rockets = new Rockets { ammo = Card.ROCKETS_AMMO, level = card.Level };
}
