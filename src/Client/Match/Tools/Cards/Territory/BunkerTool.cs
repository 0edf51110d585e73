/*
 * Plans a bunker on one of the player's own territories, provided that its Bunker is still null.
 */
namespace EmberAndOath.Client;

public sealed class BunkerTool : TerritoryCardTool
{
    protected override TerritoryCardAction Create(int target) => new BunkerAction(Game, UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) =>
        NeedOwn(nation) ?? Need(nation.Bunker is null, ToolSelectionError.ALREADY_BUILT);
}
