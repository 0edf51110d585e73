/*
 * Builds the bar of a replay and, while doing so, stores its buttons, label, track and speed list
 * in the fields of the given view. These are null until then, so ReplayViewController calls Build
 * before it subscribes to them or shows the view.
 */
namespace EmberAndOath.Client;

internal static class ReplayLayout
{
    /// <summary>
    /// ReplayViewController gives its MapCover the same place, so a change here moves both.
    /// </summary>
    public static readonly Place BAR = Place.At(Spot.BOTTOM, 0, 48, 3000, 224);

    private const float SEAL = 140, STEP = 68;

    public static Slide Build(ReplayView view) => new(view, Spot.BOTTOM)
    {
        Children =
        [
            new Panel
            {
                Bite = 40, Place = BAR,
                Children =
                [
                    view.previousButton = new RoundButton { Symbol = "Left", Radius = STEP, Place = Place.At(Spot.LEFT, 56) },
                    view.playButton = BuildSeal("Play"),
                    view.pauseButton = BuildSeal("Pause"),
                    view.nextButton = new RoundButton { Symbol = "Right", Radius = STEP, Place = Place.At(Spot.LEFT, 524) },
                    view.roundLabel = new Caption { Format = TextStyle.Display(84).Centred, Place = Place.Left(420, 690, 40, 40) },
                    view.track = new ReplayTrack { Place = Place.Fill(1130, 0, 370, 0) },
                    view.speed = new DropDown
                    {
                        Choices = [.. ReplayViewController.SPEEDS.Select(WriteSpeed)], Value = 1, Place = Place.At(Spot.RIGHT, 56, 0, 280, 116),
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// Choices keep the order of SPEEDS, because the chosen index is looked up there; index 1 is
    /// normal speed.
    /// </summary>
    private static Choice WriteSpeed(float speed) => new(Localization.Prepare(Formats.Write($"×{speed}")));

    /// <summary>
    /// Both seals share one place; ReplayView.Show activates only one of them.
    /// </summary>
    private static Seal BuildSeal(string symbol) => new() { Symbol = symbol, Radius = SEAL, Place = Place.At(Spot.LEFT, 218, -14) };
}
