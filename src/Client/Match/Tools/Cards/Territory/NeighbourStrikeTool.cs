namespace EmberAndOath.Client;

/// <summary>A strike from the air at a territory that borders on one of the player's own.</summary>
public abstract class NeighbourStrikeTool : TerritoryCardTool
{
    protected override bool IsHostile => true;

    protected override ToolSelectionError? Check(Nation nation) =>
        NeedVisible(nation) ?? NeedHostile(nation) ?? Need(nation.ConnectingNations.Exists(IsOwn), ToolSelectionError.OUT_OF_REACH);

    protected override bool IsLit(Nation nation) => !IsOfTeam(nation) && nation.ConnectingNations.Exists(IsOwn);
}
