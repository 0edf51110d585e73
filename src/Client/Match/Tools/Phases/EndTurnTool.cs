namespace EmberAndOath.Client;

/// <summary>In hand once the turn has ended: there is nothing left to pick, and the whole map to watch.</summary>
public sealed class EndTurnTool : LocalPlayerTool
{
    public override bool AllowEndTurn() => false;

    protected override void OnEnable()
    {
        LightSelectable(static _ => true);
        if (SettingsController.SelectionAutofocus)
            gameViewController.cameraController.ResetPositionAndZoom(animated: true);
    }
}
