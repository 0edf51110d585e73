/*
 * Builds a plate with a symbol, a title and a gauge of the troops left, followed by any extra
 * widgets of the caller. PlacementTool sends it new numbers whenever the plan or the wheel
 * changes.
 */
namespace EmberAndOath.Client;

/// <summary>How many troops are left to place.</summary>
public sealed class TroopsToDeployView : View
{
    public Gauge gauge = null!;

    public RectTransform Rect => SceneObject.Rect!;

    public static Row Build(LocKey title, string symbol, out TroopsToDeployView view, params ReadOnlySpan<Widget> more)
    {
        view = new TroopsToDeployView();
        return ToolPlate.Build(view,
        [
            new SymbolImage { Symbol = symbol, Size = 66 },
            new Caption { Text = Localization.Say(title), Height = ToolPlate.HEIGHT },
            Gauge.Build(out view.gauge),
            .. more,
        ]);
    }

    public void UpdateUI(int remainingTroops, int totalTroops) => gauge.ShowLeft(remainingTroops, totalTroops);

    /// <summary>
    /// Does nothing while the plate is hidden. The pulse is registered in ToolPlate.Build, and the
    /// plate stays shown after it.
    /// </summary>
    public void PulseTroops()
    {
        if (SceneObject.ActiveInHierarchy)
            animController.PlayAnimation(AnimConstants.PulseKey, null, animationFromCurrentState: false, disableOnFinish: false);
    }
}
