/*
 * Builds a panel of title and value rows that slides at the lower edge, and leaves opening and
 * filling it to the tool. Build stores the button it is given, puts the panel on the bench's table
 * and hands it to the plates' carrier. PlaceTroopTool wires both buttons and sets the rows of
 * breakdownPool at each opening.
 */
namespace EmberAndOath.Client;

/// <summary>A panel that lists where the troops of the round come from. A button beside their number opens it.</summary>
public sealed class ReinforcementPlate : View
{
    /// <summary>
    /// BOTTOM matches the height that PlatesPlace gives a carried panel while the plates stand low:
    /// 48 + 120 + 32 = 200.
    /// </summary>
    private const float WIDTH = 1040, BOTTOM = 200, MARGIN = 48;

    public ObjectPool<BreakdownItem, (string title, string value)> breakdownPool = null!;
    public RoundButton breakdownButton = null!, breakdownHideButton = null!;

    public static ReinforcementPlate Build(ToolBench bench, RoundButton button)
    {
        var plate = new ReinforcementPlate { breakdownButton = button };
        Column breakdownContainer = new Column { Spacing = ListRow.GAP, Across = Align.STRETCH }
            .Pool(out plate.breakdownPool, BreakdownItem.Build);
        var panel = new Column
        {
            Place = Place.At(Spot.BOTTOM, 0, BOTTOM, WIDTH, 0), FitsHeight = true,
            Padding = new Edges(MARGIN), Spacing = ListRow.GAP, Across = Align.STRETCH,
            Children =
            [
                new Panel { Place = Place.Fill(), Sizing = { IsFree = true } },
                breakdownContainer,
                plate.breakdownHideButton = new RoundButton
                {
                    Symbol = "Close", Place = Place.At(Spot.TOP_RIGHT, 14 - RoundButton.RADIUS, 14 - RoundButton.RADIUS),
                    Sizing = { IsFree = true },
                },
            ],
        };
        bench.Table.AddChild(new Slide(plate, Spot.BOTTOM) { Children = [panel] });
        bench.PutOnPlates(panel);
        return plate;
    }
}
