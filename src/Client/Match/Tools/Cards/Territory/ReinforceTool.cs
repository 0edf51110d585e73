namespace EmberAndOath.Client;

public class ReinforceTool : TerritoryCardTool
{
    protected override TerritoryCardAction Create(int target) => new ReinforcementsAction(UserId, target, CardId);
}
