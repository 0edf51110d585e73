namespace EmberAndOath.Client;

/// <summary>Claims a free territory to start from.</summary>
public sealed class SelectNationTool : TerritoryChoiceTool
{
    /// <summary>Only with a territory to start from.</summary>
    public override bool AllowEndTurn() => gameViewController.GetTurnActionsForLocalPlayer().Exists(action => action is SelectNationAction);

    // What fog hides may have an owner; nobody should learn it here.
    protected override bool CanChoose(Nation nation) => nation.Owner is null
        || (gameViewController.Game.gameSettings.fogType != FogType.NONE && !nation.IsVisible(LocalPlayer));

    protected override void Plan(Nation nation) => gameViewController.PlayAction(new SelectNationAction(LocalPlayer.UserId, nation.NationId));
}
