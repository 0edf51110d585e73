using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The ways to write, for the Format of a label. The display font speaks: titles, names, buttons, large numbers. The body
/// font explains. A text that doesn't fit shrinks first; only then is it cut off.
/// </summary>
public static class TextStyle
{
    private const float SMALLEST = 36;

    public static readonly TextFormat HERO = Display(150);
    public static readonly TextFormat SCREEN_TITLE = Display(108).Raised(6);
    public static readonly TextFormat MODAL_TITLE = Display(84).Raised(5);
    public static readonly TextFormat MESSAGE = Display(76) with { Wrap = true };
    public static readonly TextFormat NUMBER = Display(72);
    public static readonly TextFormat PANEL_TITLE = Display(62);
    public static readonly TextFormat LABEL = Display(54);

    public static readonly TextFormat LEAD = Body(56);
    public static readonly TextFormat BODY = Body(50);
    public static readonly TextFormat PARAGRAPH = Body(54) with { Weight = 500, LineHeight = 70, Wrap = true };
    public static readonly TextFormat SMALL = Body(44);
    public static readonly TextFormat LEAST = Body(SMALLEST);

    public static TextFormat Display(float size) => new()
    {
        Family = "display", Weight = 800, Size = size, MinSize = MathF.Min(SMALLEST, size), Color = Palette.TEXT,
        VerticalAlignment = VerticalAlignment.Middle, Wrap = false,
    };

    public static TextFormat Body(float size, int weight = 600) => Display(size) with { Family = "body", Weight = weight };

    extension(TextFormat format)
    {
        public TextFormat In(SKColor color) => format with { Color = color };

        public TextFormat Centred => format with { Alignment = TextAlignment.Center };

        public TextFormat AtRight => format with { Alignment = TextAlignment.Right };

        /// <summary>From the top of its room, over as many lines as it takes.</summary>
        public TextFormat Flowing => format with { Wrap = true, VerticalAlignment = VerticalAlignment.Top };

        /// <summary>Readable on pictures.</summary>
        public TextFormat Outlined(float width) => format with { OutlineWidth = width, OutlineColor = Palette.INK };

        /// <summary>Standing a little above its ground.</summary>
        public TextFormat Raised(float height) => format with { ShadowY = height, ShadowColor = SKColors.Black.Fade(0.6f) };
    }
}
