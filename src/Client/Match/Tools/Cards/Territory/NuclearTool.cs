namespace EmberAndOath.Client;

/// <summary>Aims the nuclear bomb, which reaches any hostile territory, also in the fog.</summary>
public sealed class NuclearTool : TerritoryCardTool
{
    protected override bool IsHostile => true;

    protected override TerritoryCardAction Create(int target) => new NuclearAction(Game, UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) => NeedHostile(nation);

    protected override void Retarget(TerritoryCardAction action)
    {
        base.Retarget(action);
        ((NuclearAction)action).indirectTargetIds = selectedNation.ConnectingNations.ConvertAll(neighbour => neighbour.NationId);
    }
}
