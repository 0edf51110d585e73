/*
 * Lines up a prize picture and a formatted number in a row, and reports the row's preferred size
 * as its own, so that a parent row can leave room for longer numbers.
 */
namespace EmberAndOath.Client;

/// <summary>The picture of a reward with the number beside it.</summary>
public sealed class PrizeCount : Widget, IMeasured
{
    public readonly PrizePicture prize = new() { Size = 340 };

    private readonly Label label = new() { Format = TextStyle.Display(150).Outlined(8), Height = 210 };
    private readonly Row row;

    public PrizeCount()
    {
        // Keeps the row from squeezing the picture.
        prize.Sizing.MinWidth = prize.Width;
        row = new Row { Place = Place.Fill(), Spacing = 20, Along = Align.CENTRE, Children = [prize, label] };
        AddChild(row);
    }

    public int Amount { set => label.Text = Formats.Number(value); }

    float IMeasured.PreferredSize(Axis axis) => LayoutPass.PreferredSize(row.Rect, axis);
}
