namespace EmberAndOath.Client;

/// <summary>Aims the paratroopers, anywhere but at an ally. A refusal must not give away who owns what the fog hides.</summary>
public sealed class ParatroopersTool : TerritoryCardTool
{
    protected override bool IsHostile => true;

    protected override TerritoryCardAction Create(int target) => new ParatroopersAction(Game, UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) =>
        Need(!nation.IsVisible(null) || IsOfTeam(nation) || !LocalPlayer.HasAllianceWith(nation.Owner), ToolSelectionError.FORCED_ALLIANCE);

    protected override bool IsLit(Nation nation) => true;

    protected override void Acknowledge(Nation nation)
    {
        if (nation.IsVisible(null))
            base.Acknowledge(nation);
    }
}
