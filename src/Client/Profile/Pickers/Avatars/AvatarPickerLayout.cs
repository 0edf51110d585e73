/*
 * Builds the picker's panel and stores its parts in the view. Both lists are created here, the
 * frames below the tab row; the avatars get their place when the view shows them.
 */
namespace EmberAndOath.Client;

public static class AvatarPickerLayout
{
    /// <summary>
    /// The tab row keeps this width, the scroll bar's and 64 more free on its right, so that it
    /// doesn't run under the drop-down.
    /// </summary>
    private const float COUNTRY_WIDTH = 1060;

    public static LargeModal Build(AvatarPickerView view) => view.panel = new LargeModal(view)
    {
        PanelWidth = PickerLayout.WidthFor(AvatarPickerItem.Tiles, columns: 7),
        Content =
        [
            view.avatars = new(AvatarPickerItem.Tiles),
            view.frames = new(FramePickerItem.Tiles) { Place = TabRow.Below },
            view.tabs = new TabRow((LocKey.SHOP_LINK_AVATARS, "Avatar"), (LocKey.SHOP_LINK_FRAMES, "Laurels"))
            {
                Place = Place.Top(TabRow.HEIGHT, right: COUNTRY_WIDTH + ScrollList.BAR_WIDTH + 64),
            },
            view.countryDropDown = new DropDown { Place = Place.At(Spot.TOP_RIGHT, ScrollList.BAR_WIDTH, 0, COUNTRY_WIDTH, TabRow.HEIGHT) },
        ],
    };
}
