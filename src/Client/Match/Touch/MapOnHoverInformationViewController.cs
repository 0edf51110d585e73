namespace EmberAndOath.Client;

/// <summary>Highlights the border of the territory under the mouse.</summary>
public sealed class MapOnHoverInformationViewController : Component
{
    public required GameInputViewController gameInputViewController;

    private NationViewController? lastNation;

    protected override void Update()
    {
        // Not for fingers, which cover the territory that they point at.
        NationViewController? nation = Pointers.Input.Touches.Count > 0 ? null : gameInputViewController.GetOverNation();
        if (ReferenceEquals(nation, lastNation))
            return;

        Leave();
        lastNation = nation;
        if (nation != null)
            nation.ShowBorder();
    }

    protected override void OnDisable() => Leave();

    private void Leave()
    {
        if (lastNation != null)
            lastNation.HideBorder();
        lastNation = null;
    }
}
