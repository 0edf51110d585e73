/*
 * Builds the wheel's screen and stores the parts that change later in the view's fields. Build
 * must finish before the view is used, since the view's Spinning property writes to both the frame
 * and the spin button. BuildWheel places the moving and the fixed parts around one common centre.
 */
namespace EmberAndOath.Client;

public static class SpinWheelLayout
{
    /// <summary>
    /// Shared with SpinWheelItem, so that the sectors keep fitting the wheel when it is resized.
    /// </summary>
    public const float RADIUS = 770;
    private const float MIDDLE = -60, BRAZIER = 1380;

    public static TitledScreen Build(SpinWheelView view)
    {
        view.frame = new TitledScreen(view)
        {
            Title = Localization.Say(LocKey.SPIN_WHEEL),
            Content =
            [
                new Limelight { Place = Place.At(Spot.CENTRE, 0, MIDDLE, 4200, 4200) },
                BuildBrazier(-BRAZIER),
                BuildBrazier(BRAZIER),
                new Plinth { Size = 1500, Place = Place.At(Spot.CENTRE, 0, 860) },
                BuildWheel(view),
                view.spinButton = new EmberButton { Glow = 110, TextSize = 120, Place = Place.At(Spot.CENTRE, 0, 900, 1200, 230) },
            ],
        };
        view.spinButton.onClick += view.ButtonClick_Spin;
        return view.frame;
    }

    /// <summary>
    /// Returns null if the picture isn't found, so callers must accept a missing sprite.
    /// </summary>
    public static Sprite? Picture(string name) =>
        Artwork.Find(ResourcesController.MINIGAME_ASSETS, ResourcesController.MINIGAME_SPRITES, "luckywheel_" + name);

    /// <summary>
    /// The box has no size of its own, so its parts are placed around a single point, and x moves
    /// them together.
    /// </summary>
    private static Box BuildBrazier(float x)
    {
        var brazier = new Brazier(isLit: true) { Place = Place.At(Spot.CENTRE) };
        brazier.Transform.LocalScale = new(1.35f);
        var glow = new ReadyGlow { Place = Place.At(Spot.CENTRE, 0, -190, 1100, 1100) };
        return new Box { Place = Place.At(Spot.CENTRE, x, 400, 0, 0), Children = [glow, brazier] };
    }

    /// <summary>
    /// The view rotates wheelParent alone. The rim, hub and pointer are its siblings, not its
    /// children, so they stand still while the pooled sectors turn.
    /// </summary>
    private static Box BuildWheel(SpinWheelView view) => new()
    {
        Place = Place.At(Spot.CENTRE, 0, MIDDLE, 0, 0),
        Children =
        [
            view.lights = new WheelRim(),
            view.wheelParent = new Box { Place = Place.Centre(2 * RADIUS, 2 * RADIUS) }.Pool(out view.sectors, () => new SpinWheelItem()),
            view.rewardContainer = new WheelHub(),
            view.stopper = new SpinWheelStopper { Place = Place.At(Spot.TOP, 0, -RADIUS - 140, 176, 220) },
            view.fireworkParticles = new Glitter { Place = Place.Centre(3600, 3600) },
        ],
    };
}
