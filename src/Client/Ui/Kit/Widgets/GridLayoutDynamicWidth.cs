namespace EmberAndOath.Client;

/// <summary>Lets the columns of a grid share its whole width.</summary>
public sealed class GridLayoutDynamicWidth : Component
{
    public void Rebuild()
    {
        Grid grid = SceneObject.Get<Grid>()!;
        grid.CellWidth = (grid.Width - grid.Spacing * (grid.Columns - 1) - grid.Padding.Along(Axis.HORIZONTAL)) / grid.Columns;
    }

    protected override void Awake() => Rebuild();

    protected override void OnResized() => Rebuild();
}
