/*
 * Yields the program's icon in five pixel sizes, each drawn afresh by Draw instead of scaled from
 * one picture, because those below 32 pixels get a larger seal and a plainer ampersand. The seal
 * is cut after the flame and so covers its lower part.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The program's icon: the flame and the seal from the middle of the game's logo.</summary>
public static class IconPictures
{
    private static readonly int[] sizes = [16, 24, 32, 48, 256];
    private static readonly Tones wax = Tones.From(SKColor.Parse("#C2382E"));

    public static IEnumerable<Sprite> All() => sizes.Select(size => new Sprite("Icon", size, size, canvas => Draw(canvas, size)));

    private static void Draw(SKCanvas canvas, float size)
    {
        bool isSmall = size < 32;
        float radius = size * (isSmall ? 0.36f : 0.33f);
        // The seal is placed from its lower edge, which stays at 0.96 of the size whatever the
        // radius: at 256 the radius is 84.48 and the middle lies at 161.28.
        var middle = new SKPoint(size * 0.49f, size * 0.96f - radius);
        using SKPath flame = IconSets.Shape("flame").Fitted(Square(new SKPoint(size * 0.475f, size * 0.345f), size * 0.64f));
        using SKPath seal = Shapes.Circle(middle, radius);
        canvas.Cut(flame, Tones.Ember, size * 0.8f);
        canvas.Cut(seal, wax, size * 0.8f);
        if (isSmall)
            canvas.FillText("&", Square(middle, radius * 1.56f), Tones.Vellum.Light);
        else
            canvas.CutText("&", Square(middle, radius * 1.34f), Tones.Vellum, size * 0.5f);
    }

    private static SKRect Square(SKPoint middle, float size) => SKRect.Create(middle.X - size / 2, middle.Y - size / 2, size, size);
}
