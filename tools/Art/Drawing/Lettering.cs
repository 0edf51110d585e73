using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Draws numbers and signs. Pictures never have words, because the game has many languages.</summary>
public static class Lettering
{
    private static readonly SKTypeface typeface = IconSets.TitleFont();

    /// <summary>As a woodcut.</summary>
    public static void CutText(this SKCanvas canvas, string text, SKRect area, Tones tones, float size)
    {
        using SKPath letters = Outline(text, area);
        canvas.Cut(letters, tones, size);
    }

    /// <summary>In one plain colour, for pictures that are too small for lines.</summary>
    public static void FillText(this SKCanvas canvas, string text, SKRect area, SKColor colour)
    {
        using SKPath letters = Outline(text, area);
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(letters, paint);
    }

    private static SKPath Outline(string text, SKRect area)
    {
        using var font = new SKFont(typeface, 400);
        using SKPath letters = font.GetTextPath(text);
        return letters.Fitted(area);
    }
}
