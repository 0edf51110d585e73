namespace EmberAndOath.Client;

/// <summary>Rebels have no general.</summary>
public sealed class KillTheGeneralTool : TerritoryCardTool
{
    protected override bool IsHostile => true;

    protected override TerritoryCardAction Create(int target) => new KillTheGeneralAction(UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) =>
        NeedVisible(nation)
        ?? NeedHostile(nation)
        ?? Need(nation.Owner is not null, ToolSelectionError.INVALID)
        ?? Need(nation.GeneralKilledDuration <= 0, ToolSelectionError.GENERAL_ALREADY_KILLED);
}
