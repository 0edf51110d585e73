namespace EmberAndOath.Client;

/// <summary>Aims the insurgence at an enemy's territory whose troops don't outnumber the rebels.</summary>
public sealed class InsurgenceTool : TerritoryCardTool
{
    protected override bool IsHostile => true;

    protected override TerritoryCardAction Create(int target) => new InsurgenceAction(UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) =>
        NeedVisible(nation)
        ?? NeedHostile(nation)
        ?? Need(nation.Owner is not null, ToolSelectionError.OWNED_BY_REBELS)
        ?? Need(nation.Troops <= card!.Read(Card.INSURGENCE_REBELS), ToolSelectionError.NOT_ENOUGH_REBELS);
}
