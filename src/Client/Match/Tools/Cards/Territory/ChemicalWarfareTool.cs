/*
 * Plans a ChemicalWarfareAction under the inherited rules for striking a neighbour.
 */
namespace EmberAndOath.Client;

public sealed class ChemicalWarfareTool : NeighbourStrikeTool
{
    protected override TerritoryCardAction Create(int target) => new ChemicalWarfareAction(UserId, target, CardId);
}
