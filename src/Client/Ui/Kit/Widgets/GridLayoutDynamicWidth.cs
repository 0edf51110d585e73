namespace EmberAndOath.Client;

/// <summary>Keeps the columns of its grid as wide as the grid's width allows.</summary>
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
