using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The formats of texts. The display font is for titles, names, buttons and large numbers, the body font for everything else.
/// A text that doesn't fit gets smaller before it is cut off.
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

        /// <summary>Wraps the text and aligns it at the top.</summary>
        public TextFormat Flowing => format with { Wrap = true, VerticalAlignment = VerticalAlignment.Top };

        /// <summary>Adds a dark outline, so that the text is readable on pictures.</summary>
        public TextFormat Outlined(float width) => format with { OutlineWidth = width, OutlineColor = Palette.INK };

        /// <summary>Adds a shadow below the text.</summary>
        public TextFormat Raised(float height) => format with { ShadowY = height, ShadowColor = SKColors.Black.Fade(0.6f) };
    }
}
