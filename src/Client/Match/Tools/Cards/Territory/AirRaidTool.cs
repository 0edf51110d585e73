/*
 * Supplies the AirRaidAction; the inherited checks demand a visible, hostile neighbour.
 */
namespace EmberAndOath.Client;

public class AirRaidTool : NeighbourStrikeTool
{
    protected override TerritoryCardAction Create(int target) => new AirRaidAction(Game, UserId, target, CardId);
}
