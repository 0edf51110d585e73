/*
 * Builds the modal in which a map is chosen and stores its widgets in the fields of the given
 * MapChooserView. The large picture stands between its two neighbours, with the name, the facts
 * and the row of tiles below. The tiles are connected to the view's OnSelectMap here, whereas the
 * view itself connects arrows and side pictures.
 */
namespace EmberAndOath.Client;

public static class MapChooserLayout
{
    private const float WIDTH = ModalPanel.WIDE - 2 * Panel.MARGIN, HEIGHT = 1560, PICTURE_WIDTH = 1700, PICTURE_HEIGHT = 1000;
    /// <summary>
    /// SIDE_TOP centres the side pictures on the height of the large one: (1000 - 660) / 2 = 170.
    /// </summary>
    private const float SIDE_WIDTH = 1120, SIDE_HEIGHT = 660, SIDE_TOP = (PICTURE_HEIGHT - SIDE_HEIGHT) / 2;
    private const float ARROW = 104;

    public static Modal Build(MapChooserView view) => new(view)
    {
        PanelWidth = ModalPanel.WIDE,
        Title = Localization.Say(LocKey.MAP_SELECTION),
        Content =
        [
            new Box
            {
                Width = WIDTH,
                Height = HEIGHT,
                Children =
                [
                    view.previousImage = new PictureFrame { Place = Place.At(Spot.TOP_LEFT, 30, SIDE_TOP, SIDE_WIDTH, SIDE_HEIGHT) },
                    view.nextImage = new PictureFrame { Place = Place.At(Spot.TOP_RIGHT, 30, SIDE_TOP, SIDE_WIDTH, SIDE_HEIGHT) },
                    view.mapImage = new PictureFrame { Bite = 54, Place = Place.At(Spot.TOP, 0, 0, PICTURE_WIDTH, PICTURE_HEIGHT) },
                    view.previousButton = Arrow("Left", -PICTURE_WIDTH / 2),
                    view.nextButton = Arrow("Right", PICTURE_WIDTH / 2),
                    view.mapNameLabel = new Ribbon { Place = Place.At(Spot.TOP, 0, PICTURE_HEIGHT - 74, 1120, 150) },
                    view.facts = new MapFacts { Place = Place.Top(90, 0, PICTURE_HEIGHT + 92) },
                    new Row { Along = Align.CENTRE, Spacing = 40, Place = Place.Bottom(MapTile.HEIGHT) }
                        .Pool(out view.tiles, () => new MapTile(), tile => tile.OnSelect.SetListener(view.OnSelectMap.Invoke)),
                ],
            },
        ],
    };

    /// <summary>
    /// The x counts from the middle of the box, so -850 and 850 put the arrows on the picture's
    /// left and right edges. The top at 500 - 104 = 396 centres them on its height.
    /// </summary>
    private static RoundButton Arrow(string symbol, float x) =>
        new() { Symbol = symbol, Radius = ARROW, Place = Place.At(Spot.TOP, x, PICTURE_HEIGHT / 2 - ARROW) };
}
