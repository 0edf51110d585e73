/*
 * Creates the wheel's controls, writes each into the controller's fields and returns them in a
 * Slide for the controller to add to the scene. The row of numbers starts empty, because the
 * controller fills it for each range.
 */
namespace EmberAndOath.Client;

internal static class TroopAmountSelectorLayout
{
    /// <summary>
    /// The strip and the three buttons add their own offset to this, so a change moves them
    /// together: the strip stands at 82, the confirm button at 73.
    /// </summary>
    public const float BOTTOM = 60;

    private const float WIDTH = 1180, MARGIN = 30;

    public static Slide Build(TroopAmountSelectorController view)
    {
        // The scroll view is 1180 - 2 * 30 = 1120 wide. Half of what one STEP leaves free goes on
        // each side of the row.
        float side = (WIDTH - 2 * MARGIN - WheelStrip.STEP) / 2;   // so that the first and the last number reach the middle
        view.numbers = new Row { Padding = new Edges(side, 0), Height = WheelStrip.HEIGHT };
        view.scrollSnap = new PageSnap { UpIsNext = true };
        view.scrollView = new ScrollView
        {
            Horizontal = true, Vertical = false, Place = Place.Fill(MARGIN, 0, MARGIN, 0), Content = view.numbers,
            Behaviours = [view.scrollSnap],
        };
        view.mark = new WheelMark { Place = Place.At(Spot.CENTRE) };
        view.strip = new WheelStrip
        {
            Place = Place.At(Spot.BOTTOM, 0, BOTTOM + 22, WIDTH, WheelStrip.HEIGHT), Children = [view.scrollView, view.mark],
        };
        // Read only after the strip has been created.
        view.selectorTransform = view.strip.Rect;
        return new Slide(view, Spot.BOTTOM)
        {
            Children =
            [
                view.removeButton = new RoundButton { Symbol = "Delete", Radius = 72, Place = Place.At(Spot.BOTTOM, -880, BOTTOM + 45) },
                view.cancelButton = new RoundButton { Symbol = "Close", Radius = 88, Place = Place.At(Spot.BOTTOM, -700, BOTTOM + 29) },
                view.strip,
                view.confirmButton = new Seal { Kind = SealKind.CONFIRM, Symbol = "Accept", Place = Place.At(Spot.BOTTOM, 710, BOTTOM + 13) },
            ],
        };
    }
}
