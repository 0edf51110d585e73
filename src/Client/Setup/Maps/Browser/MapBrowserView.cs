/*
 * Holds the widgets of the map browser and shows the state of one MapList in them. Build has to
 * run first, since it creates the widgets behind the fields; after that, Show is called again
 * whenever the list changes.
 */
namespace EmberAndOath.Client;

public sealed class MapBrowserView : View
{
    public TabRow tabs = null!;
    public PooledList<CustomMapItem, CustomMap> mapPool = null!;
    public Box loadMoreGo = null!;
    public EmberButton loadMoreButton = null!;
    public BusyFlames loadMoreSpinnerGo = null!;

    public static LargeModal Build(MapBrowserView view)
    {
        // The order must match the values of MapBrowserMode, because the controller casts between
        // tab index and mode.
        view.tabs = new TabRow((LocKey.NEW_MAPS, "Globe"), (LocKey.MY_MAPS, "User"), (LocKey.MAPS_TO_CHECK, "Accept"));
        view.mapPool = new(ScrollList.Tiles(CustomMapItem.WIDTH, CustomMapItem.HEIGHT))
        {
            Empty = Localization.Say(LocKey.NO_MAPS), Place = TabRow.Below,
        };
        view.mapPool.Content.AddChild(view.loadMoreGo = new Box
        {
            Children =
            [
                view.loadMoreButton = new EmberButton
                {
                    Text = Localization.Say(LocKey.LOAD_MORE), Kind = ButtonKind.IRON, Place = Place.Centre(560, 150),
                },
                view.loadMoreSpinnerGo = new BusyFlames { Place = Place.At(Spot.CENTRE) },
            ],
        });
        return new LargeModal(view) { Title = Localization.Say(LocKey.MAP_BROWSER), Content = [view.tabs, view.mapPool] };
    }

    public void Show(MapList maps)
    {
        mapPool.Show(maps.maps);
        loadMoreGo.Active = !maps.allFetched;
        // Tiles that the pool has just added can stand behind this box, so it is moved to the end
        // each time.
        loadMoreGo.SceneObject.SetAsLastSibling();
        // Flames replace the button during loading, so it can't request the same page twice.
        loadMoreButton.Active = !maps.isLoadingMore;
        loadMoreSpinnerGo.Active = maps.isLoadingMore;
    }
}
