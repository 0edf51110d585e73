/*
 * Plans a blockade on one of the player's own territories, and refuses it while BlockadeDuration
 * is above zero.
 */
namespace EmberAndOath.Client;

public sealed class BlockadeTool : TerritoryCardTool
{
    protected override TerritoryCardAction Create(int target) => new BlockadeAction(UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) =>
        NeedOwn(nation) ?? Need(nation.BlockadeDuration <= 0, ToolSelectionError.ALREADY_BLOCKADED);
}
