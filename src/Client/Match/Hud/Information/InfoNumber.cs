using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>A number on a player's line, behind its symbol. An eye says that there may be more than the viewer sees.</summary>
public sealed class InfoNumber : Widget
{
    private const float SYMBOL = 66, GAP = 82, EYE = 50;

    private readonly SymbolImage image = new() { Place = Place.At(Spot.LEFT, 0, 0, SYMBOL, SYMBOL) };
    private readonly SymbolImage eye = new() { Symbol = "Eye", Place = Place.At(Spot.LEFT, GAP, 66, EYE, EYE) };
    private readonly Label label = new() { Place = Place.Fill(GAP, 0, 10, 0) };

    public InfoNumber()
    {
        Touchable = false;
        AddChild(image);
        AddChild(label);
        AddChild(eye);
    }

    public string Symbol { init => image.Symbol = value; }

    public void Show(int number, PlayerRow row, bool isPartial = false)
    {
        label.Text = number.ToString(CultureInfo.InvariantCulture);
        label.Format = TextStyle.Display(66).In(row.TextColor);
        image.Color = eye.Color = row.SymbolColor;
        eye.Active = isPartial;
    }
}
