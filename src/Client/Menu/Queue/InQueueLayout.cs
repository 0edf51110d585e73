/*
 * Creates the widgets of the queue screen and stores them in the fields of InQueueView. Build has
 * to run first, since Arrange works on the pool, the middle and the rods that it makes. Arrange
 * then fits them to the number of seats, and is called again whenever the seats are shown.
 */
namespace EmberAndOath.Client;

internal static class InQueueLayout
{
    private const float WIDTH = 3840, HEIGHT = 2160, TOP = 330, SEAT = 640, NARROW_SEAT = 476, GAP = 36, MIDDLE = 600, ROD_ENDS = 70;

    public static FullScreen Build(InQueueView view) => new(view, new Box
    {
        Place = Place.Centre(WIDTH, HEIGHT),
        Children =
        [
            new LightRays { Color = Palette.EMBER.Bright.Fade(0.09f), Place = Place.At(Spot.TOP, 0, -1000, 3800, 3800) },
            view.titleLabel = new Caption { Format = TextStyle.Display(124).Raised(6).Centred, Place = Place.Top(160, 200, 50, 200) },
            view.infoLabel = new Caption
            {
                Format = TextStyle.LEAD.In(Palette.TEXT_QUIET).Outlined(4).Centred, Place = Place.Top(80, 200, 204, 200),
            },
            new Row
            {
                Place = Place.Top(InQueuePlayerItem.HEIGHT, 0, TOP), Along = Align.CENTRE, Across = Align.STRETCH, Spacing = GAP,
                Children = [view.middle = BuildMiddle(view)],
            }.Pool(out view.playerPool, () => new InQueuePlayerItem()),
            view.leftRod = new Rod(),
            view.rightRod = new Rod(),
            view.cancelButton = new EmberButton
            {
                Text = Localization.Say(LocKey.CANCEL), Kind = ButtonKind.IRON, Place = Place.At(Spot.TOP, 0, 1880, 520, 140),
            },
            view.teammateLabel = new Toast { Place = Place.At(Spot.TOP, -1000, 1990) },
        ],
    });

    /// <summary>Two teams face each other, each below its own rod. Without teams, all players are below one rod.</summary>
    public static void Arrange(InQueueView view, int seats, bool hasTeams)
    {
        // Six wide seats would need 6 * 640 + 600 + 6 * 36 = 4656, more than WIDTH. Narrow ones
        // need 3672.
        float seatWidth = seats > 4 ? NARROW_SEAT : SEAT;
        // The seats of one side with the gaps between them, but none at the end: four seats give 2
        // * (640 + 36) - 36 = 1316.
        float sideWidth = seats / 2 * (seatWidth + GAP) - GAP;
        // From the centre of the screen to the centre of a side: half the middle, one gap and half
        // the side. Four seats give (600 + 1316) / 2 + 36 = 994.
        float sideX = (MIDDLE + sideWidth) / 2 + GAP;

        view.playerPool.GetActiveItems().ForEach(item => item.Width = seatWidth);
        // The middle is a child of the same row as the seats, so this index puts it after the
        // first half of them.
        view.middle.SceneObject.SiblingIndex = seats / 2;
        view.versus.Active = hasTeams;
        view.hourglass.Active = !hasTeams;

        // A single rod reaches from the outer edge of one side to that of the other. For four
        // seats that is 2 * 994 + 1316 = 3304, the width of the whole row.
        view.leftRod.Place = hasTeams ? RodAt(-sideX, sideWidth) : RodAt(0, 2 * sideX + sideWidth);
        view.rightRod.Place = RodAt(sideX, sideWidth);
        view.rightRod.Active = hasTeams;

        static Place RodAt(float x, float width) => Place.At(Spot.TOP, x, TOP - 30, width + ROD_ENDS, 54);
    }

    /// <summary>
    /// The versus picture and the hourglass share the space above the timer, and Arrange activates
    /// one of them.
    /// </summary>
    private static Box BuildMiddle(InQueueView view) => new()
    {
        Width = MIDDLE,
        Children =
        [
            view.versus = new Box
            {
                Place = Place.At(Spot.TOP, 0, 150, 660, 660),
                Children =
                [
                    Picture("Mode_Duel", Place.Fill()),
                    new Seal { Kind = SealKind.SWORN, Symbol = "Flame", Radius = 130, Touchable = false, Place = Place.At(Spot.CENTRE, 0, -20) },
                ],
            },
            view.hourglass = Picture("Mode_Unlimited", Place.At(Spot.TOP, 0, 250, 560, 560)),
            new Panel
            {
                Bite = 44, Place = Place.At(Spot.TOP, 0, 1230, 560, 250),
                Children =
                [
                    view.timerLabel = new Label
                    {
                        Format = TextStyle.Display(170).In(Palette.EMBER.Light).Centred, Place = Place.Fill(30, 0, 30, 0),
                    },
                ],
            },
        ],
    };

    public static Image Picture(string name, Place place) =>
        new() { Sprite = Artwork.Picture(name), KeepsAspect = true, Touchable = false, Place = place };
}
