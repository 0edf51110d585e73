/*
 * Shows one line of text on a ribbon whose proportions nearly all follow from its height. Arrange
 * sets the caption's format and place, and runs on each resize and when IsOwn changes; Draw picks
 * the cloth and thread from the flags. Several flags may be set at once, and then a fixed order
 * decides.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A name or title on a strip of cloth. It is red, unless one of the properties says otherwise.</summary>
public sealed class Ribbon : Widget
{
    private static readonly Gradient RED = new(Palette.WAX.Bright, Palette.WAX.Base, Palette.WAX.Dark);
    private static readonly Gradient VELLUM = new(Palette.VELLUM_LIGHT, Palette.VELLUM, Palette.VELLUM_DARK);

    private static readonly Gradient GREY = new(Palette.IRON.Base, Palette.IRON.Dark, Palette.IRON.Deep);
    private static readonly Gradient GREEN = new(Palette.VERDIGRIS.Bright, Palette.VERDIGRIS.Base, Palette.VERDIGRIS.Dark);
    private static readonly Gradient SOOT = new(Palette.SOOT_4, Palette.SOOT_3, Palette.SOOT_1);

    private readonly Caption caption;
    private bool isOwn, isGrey;
    /// <summary>
    /// 0 means that no size was given, and Arrange takes 0.55 of the height: 57.2 at a height of
    /// 104.
    /// </summary>
    private float textSize;

    public Ribbon()
    {
        Touchable = false;
        caption = AddChild(new Caption());
        Height = 104;
    }

    public string Text
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    /// <inheritdoc cref="Caption.Written"/>
    public string? Written
    {
        set => caption.Written = value;
    }

    /// <summary>Replaces the size that follows from the height.</summary>
    public float TextSize
    {
        init => textSize = value;
    }

    /// <summary>For the player's own name and other important ones: light.</summary>
    public bool IsOwn
    {
        get => isOwn;
        set
        {
            // This flag also changes the letters' colour and relief, which Arrange sets. The other
            // flags only affect what Draw reads.
            if (ChangeLook(ref isOwn, value))
                Arrange();
        }
    }

    /// <summary>For failures: grey.</summary>
    public bool IsGrey
    {
        get => isGrey;
        set => ChangeLook(ref isGrey, value);
    }

    /// <summary>For less important names: dark.</summary>
    public bool IsSoot { get; set => ChangeLook(ref field, value); }

    /// <summary>For rewards and successes: green.</summary>
    public bool IsGain { get; set => ChangeLook(ref field, value); }

    protected override void OnResized() => Arrange();

    protected override void Draw(SKCanvas canvas)
    {
        Shape cloth = Shapes.Ribbon(SKRect.Create(Width, Height), Height * 0.42f);
        canvas.Drop(cloth, new Shadow(8, 16, SKColors.Black.Fade(0.5f)));
        // The first flag that is set wins: own, grey, soot, gain. The thread's colour below must
        // test isOwn first too, to match the cloth.
        canvas.Fill(cloth, isOwn ? VELLUM : isGrey ? GREY : IsSoot ? SOOT : IsGain ? GREEN : RED);
        float seam = MathF.Min(10, Height * 0.1f), indent = Height * 0.1f;
        SKColor thread = (isOwn ? Palette.PAPER_QUIET : isGrey || IsSoot || IsGain ? Palette.IRON.Light : Palette.WAX.Light).Fade(0.5f);
        canvas.Fill(SKRect.Create(indent, seam - 1, Width - 2 * indent, 2.5f), thread);
        canvas.Fill(SKRect.Create(indent, Height - seam - 1, Width - 2 * indent, 2.5f), thread);
        canvas.Outline(cloth, Palette.INK, 5);
    }

    private void Arrange()
    {
        SKColor color = isOwn ? Palette.PAPER_INK : Palette.TEXT;
        // Replaces the whole format, so the ellipsis that Caption.Written sets has to be included
        // again.
        caption.Format = TextStyle.Display(textSize > 0 ? textSize : Height * 0.55f).In(color).Centred.Raised(isOwn ? 0 : 3)
            with { MinSize = MathF.Min(Height * 0.3f, 32), Ellipsis = true };
        // The inset of 0.6 of the height is more than the notch's 0.42, so the letters stay clear
        // of the notches.
        caption.Place = Place.Fill(Height * 0.6f, 0, Height * 0.6f, 0);
    }
}
