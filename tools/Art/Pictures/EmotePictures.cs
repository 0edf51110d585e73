/*
 * Makes two sprites of a colour emoji: a bare one, and one with the suffix _Vip that sits in a
 * ring with a crown. Both go through DrawFace, which stamps dark silhouettes and then paints the
 * engraved face over them. DrawLayer makes one silhouette, and DrawAt scales the picture into its
 * area.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Faces in their own colours, with the outline and the engraving of all pictures. Those for VIPs have a golden ring.</summary>
public static class EmotePictures
{
    private const int SIZE = 192;

    private static readonly Dictionary<string, string> faces = new()
    {
        ["Emoji_Cool"] = "smiling-face-with-sunglasses",
        ["Emoji_Kiss"] = "face-blowing-a-kiss",
        ["Emoji_Sleepy"] = "sleeping-face",
        ["Emoji_ExplodingHead"] = "exploding-head",
        ["Emoji_Crying"] = "loudly-crying-face",
        ["Emoji_Rage"] = "pouting-face",
        ["Emoji_Skull"] = "skull",
        ["Emoji_Poo"] = "pile-of-poo",
        ["Emoji_ThumbsUp"] = "thumbs-up",
    };

    [InAtlas("ui", "ui")]
    public static IEnumerable<Sprite> All() => faces.SelectMany(face => new[]
    {
        new Sprite(face.Key, SIZE, SIZE, canvas => DrawFace(canvas, face.Value, SKRect.Create(12, 10, 166, 166))),
        new Sprite(face.Key + "_Vip", SIZE, SIZE, canvas => DrawGolden(canvas, face.Value)),
    });

    private static void DrawGolden(SKCanvas canvas, string face)
    {
        // Lies 8 below the middle to make room for the crown, whose box spans y = 6 to 50 across
        // the ring's top at 28.
        var centre = new SKPoint(SIZE / 2f, SIZE / 2f + 8);
        using SKPath disc = Shapes.Circle(centre, 76);
        using SKPath hole = Shapes.Circle(centre, 62);
        using SKPath ring = disc.Without(hole);
        Grounds.Fill(canvas, disc, Tones.Wax.Middle, Tones.Wax.Deep, Tones.Wax.Shade);
        canvas.Cut(ring, Tones.Brass, SIZE);
        DrawFace(canvas, face, SKRect.Create(centre.X - 55, centre.Y - 55, 110, 110));
        using SKPath crown = IconSets.Shape("queen-crown").Fitted(SKRect.Create(62, 6, 68, 44));
        canvas.Cut(crown, Tones.Brass, SIZE * 0.8f);
    }

    private static void DrawFace(SKCanvas canvas, string name, SKRect area)
    {
        SKPicture face = IconSets.Emoji(name);
        float outline = area.Width * 0.034f;
        // SrcIn keeps the alpha of the face and replaces its colours with ink.
        using var ink = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Tones.Ink, SKBlendMode.SrcIn) };
        const int STEPS = 20;
        for (int i = 0; i < STEPS; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / STEPS);
            // Twenty copies, 18 degrees apart, merge into an outline; for an area 166 wide it is
            // 5.6 thick.
            DrawLayer(canvas, face, area, cos * outline, sin * outline, ink);
        }
        // One more copy, at that width 2.8 right and 10.2 down, forms a shadow.
        DrawLayer(canvas, face, area, outline * 0.5f, outline * 1.8f, ink);

        // This layer holds the face alone. Without it, SrcATop would also find the outline and the
        // ring beneath, and engrave those.
        canvas.SaveLayer();
        DrawAt(canvas, face, area);
        // SrcATop engraves only the face, and not the area around it.
        Woodcut.Engrave(canvas, area, SKColor.Parse("#5A1808"), area.Width * 0.045f, area.Width * 0.014f, SKBlendMode.SrcATop);
        canvas.Restore();
    }

    private static void DrawLayer(SKCanvas canvas, SKPicture face, SKRect area, float x, float y, SKPaint paint)
    {
        canvas.SaveLayer(paint);
        canvas.Translate(x, y);
        DrawAt(canvas, face, area);
        canvas.Restore();
    }

    private static void DrawAt(SKCanvas canvas, SKPicture face, SKRect area)
    {
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        // The picture is taken to be 32 units wide. The width sets both scales, so the area has to
        // be square.
        canvas.Scale(area.Width / 32);
        canvas.DrawPicture(face);
        canvas.Restore();
    }
}
