/*
 * Shows an order as source, arrow symbol and target, followed by a divider, a success rate and a
 * note on that rate. Build places all parts in one row; the tool writes the names as the
 * territories are chosen.
 */
namespace EmberAndOath.Client;

/// <summary>The two territories of an order, and the chance of success if it is an attack.</summary>
public sealed class OrderPlate : View
{
    public Caption detail1Label = null!, detail2Label = null!, conditionLabel = null!;
    public Divider divider = null!;
    public Label successRateLabel = null!;

    public static Row Build(out OrderPlate plate)
    {
        plate = new OrderPlate();
        // The fields are assigned inside the argument list, so they are all set before
        // ToolPlate.Build receives the parts.
        return ToolPlate.Build(plate,
            plate.detail1Label = new Caption { Format = TextStyle.LABEL, Height = ToolPlate.HEIGHT },
            new SymbolImage { Symbol = "Right", Size = 40 },
            plate.detail2Label = new Caption { Format = TextStyle.LABEL, Height = ToolPlate.HEIGHT },
            plate.divider = new Divider { Width = 3, Height = 76 },
            plate.successRateLabel = new Label { Format = TextStyle.Display(64), Height = ToolPlate.HEIGHT },
            plate.conditionLabel = new Caption
            {
                Text = Localization.Say(LocKey.CHANCE_WITHOUT_NEW_TROOPS), Format = TextStyle.SMALL.In(Palette.TEXT_QUIET), Height = ToolPlate.HEIGHT,
            });
    }

    /// <summary>
    /// Switches the divider, rate and note together, so that none of them is left alone for an
    /// order without a rate.
    /// </summary>
    public bool HasSuccessRate
    {
        set
        {
            divider.Active = value;
            successRateLabel.Active = value;
            conditionLabel.Active = value;
        }
    }
}
