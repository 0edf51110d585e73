/*
 * Plans an ArtilleryAction on one of the player's own territories, as inherited.
 */
namespace EmberAndOath.Client;

public sealed class ArtilleryTool : TerritoryCardTool
{
    protected override TerritoryCardAction Create(int target) => new ArtilleryAction(Game, UserId, target, CardId);
}
