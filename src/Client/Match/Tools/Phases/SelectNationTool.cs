namespace EmberAndOath.Client;

/// <summary>Chooses the free territory from which the player starts.</summary>
public sealed class SelectNationTool : TerritoryChoiceTool
{
    /// <summary>The turn can end only once a territory is chosen.</summary>
    public override bool AllowEndTurn() => gameViewController.GetTurnActionsForLocalPlayer().Exists(action => action is SelectNationAction);

    // A territory that is hidden by fog is accepted even if it has an owner, because a refusal would reveal that.
    protected override bool CanChoose(Nation nation) => nation.Owner is null
        || (gameViewController.Game.gameSettings.fogType != FogType.NONE && !nation.IsVisible(LocalPlayer));

    protected override void Plan(Nation nation) => gameViewController.PlayAction(new SelectNationAction(LocalPlayer.UserId, nation.NationId));
}
