/*
 * Yields a skin's aeroplane and, if the skin asks for it, a shadow of the same outline. Both go
 * through Draw, which stacks the skin's pieces and puts a round flag on top, so a change there
 * reaches the shadow as well. A skin without a plane yields nothing.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>What flies for a skin when a card needs an aeroplane. It may also be a sleigh or a dragon.</summary>
public static class PlanePictures
{
    private const int SIZE = 256;

    public static IEnumerable<Sprite> Of(Skin skin)
    {
        if (skin.Plane == null)
            yield break;
        yield return new Sprite(skin.Name + "_Plane", SIZE, SIZE, canvas => Draw(canvas, skin));
        if (skin.PlaneHasShadow)
            yield return new Sprite(skin.Name + "_PlaneShadow", SIZE, SIZE, canvas => DrawShadow(canvas, skin));
    }

    /// <summary>
    /// Needs a skin whose Plane is not null, which Of checks first. It draws around the middle of a
    /// 256 pixel square, so any other place or size has to come from the canvas.
    /// </summary>
    public static void Draw(SKCanvas canvas, Skin skin)
    {
        foreach (Piece piece in skin.Plane!)
            piece.Draw(canvas, new SKPoint(SIZE / 2f, SIZE / 2f), SIZE * 0.88f);
        if (skin.Flag != null)
            DrawRoundel(canvas, skin.Flag);
    }

    private static void DrawRoundel(SKCanvas canvas, string country)
    {
        var centre = new SKPoint(SIZE / 2f, SIZE / 2f);
        using SKPath disc = Shapes.Circle(centre, 24);
        using var ink = new SKPaint { IsAntialias = true, Color = Tones.Ink, IsStroke = true, StrokeWidth = 12 };
        // The stroke covers radius 18 to 30. The cloth, clipped to 24, then hides its inner half
        // and leaves a rim of 6 pixels.
        canvas.DrawPath(disc, ink);
        canvas.Save();
        canvas.ClipPath(disc, antialias: true);
        FlagPictures.DrawCloth(canvas, disc.Bounds, IconSets.Flag(country, square: true));
        canvas.Restore();
    }

    private static void DrawShadow(SKCanvas canvas, Skin skin)
    {
        using var shadow = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateBlendMode(SKColors.Black.Fade(0.45f), SKBlendMode.SrcIn),
            ImageFilter = SKImageFilter.CreateBlur(5, 5),
        };
        // The plane is collected in a layer, and the filters work on it as a whole at Restore.
        // Filtering piece by piece would make overlaps darker.
        canvas.SaveLayer(shadow);
        Draw(canvas, skin);
        canvas.Restore();
    }
}
