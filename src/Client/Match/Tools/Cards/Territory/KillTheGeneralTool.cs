namespace EmberAndOath.Client;

/// <summary>Aims the shot at a general. Neutral territories have none, and are refused.</summary>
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
