/*
 * Paints a pill-shaped groove and, from its left end, a fill whose length follows Share and whose
 * colour follows Kind. Both setters hand their field to ChangeLook, and Draw reads the fields when
 * it paints. The text is a child laid over the bar, and OnResized derives its format from the
 * height.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public enum ProgressKind { EMBER, COPIES, READY, HIGHEST }

/// <summary>A bar that is filled to a certain share, with a text in its middle.</summary>
public sealed class ProgressBar : Widget
{
    public const float THIN = 46, NORMAL = 64;

    /// <summary>
    /// The order must match ProgressKind, as Draw uses the kind as an index: READY is 2 and gets
    /// cardProgressUpgradeColor.
    /// </summary>
    private static readonly SKColor[] COLORS =
    [
        Palette.EMBER.Base, ResourcesController.cardProgressNormalColor, ResourcesController.cardProgressUpgradeColor,
        ResourcesController.cardProgressMaxLevelColor,
    ];

    /// <summary>
    /// Static fields are set from top to bottom, so this one must stay below COLORS.
    /// </summary>
    private static readonly Gradient[] FACES =
        [.. COLORS.Select(color => new Gradient(color.Mix(SKColors.White, 0.4f), color, color.Mix(SKColors.Black, 0.25f)))];

    private readonly Label label;
    private ProgressKind kind;
    private float share;

    public ProgressBar()
    {
        Touchable = false;
        label = AddChild(new Label { Place = Place.Fill() });
        Height = NORMAL;
    }

    public ProgressKind Kind
    {
        get => kind;
        set => ChangeLook(ref kind, value);
    }

    /// <summary>0 to 1.</summary>
    public float Share
    {
        get => share;
        set => ChangeLook(ref share, Math.Clamp(value, 0, 1));
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    protected override void OnResized() => label.Format = TextStyle.Body(Height * 0.75f, 700).Centred.Outlined(4) with { MinSize = 24 };

    protected override void Draw(SKCanvas canvas)
    {
        var room = SKRect.Create(Width, Height);
        Shape groove = Shapes.Pill(room);
        canvas.Fill(groove, Palette.PITCH.Fade(0.85f));
        // A share of 0 has to skip the fill, or its least width would show. At 400 by 64, a share
        // of 0.05 gives 20, which is raised to 57.6.
        if (share > 0)
        {
            // The fill has round ends, so it can't be narrower than it is high.
            Shape fill = Shapes.Pill(SKRect.Create(MathF.Max(Height * 0.9f, MathF.Round(Width * share)), Height));
            canvas.Fill(fill, FACES[(int)kind]);
            canvas.Engrave(fill, Height * 0.48f, Height * 0.07f, SKColors.Black.Fade(0.2f));
            canvas.Fill(new SKRect(Height * 0.3f, Height * 0.12f, fill.Bounds.Right - Height * 0.3f, Height * 0.22f), SKColors.White.Fade(0.35f));
        }

        canvas.Outline(groove, Palette.INK, 5);
        room.Inflate(4, 4);
        canvas.Outline(Shapes.Pill(room), Palette.BRASS.Base.Fade(0.55f), 3);
    }
}
