namespace EmberAndOath.Client;

/// <summary>Places a rocket launcher. If the player moves a planned one, the attacks that are planned from it start at the new place.</summary>
public sealed class RocketsTool : TerritoryCardTool
{
    protected override TerritoryCardAction Create(int target) => new RocketsAction(Game, UserId, target, CardId);

    protected override ToolSelectionError? Check(Nation nation) =>
        NeedOwn(nation) ?? Need(nation.Rockets is null, ToolSelectionError.ALREADY_BUILT);

    // The attacks follow first: without a launcher, they would be removed from the plan.
    protected override void Retarget(TerritoryCardAction action)
    {
        int formerSite = action.targetNationId;
        base.Retarget(action);
        gameViewController.Planner.EditRocketAttacks((RocketsAction)action, formerSite);
    }
}
