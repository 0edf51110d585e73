using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Draws numbers and signs as woodcuts. Pictures never have words, because the game has many languages.</summary>
public static class Lettering
{
    private static readonly SKTypeface typeface = IconSets.TitleFont();

    public static void CutText(this SKCanvas canvas, string text, SKRect area, Tones tones, float size)
    {
        using var font = new SKFont(typeface, 400);
        using SKPath letters = font.GetTextPath(text);
        using SKPath fitted = letters.Fitted(area);
        canvas.Cut(fitted, tones, size);
    }
}
