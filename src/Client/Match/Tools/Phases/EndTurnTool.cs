namespace EmberAndOath.Client;

/// <summary>Activated when the player ends his turn. It ignores taps and shows the whole map.</summary>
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
