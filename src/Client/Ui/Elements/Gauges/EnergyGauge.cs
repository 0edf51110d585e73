using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows the player's energy as a number on a flame and as a bar.</summary>
public sealed class EnergyGauge : Widget
{
    private const float FLAME = 150, HEIGHT = 200, BAR_LEFT = 132, BAR_HEIGHT = 72;
    private const int QUARTERS = 4;

    private static readonly SKPoint FLAME_MIDDLE = new(80, 104);

    private readonly Label label;
    private readonly ProgressBar bar;
    private int energy;

    public EnergyGauge()
    {
        Touchable = false;
        bar = AddChild(new ProgressBar { Place = Place.Top(BAR_HEIGHT, BAR_LEFT, 74) });
        AddChild(new FlameSign { Place = Place.Fill() });
        label = AddChild(Flame.Number(FLAME_MIDDLE, FLAME));
        Width = 650;
        Height = HEIGHT;
        label.Text = "0";
    }

    /// <summary>The target for symbols that fly to the gauge.</summary>
    public RectTransform NumberRect => label.Rect;

    public int Most { get; set; } = 100;

    public int Energy
    {
        get => energy;
        set
        {
            energy = value;
            label.Text = Formats.Number(value);
            bar.Share = (float)value / Most;
        }
    }

    // A widget of its own, as the gauge itself would draw the flame behind the bar.
    private sealed class FlameSign : Widget
    {
        public FlameSign() => Touchable = false;

        protected override void Draw(SKCanvas canvas)
        {
            float width = Width - BAR_LEFT;
            for (int i = 1; i < QUARTERS; i++)
                canvas.Fill(SKRect.Create(BAR_LEFT + width * i / QUARTERS - 2, 80, 4, BAR_HEIGHT - 12), SKColors.Black.Fade(0.35f));
            Flame.Draw(canvas, FLAME_MIDDLE, FLAME);
        }
    }
}
