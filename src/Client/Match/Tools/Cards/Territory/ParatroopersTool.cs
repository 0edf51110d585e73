namespace EmberAndOath.Client;

/// <summary>
/// Sends the paratroopers to any territory, except those of a player with whom there is a forced alliance. Territories hidden by fog are
/// never refused, because that would reveal their owner.
/// </summary>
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
