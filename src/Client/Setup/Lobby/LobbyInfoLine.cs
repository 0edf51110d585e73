using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A line with the name and the value of a rule.</summary>
public sealed class LobbyInfoLine : Widget
{
    public const float HEIGHT = 114;

    private const float MARGIN = 40, VALUE = 320;

    private readonly Caption value;
    private readonly bool isStriped;

    /// <param name="isStriped">Whether the line has a background. Every second one has, so that the lines are easier to read.</param>
    public LobbyInfoLine(LocKey rule, bool isStriped = false)
    {
        this.isStriped = isStriped;
        Touchable = false;
        Height = HEIGHT;
        Grow = 1;
        AddChild(new Caption
        {
            Text = Localization.Say(rule), Format = TextStyle.BODY.In(Palette.TEXT_QUIET),
            Place = Place.Fill(MARGIN, 0, MARGIN + VALUE, 8),
        });
        AddChild(value = new Caption { Place = Place.Right(VALUE, MARGIN, 0, 8) });
    }

    public string Value
    {
        set => Show(value, Palette.BRASS.Bright);
    }

    public void Show(bool isAgreed) =>
        Show(Localization.Say(isAgreed ? LocKey.YES : LocKey.NO), isAgreed ? Palette.VERDIGRIS.Light : Palette.TEXT_FAINT);

    protected override void Draw(SKCanvas canvas)
    {
        if (isStriped)
            canvas.Fill(Shapes.Plate(Width, Height - 8, 16), Palette.ROW);
    }

    private void Show(string text, SKColor color)
    {
        value.Text = text;
        value.Format = TextStyle.Body(54, 700).In(color).AtRight;
    }
}
