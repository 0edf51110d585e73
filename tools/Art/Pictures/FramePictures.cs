/*
 * Builds avatar frames from a table: a metal ring, perhaps a lining, and ornaments at up to four
 * places. All() yields a sprite per row, whose callback runs Draw. Draw lays down the ring, then
 * the lining, the side pieces, the top and the bottom, so later parts cover earlier ones. Rings
 * are given by the heights of two hexagons, and ornaments are placed near the middle line of the
 * metal.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// Frames around an avatar. The hexagon that stays open is 228 of 352 pixels high, in the middle of each picture;
/// the rest is room for ornaments.
/// </summary>
public static class FramePictures
{
    private const int WIDTH = 376;
    private const int HEIGHT = 352;

    // The sizes of ornaments are shares of this.
    private const float ROOM = 256;
    private const float OPENING = 228;
    private static readonly SKPoint centre = new(WIDTH / 2f, HEIGHT / 2f);
    /// <summary>
    /// This and plum must stand above frames: static fields are set in textual order, and frames
    /// reads both while it is built.
    /// </summary>
    private static readonly Tones pink = Tones.From(SKColor.Parse("#E7669F"));
    private static readonly Tones plum = Tones.From(SKColor.Parse("#7D3399"));

    /// <summary>
    /// Width is the thickness of the metal above and below the opening. A Lining, Top, Bottom or
    /// Sides left null is skipped in Draw.
    /// </summary>
    private sealed record Frame(string Name, Tones Metal, float Width = 26)
    {
        /// <summary>A thin second ring inside the first.</summary>
        public Tones? Lining { get; init; }
        public Piece? Top { get; init; }
        public Piece? Bottom { get; init; }

        /// <summary>What sits on the left and, mirrored, on the right corner.</summary>
        public Piece? Sides { get; init; }
    }

    private static readonly Frame[] frames =
    [
        new("DEFAULT", Tones.Brass, 20),
        new("VOIDHELM", Tones.Iron)
        {
            Lining = Tones.Sky, Top = At("warlord-helmet", Tones.Sky, 0.36f), Sides = At("barbed-spear", Tones.Iron, 0.26f),
        },
        new("ROMANS", Tones.Wax)
        {
            Lining = Tones.Brass, Top = At("eagle-emblem", Tones.Brass, 0.36f), Bottom = At("laurel-crown", Tones.Brass, 0.3f),
        },
        new("GOLD", Tones.Brass, 30) { Lining = Tones.Vellum, Top = At("queen-crown", Tones.Brass, 0.34f) },
        new("EGYPTIAN", Tones.Brass)
        {
            Lining = Tones.Sky, Top = At("scarab-beetle", Tones.Sky, 0.32f), Bottom = At("eye-of-horus", Tones.Brass, 0.3f),
        },
        new("OLD_GOLD", Tones.Wood, 30)
        {
            Lining = Tones.Brass, Sides = At("fleur-de-lys", Tones.Brass, 0.24f), Bottom = At("fleur-de-lys", Tones.Brass, 0.24f),
            Top = At("fleur-de-lys", Tones.Brass, 0.24f),
        },
        new("PIRATE", Tones.Wood) { Top = At("pirate-skull", Tones.Bone, 0.34f), Bottom = At("anchor", Tones.Iron, 0.28f) },
        new("MEDIEVAL", Tones.Iron, 30)
        {
            Lining = Tones.Wax, Top = At("crossed-swords", Tones.Silver, 0.34f), Bottom = At("checked-shield", Tones.Wax, 0.28f),
        },
        new("JUNGLE", Tones.Verdigris)
        {
            Sides = At("monstera-leaf", Tones.Verdigris, 0.34f), Top = At("toucan", Tones.Ember, 0.3f),
            Bottom = At("curled-leaf", Tones.Verdigris, 0.28f),
        },
        new("PINK", pink) { Lining = Tones.Vellum, Top = At("hearts", pink, 0.32f), Sides = At("rose", pink, 0.24f) },
        new("GILDMARK", Tones.Brass, 30)
        {
            Lining = Tones.Verdigris, Top = At("cut-diamond", Tones.Sky, 0.32f), Sides = At("emerald", Tones.Verdigris, 0.22f),
            Bottom = At("emerald", Tones.Verdigris, 0.22f),
        },
        new("HALLOWEEN", plum) { Lining = Tones.Ember, Top = At("pumpkin-lantern", Tones.Ember, 0.32f), Sides = At("bat", plum, 0.3f) },
    ];

    [InAtlas("frames", "frames")]
    public static IEnumerable<Sprite> All() => frames.Select(frame => new Sprite(frame.Name, WIDTH, HEIGHT, canvas => Draw(canvas, frame)));

    private static void Draw(SKCanvas canvas, Frame frame)
    {
        // The width counts twice because the metal lies on both sides of the opening: 228 + 2 * 26
        // = 280 high, which leaves 36 pixels above and below for ornaments.
        DrawRing(canvas, OPENING + 2 * frame.Width, OPENING, frame.Metal);
        // From 224 to 238 high, the lining is 7 thick: it covers 5 of the metal's inner edge and 2
        // of the opening.
        if (frame.Lining is Tones lining)
            DrawRing(canvas, OPENING + 10, OPENING - 4, lining);

        // OPENING + Width is the height of the metal's middle line, 254 for a width of 26. HEXAGON
        // turns that height into the distance between the left and right corners, and half of it
        // is the reach from the centre.
        float corner = (OPENING + frame.Width) * Shapes.HEXAGON / 2;
        if (frame.Sides is Piece side)
        {
            side.Draw(canvas, new(centre.X - corner + 8, centre.Y), ROOM);
            (side with { Mirrored = true }).Draw(canvas, new(centre.X + corner - 8, centre.Y), ROOM);
        }
        // With a width of 26 this piece is placed at y = 51 and the bottom one at 299.
        frame.Top?.Draw(canvas, new(centre.X, centre.Y - (OPENING + frame.Width) / 2 + 2), ROOM);
        frame.Bottom?.Draw(canvas, new(centre.X, centre.Y + (OPENING + frame.Width) / 2 - 4), ROOM);
    }

    /// <summary>
    /// Cutting out the inner hexagon, instead of painting over it, keeps the opening transparent
    /// for the avatar.
    /// </summary>
    private static void DrawRing(SKCanvas canvas, float outer, float inner, Tones tones)
    {
        using SKPath outside = Shapes.Hexagon(centre, outer);
        using SKPath inside = Shapes.Hexagon(centre, inner);
        using SKPath ring = outside.Without(inside);
        canvas.Cut(ring, tones, ROOM * 0.82f);
    }

    private static Piece At(string icon, Tones tones, float size) => new(icon, tones, Size: size);
}
