using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A number in a player's row, after a symbol or a flame. An eye beside it means that the real number may be higher.</summary>
public sealed class InfoNumber : Widget
{
    private const float SYMBOL = 66, FLAME = 76, GAP = 10, EYE = 48;

    private readonly Row content = new() { Spacing = GAP, Place = Place.Fill() };
    private readonly SymbolImage image = new() { Symbol = null, Size = SYMBOL }, eye = new() { Symbol = "Eye", Size = EYE, Active = false };
    private readonly Label label = new();

    public InfoNumber()
    {
        Touchable = false;
        AddChild(content);
        content.AddChild(image);
        content.AddChild(label);
        content.AddChild(eye);
        content.Padding = new Edges(FLAME + GAP, 0, 0, 0);
    }

    /// <summary>Replaces the flame.</summary>
    public string Symbol
    {
        init
        {
            image.Symbol = value;
            content.Padding = default;
        }
    }

    public void Show(int number, PlayerRow row, bool isPartial = false)
    {
        label.Text = Formats.Number(number);
        label.Format = TextStyle.Display(66).In(row.TextColor);
        image.Color = eye.Color = row.SymbolColor;
        eye.Active = isPartial;
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (image.Symbol is null)
            Flame.Draw(canvas, new SKPoint(SYMBOL / 2, Height / 2), FLAME);
    }
}
