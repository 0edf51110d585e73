namespace EmberAndOath.Client;

/// <summary>A part of a whole, such as 3/5, as numbers and as a bar.</summary>
public sealed class Gauge : Component
{
    private const float HEIGHT = 100, BAR = 150, BAR_HEIGHT = 40;

    private readonly Label label = new() { Format = TextStyle.Display(72), Height = HEIGHT };
    private readonly ProgressBar fillImage = new() { Width = BAR, Height = BAR_HEIGHT };

    public static Row Build(out Gauge gauge)
    {
        gauge = new Gauge();
        return new Row { Spacing = 26, Across = Align.CENTRE, Behaviours = [gauge], Children = [gauge.label, gauge.fillImage] };
    }

    public string Text => label.Text;

    /// <summary>0 to 1.</summary>
    public float Share => fillImage.Share;

    public void Show(int part, int whole)
    {
        label.Text = Formats.Write($"{part}/{whole}");
        fillImage.Share = whole <= 0 ? 0 : (float)part / whole;
    }
}
