/*
 * Forms the bar on which a territory is chosen: a cancel button, a panel with symbol, purpose and
 * territory name, and a confirm seal. Build sets the fixed parts once. The tool that owns the
 * plate writes the name, greys the seal, shows or hides the cancel button and attaches the click
 * handlers.
 */
namespace EmberAndOath.Client;

/// <summary>Asks for a territory, shows the name of the picked one, and has the buttons that confirm and cancel the choice.</summary>
public sealed class ChoicePlate : View
{
    private const float BOTTOM = 60;

    /// <summary>
    /// These are assigned while Build creates the children, so a plate made with the constructor
    /// alone has none of them.
    /// </summary>
    public Caption detailLabel = null!;
    public Seal confirmButton = null!;
    public RoundButton cancelButton = null!;

    /// <param name="purpose">What the territory is chosen for.</param>
    public static ChoicePlate Build(SceneObject parent, string symbol, LocKey purpose)
    {
        var plate = new ChoicePlate();
        // The plate is the content of a slide at the bottom edge, and it is the slide that becomes
        // the parent's child.
        parent.AddChild(new Slide(plate, Spot.BOTTOM)
        {
            Children =
            [
                new Row
                {
                    // The height follows the diameter of the confirm seal, so a larger seal makes
                    // the row taller too.
                    Place = Place.At(Spot.BOTTOM, 0, BOTTOM), FitsWidth = true, Height = 2 * Seal.CONFIRM_RADIUS, Spacing = 32,
                    Across = Align.CENTRE,
                    Children =
                    [
                        plate.cancelButton = new RoundButton { Symbol = "Close", Radius = 88 },
                        new Row
                        {
                            FitsWidth = true, Height = 150, Padding = new Edges(56, 0), Spacing = 32, Across = Align.CENTRE,
                            Children =
                            [
                                new Panel { Bite = 30, Place = Place.Fill(), Sizing = { IsFree = true } },
                                new SymbolImage { Symbol = symbol, Size = 80 },
                                new Caption { Text = Localization.Say(purpose), Format = TextStyle.LEAD.In(Palette.BRASS.Bright), Height = 150 },
                                plate.detailLabel = new Caption { Format = TextStyle.PANEL_TITLE, Height = 150 },
                            ],
                        },
                        plate.confirmButton = new Seal { Kind = SealKind.CONFIRM, Symbol = "Accept" },
                    ],
                },
            ],
        });
        return plate;
    }
}
