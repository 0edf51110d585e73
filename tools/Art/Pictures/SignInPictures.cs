/*
 * Paints the sign-in picture in one pass from back to front: two banners, the blast between them,
 * then the troops in mirrored pairs. The canvas is scaled once at the start, so all later numbers
 * are in screen units. Each helper that moves or turns the canvas saves and restores it, so the
 * next one starts from the same state.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The picture of the sign-in screen: two armies that meet under their banners.</summary>
public static class SignInPictures
{
    // Drawn in the units of the screen, and made smaller by SCALE.
    private const float WIDTH = 2500, HEIGHT = 1460, SCALE = 0.75f, MIDDLE = WIDTH / 2;

    private static readonly SKColor blue = SKColor.Parse("#3E9CF2"), red = SKColor.Parse("#E24E33");

    /// <summary>From back to front: how far from the middle, the middle of the base, its width, which of the four figures.</summary>
    private static readonly (float X, float Y, float Size, int Figure)[] army =
        [(560, 690, 330, 2), (590, 1210, 620, 3), (156, 1340, 280, 0), (1020, 1340, 310, 1)];

    [InAtlas("backgrounds", "sign_in")]
    public static IEnumerable<Sprite> All() =>
    [
        new("Clash", (int)(WIDTH * SCALE), (int)(HEIGHT * SCALE), canvas =>
        {
            // Must come before any drawing, since the sprite measures 1875 by 1095 pixels while
            // the coordinates go up to 2500 by 1460.
            canvas.Scale(SCALE);
            DrawBanner(canvas, -1, blue, "wolf-head");
            DrawBanner(canvas, 1, red, "eagle-head");
            DrawBlast(canvas, new SKPoint(MIDDLE, 640), 720);
            foreach ((float x, float y, float size, int figure) in army)
            {
                // Each row of the army gives two troops at equal distance from the middle; 560
                // puts them at 690 and 1810.
                DrawTroop(canvas, new SKPoint(MIDDLE - x, y), size, figure, blue, facesLeft: false);
                DrawTroop(canvas, new SKPoint(MIDDLE + x, y), size, figure, red, facesLeft: true);
            }
        }),
    ];

    private static void DrawBanner(SKCanvas canvas, int side, SKColor colour, string beast)
    {
        canvas.Save();
        // Makes the banner's foot the origin, at 330 or 2170 across, so negative heights in the
        // outlines point up. The turn that follows pivots there and leans each banner outwards.
        canvas.Translate(MIDDLE + side * 920, 920);
        canvas.RotateDegrees(side * 4);
        Cut(canvas, "M-13 -790h26v1080h-26Z", Tones.Brass, 260);
        Cut(canvas, "M-200 -720h400v540l-200 80l-200 -80Z", Tones.From(colour), 340);
        using SKPath seam = SKPath.ParseSvgPathData("M-176 -720v524l176 70l176 -70v-524")!;
        using var thread = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 5, Color = Tones.Brass.Middle };
        canvas.DrawPath(seam, thread);
        // Drawn after the cloth, whose upper edge at -720 it hides by reaching from -736 to -706.
        Cut(canvas, "M-216 -736h432v30h-432Z", Tones.Brass, 260);
        foreach (int end in new[] { -216, 216 })
            Cut(canvas, $"M{end - 25} -721a25 25 0 1 1 50 0a25 25 0 1 1 -50 0Z", Tones.Brass, 260);
        (Piece.Vellum(beast) with { Mirrored = side > 0 }).Draw(canvas, new SKPoint(0, -450), 300);
        Piece.Brass("flame").Draw(canvas, new SKPoint(0, -824), 130);
        canvas.Restore();
    }

    private static void DrawBlast(SKCanvas canvas, SKPoint at, float size)
    {
        Tones smoke = Tones.From(SKColor.Parse("#66564A"));
        // Smoke comes first, then three bursts of shrinking size, so that each leaves a border of
        // the one before it.
        Layer(OwnShapes.Puff(), smoke, 0.56f, -0.3f, -0.2f);
        Layer(OwnShapes.Puff(), smoke, 0.48f, 0.33f, -0.13f);
        Layer(OwnShapes.Puff(), smoke, 0.52f, 0.02f, -0.36f);
        Layer(OwnShapes.Burst(15, 138, 250, 0.5f, 77), Tones.From(SKColor.Parse("#D8481A")), 1);
        Layer(OwnShapes.Burst(12, 130, 248, 0.5f, 78), Tones.Ember, 0.66f);
        Layer(OwnShapes.Burst(9, 140, 245, 0.4f, 79), new Tones(new(0xFFFFFFFF), new(0xFFFFF6CF), new(0xFFFFD873), new(0xFFE98A1E)), 0.36f);
        for (int i = 0; i < 11; i++)
        {
            canvas.Save();
            canvas.Translate(at);
            // Even steps of 32.7 degrees get 0, 7 or 14 more in turn, and the distance switches
            // between 0.54 and 0.62 of the size, so the sparks look scattered yet are the same on
            // every run.
            canvas.RotateDegrees(i * 360f / 11 + i % 3 * 7);
            Cut(canvas, $"M{size * (0.54f + i % 2 * 0.08f)} -14l58 14l-58 14Z", Tones.Brass, 150);
            canvas.Restore();
        }

        void Layer(SKPath shape, Tones tones, float share, float x = 0, float y = 0)
        {
            using SKPath fitted = shape.Fitted(
                SKRect.Create(at.X + (x - share / 2) * size, at.Y + (y - share / 2) * size, share * size, share * size));
            canvas.Cut(fitted, tones, size * (0.2f + 0.35f * share));
        }
    }

    private static void DrawTroop(SKCanvas canvas, SKPoint foot, float size, int figure, SKColor colour, bool facesLeft)
    {
        canvas.Save();
        canvas.Translate(foot);
        canvas.Scale(size / TroopPictures.SIZE);
        // The last transform acts first: the point (SIZE / 2, 160) of the base moves to the
        // origin, is scaled to the wanted size and lands on the foot.
        canvas.Translate(-TroopPictures.SIZE / 2f, -160);
        TroopPictures.DrawBase(canvas, 4, colour);
        canvas.Restore();

        // Figure 0 is fitted into a narrower square than the others. A mirrored shape first lands
        // at negative x, so Fitted has to come after the flip to bring it back over the base.
        float width = size * (figure == 0 ? 0.62f : 0.86f);
        using SKPath shape = IconSets.Shape(Skins.Default.Troops[figure]).Moved(SKMatrix.CreateScale(facesLeft ? -1 : 1, 1))
            .Fitted(SKRect.Create(foot.X - width / 2, foot.Y + size * 0.03f - width, width, width), standing: true);
        canvas.Cut(shape, Tones.Bone, 120 + size * 0.5f);
    }

    private static void Cut(SKCanvas canvas, string outline, Tones tones, float size)
    {
        using SKPath shape = SKPath.ParseSvgPathData(outline)!;
        canvas.Cut(shape, tones, size);
    }
}
