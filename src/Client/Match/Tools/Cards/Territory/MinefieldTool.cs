/*
 * Plans a minefield on one of the player's own territories, unless HasMinefield is already set
 * there.
 */
namespace EmberAndOath.Client;

public sealed class MinefieldTool : TerritoryCardTool
{
    protected override TerritoryCardAction Create(int target) => new MinefieldAction(UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) =>
        NeedOwn(nation) ?? Need(!nation.HasMinefield, ToolSelectionError.ALREADY_HAS_MINEFIELD);
}
