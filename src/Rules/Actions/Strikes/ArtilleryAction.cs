namespace EmberAndOath.Rules;

/// <summary>Puts artillery on an own territory. It fires by itself, from this round on.</summary>
public sealed class ArtilleryAction : OwnTerritoryCardAction
{
    public ArtilleryAction() : base(PlayerActionType.ARTILLERY_ACTION, 0, 0, 0) { }

    public ArtilleryAction(Game _, long userId, int targetNationId, int cardId)
        : base(PlayerActionType.ARTILLERY_ACTION, userId, targetNationId, cardId) { }

    protected override void Play(Game game, Player player, Card card, Nation target)
    {
        target.ArtilleryAmmo += card.Read(Card.ARTILLERY_AMMO);
        target.ArtilleryLevel = card.Level;
    }
}
