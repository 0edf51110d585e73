/*
 * Makes the pictures for the settings and the manual. Most are plain compositions for Sprite.Of,
 * while Army sets such a composition on a coloured oval and DrawBlast stacks smoke and fire
 * shapes.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Pictures beside the short pages of the settings, and the two armies in the manual.</summary>
public static class SettingsPictures
{
    private const int LARGE = 600, ARMY = 560, HELMET = 100;

    /// <summary>
    /// The manual's helmets and armies share these tones, so that a helmet can be matched to its
    /// army by colour.
    /// </summary>
    private static readonly Tones Blue = Tones.From(SKColor.Parse("#2F97E6")), Red = Tones.From(SKColor.Parse("#E8432E"));

    [InAtlas("ui", "settings")]
    public static IEnumerable<Sprite> All() =>
    [
        Sprite.Of("Settings_Sound", LARGE, Piece.Brass("lyre", 0, 0, 0.88)),
        Sprite.Of("Settings_Window", LARGE, Piece.Vellum("treasure-map", 0, 0.06, 0.76), Piece.Brass("spyglass", 0.1, -0.12, 0.62)),
        Sprite.Of("Settings_Keys", LARGE, Piece.Vellum("keyboard", 0, 0, 0.88)),
        Sprite.Of("Settings_Lantern", LARGE, Piece.Brass("lantern-flame", 0, 0, 0.88)),
        Sprite.Of("Settings_Tidewar", LARGE, Piece.Vellum("galleon", 0, 0, 0.88)),
        Sprite.Of("Manual_Orders", LARGE, Piece.Wax("scroll-quill", 0, 0, 0.88)),
        Sprite.Of("Manual_Energy", LARGE, Piece.Ember("flame", 0, 0, 0.88)),
        Sprite.Of("Manual_Helmet_Attacker", HELMET, new Piece("brodie-helmet", Blue, Size: 0.86f)),
        Sprite.Of("Manual_Helmet_Defender", HELMET, new Piece("brodie-helmet", Red, Size: 0.86f)),
        Army("Manual_Attacker", Blue, Piece.Brass("vertical-banner", -0.22, -0.18, 0.46), Piece.Bone("battle-tank", 0.03, 0.06, 0.78)),
        Army("Manual_Defender", Red, Piece.Bone("great-war-tank", 0, 0.05, 0.72) with { Mirrored = true }),
        new("Manual_Blast", LARGE, LARGE, DrawBlast),
    ];

    /// <summary>
    /// Cuts the oval first, then builds a second sprite from the pieces and draws it on the same
    /// canvas, so that the army stands on the oval. The oval reaches from 347.2 to 526.4 in height.
    /// </summary>
    private static Sprite Army(string name, Tones colour, params Piece[] pieces) => new(name, ARMY, ARMY, canvas =>
    {
        using var outline = new SKPathBuilder();
        outline.AddOval(SKRect.Create(ARMY * 0.04f, ARMY * 0.62f, ARMY * 0.92f, ARMY * 0.32f));
        using SKPath foot = outline.Detach();
        canvas.Cut(foot, colour, ARMY * 0.8f);
        Sprite.Of(name, ARMY, pieces).Draw(canvas);
    });

    private static void DrawBlast(SKCanvas canvas)
    {
        // Goes from back to front: two clouds of smoke, then three bursts around one point, 0.82,
        // 0.58 and 0.3 wide. In another order the large ones would hide the small ones.
        Cut(OwnShapes.Puff(), Tones.Iron, -0.2f, -0.16f, 0.44f);
        Cut(OwnShapes.Puff(), Tones.Iron, 0.18f, -0.2f, 0.48f);
        Cut(OwnShapes.Burst(15, 138, 250, 0.5f, 77), Tones.Wax, 0, 0.04f, 0.82f);
        Cut(OwnShapes.Burst(12, 130, 248, 0.5f, 78), Tones.Ember, 0, 0.04f, 0.58f);
        Cut(OwnShapes.Burst(9, 140, 245, 0.4f, 79), Tones.Vellum, 0, 0.04f, 0.3f);

        // x and y are offsets from the middle and size is the side, all as shares of LARGE. The
        // first cloud, with -0.2, -0.16 and 0.44, starts at (48, 72) and is 264 wide.
        void Cut(SKPath shape, Tones tones, float x, float y, float size)
        {
            using SKPath placed = shape.Fitted(
                SKRect.Create(LARGE * (0.5f + x - size / 2), LARGE * (0.5f + y - size / 2), LARGE * size, LARGE * size));
            canvas.Cut(placed, tones, LARGE * 0.8f);
        }
    }
}
