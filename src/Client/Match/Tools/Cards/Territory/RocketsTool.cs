namespace EmberAndOath.Client;

/// <summary>Places a rocket launcher. If the player moves a planned one, the attacks that are planned from it start at the new place.</summary>
public sealed class RocketsTool : TerritoryCardTool
{
    public override void CreateAction(Player localPlayer)
    {
        var planned = previousAction as RocketsAction;
        int formerSite = planned?.targetNationId ?? 0;
        base.CreateAction(localPlayer);
        if (planned is not null)
            gameViewController.EditRocketAttacks(planned, formerSite);
    }

    protected override TerritoryCardAction Create(int target) => new RocketsAction(Game, UserId, target, CardId);
}
