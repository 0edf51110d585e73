using SkiaSharp;

namespace EmberAndOath.Engine;

public enum TextAlignment { Left, Center, Right }

public enum VerticalAlignment { Top, Middle, Bottom }

/// <summary>How a text looks and flows. Sizes are in the units of the canvas it is drawn on.</summary>
public sealed record TextFormat
{
    /// <summary>A family that was registered with <see cref="Fonts"/>.</summary>
    public string Family { get; init; } = "body";

    /// <summary>100 to 900; the nearest registered weight is used.</summary>
    public int Weight { get; init; } = 600;

    public float Size { get; init; } = 50;

    public SKColorF Color { get; init; } = new(1, 1, 1);

    public TextAlignment Alignment { get; init; }

    public VerticalAlignment VerticalAlignment { get; init; }

    /// <summary>From one baseline to the next at <see cref="Size"/>; 0 takes the font's own.</summary>
    public float LineHeight { get; init; }

    /// <summary>Added after each character. Has no effect on right-to-left text, whose letters join.</summary>
    public float LetterSpacing { get; init; }

    public bool Wrap { get; init; } = true;

    /// <summary>Above 0, the text takes the largest size between this and <see cref="Size"/> that fits its room.</summary>
    public float MinSize { get; init; }

    /// <summary>0: as many as there are.</summary>
    public int MaxLines { get; init; }

    /// <summary>End a text that doesn't fit with "…" instead of letting it run out of its room.</summary>
    public bool Ellipsis { get; init; }

    /// <summary>The text arrives shaped, its first character to be drawn rightmost.</summary>
    public bool RightToLeft { get; init; }

    /// <summary>
    /// The text is as somebody types it: its letters are joined here, and each stretch runs in its own direction.
    /// <see cref="RightToLeft"/> only says where the whole begins.
    /// </summary>
    public bool IsTyped { get; init; }

    /// <summary>Obey tags such as &lt;color=red&gt;; otherwise they are shown as they are.</summary>
    public bool RichText { get; init; } = true;

    public SKColorF OutlineColor { get; init; } = new(0, 0, 0);

    /// <summary>How far the outline reaches beyond the letters.</summary>
    public float OutlineWidth { get; init; }

    /// <summary>Transparent: no shadow.</summary>
    public SKColorF ShadowColor { get; init; }

    public float ShadowX { get; init; }

    public float ShadowY { get; init; }

    public float ShadowBlur { get; init; }
}
