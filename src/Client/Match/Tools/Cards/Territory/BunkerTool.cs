namespace EmberAndOath.Client;

public sealed class BunkerTool : TerritoryCardTool
{
    protected override TerritoryCardAction Create(int target) => new BunkerAction(Game, UserId, target, CardId);
}
