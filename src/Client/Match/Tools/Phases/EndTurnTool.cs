namespace EmberAndOath.Client;

/// <summary>The active tool once the turn has ended. It ignores taps and shows the whole map.</summary>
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
