namespace EmberAndOath.Client;

/// <summary>Shows all maps. Each tap changes the map of the next match at once.</summary>
public sealed class MapChooserViewController() : UIModalViewController<MapChooserView>(MapChooserLayout.Build)
{
    private MapView map = null!;

    /// <param name="map">The widget of the screen below, in which the map is changed.</param>
    public void Show(MapView map, UIViewController parent)
    {
        this.map = map;
        view.Show(map.CurrentMapType);
        parent.Present(this);
    }

    protected override void Connect()
    {
        view.OnSelectMap += Select;
        view.mapImage.onClick += Take;
    }

    private void Select(MapType type)
    {
        map.CurrentMapType = type;
        view.Show(type);
    }

    // A player's map still has to be chosen among theirs.
    private void Take() => Close(map.CurrentMapType == MapType.CUSTOM ? map.ButtonClick_SelectCustomMap : null);
}
