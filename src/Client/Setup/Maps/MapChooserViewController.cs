namespace EmberAndOath.Client;

/// <summary>Shows all maps and changes the map of the next match with every tap.</summary>
public sealed class MapChooserViewController() : UIModalViewController<MapChooserView>(MapChooserLayout.Build)
{
    private MapView map = null!;

    /// <param name="map">Shows the choice on the screen below.</param>
    public void Show(MapView map, UIViewController parent)
    {
        this.map = map;
        view.Show(map.CurrentMapType);
        parent.Present(this);
    }

    protected override void Connect() => view.OnSelectMap += Select;

    private void Select(MapType type)
    {
        map.CurrentMapType = type;
        view.Show(type);
    }
}
