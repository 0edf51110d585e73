namespace EmberAndOath.Client;

/// <summary>Sets up a launcher. Shots that are planned from it move with it.</summary>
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
