namespace EmberAndOath.Client;

/// <summary>A part of a whole, as a number and as a bar.</summary>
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

    /// <summary>Writes how much of the whole is used, such as 3/5.</summary>
    public void ShowUsed(int part, int whole) => Show(Formats.Write($"{part}/{whole}"), part, whole);

    /// <summary>Writes only what is left. Beside the whole, it would look like what is used.</summary>
    public void ShowLeft(int part, int whole) => Show(Formats.Number(part), part, whole);

    private void Show(string text, int part, int whole)
    {
        label.Text = text;
        fillImage.Share = whole <= 0 ? 0 : (float)part / whole;
    }
}
