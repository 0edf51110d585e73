/*
 * Builds the emote picker's modal, with the deck slots in a row above the grid of emotes, and
 * fills the view's slots and emotes fields on the way.
 */
namespace EmberAndOath.Client;

public static class EmotePickerLayout
{
    /// <summary>
    /// The parts below are placed from this height: the heading spans 420 to 510, and the grid
    /// starts at 520.
    /// </summary>
    private const float DECK_HEIGHT = 390;

    private static Grid Tiles => ScrollList.Tiles(EmotePickerItem.WIDTH, EmotePickerItem.EMOTE_TILE_HEIGHT, EmotePickerItem.TILE_GAP);

    public static LargeModal Build(EmotePickerView view) => new(view)
    {
        Title = Localization.Say(LocKey.EMOTES),
        PanelWidth = PickerLayout.WidthFor(Tiles, columns: 7),
        Content =
        [
            new Well { Place = Place.Top(DECK_HEIGHT) },
            new Row { Along = Align.CENTRE, Spacing = 28, Place = Place.Top(DECK_HEIGHT) }
                .Pool(out view.slots, () => new EmoteDeckItem(), slot => slot.OnRemove.SetListener(view.OnRemove.Invoke)),
            new Heading { Text = Localization.Say(LocKey.SELECT_EMOTE), Place = Place.Top(90, 0, DECK_HEIGHT + 30) },
            view.emotes = new(Tiles) { Place = Place.Fill(0, DECK_HEIGHT + 130, 0, 0) },
        ],
    };
}
