using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A small sign with the number of new things. Hidden at 0.</summary>
public sealed class Badge : Widget
{
    private const float HEIGHT = 56;
    private const int MOST = 99;

    private static readonly Gradient WAX = new(Palette.WAX.Bright, Palette.WAX.Base);
    private static readonly Gradient VERDIGRIS = new(Palette.VERDIGRIS.Bright, Palette.VERDIGRIS.Base);

    private readonly Label label;
    private int count;
    private bool isGain;

    public Badge()
    {
        Touchable = false;
        Height = HEIGHT;
        label = AddChild(new Label { Place = Place.Fill(), Format = TextStyle.Body(37, 800).Centred });
        Text = "";
    }

    public int Count
    {
        get => count;
        set
        {
            count = value;
            Text = value <= 0 ? "" : value > MOST ? $"{MOST}+" : Formats.Number(value);
        }
    }

    /// <summary>Any short text instead of a count, such as "+2".</summary>
    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Active = value.Length > 0;
            Width = MathF.Max(HEIGHT, label.GetPreferredSize().X + HEIGHT * 0.6f);
        }
    }

    /// <summary>Whether the badge is green, for gains, instead of red.</summary>
    public bool IsGain
    {
        get => isGain;
        set => ChangeLook(ref isGain, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape pill = Shapes.Pill(SKRect.Create(Width, Height));
        canvas.Drop(pill, new Shadow(4, 8, SKColors.Black.Fade(0.5f)));
        canvas.Fill(pill, isGain ? VERDIGRIS : WAX);
        canvas.Outline(pill, Palette.INK, 5);
    }
}
