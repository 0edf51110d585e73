namespace EmberAndOath.Rules;

/// <summary>A card played on one of the player's own territories.</summary>
public abstract class OwnTerritoryCardAction(PlayerActionType type, long userId, int targetNationId, int cardId)
    : TerritoryCardAction(type, userId, targetNationId, cardId)
{
    protected override string? WhyInvalid(Game game, Player player, Card card, Nation target) =>
        target.Owner == player ? null : "target not owned by player";
}
