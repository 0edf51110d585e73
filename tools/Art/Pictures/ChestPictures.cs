/*
 * Draws each chest in one shared coordinate system and cuts four sprites out of it: the front, the
 * open lid, the closed lid and the whole chest shut. A Chest holds the windows of its parts, and
 * Part moves the canvas so that the wanted window starts at the origin. Inside, InsideLid and Rim
 * turn those windows into the edges that the drawing methods share, which is why separately drawn
 * parts meet on the screen. Later cuts cover earlier ones, so the order of drawing decides what is
 * hidden.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// Chests in parts, so that the game can open them: the body, the lid shut, and the lid thrown back.
/// Each part is as large as the place that it gets on the screen.
/// </summary>
public static class ChestPictures
{
    /// <summary>For <see cref="Woodcut.Cut"/>: all chests have lines of the same width, because they are shown side by side.</summary>
    private const float CUT_SIZE = 400;

    /// <summary>Where the parts stand: middle and size, counted upwards from the middle of the chest.</summary>
    private sealed record Chest(string Name, Tones Wood, Tones Metal, string Badge, SKRect Front, SKRect Lid, SKRect Open);

    private static readonly Chest[] chests =
    [
        new("Free", Tones.Wood, Tones.Iron, "flame", At(105, -47, 502, 329), At(97, 70, 467, 224), At(69, 137, 508, 304)),
        new("Battle", Tones.Wax, Tones.Brass, "crossed-swords", At(105, -47, 683, 410), At(105, 107, 684, 349), At(63, 193, 745, 448)),
        new("Shop", Tones.From(SKColor.Parse("#2C6E78")), Tones.Brass, "cut-diamond", At(105, -47, 866, 456),
            At(98, 172, 861, 453), At(49, 220, 936, 526)),
    ];

    [InAtlas("chests", "chests")]
    public static IEnumerable<Sprite> All() => chests.SelectMany(chest => new[]
    {
        Part(chest, "Front", chest.Front, DrawFront),
        Part(chest, "Back", chest.Open, DrawOpenLid),
        Part(chest, "Lid", chest.Lid, DrawClosedLid),
        Part(chest, "Closed", SKRect.Union(chest.Front, chest.Lid), (canvas, whole) =>
        {
            // The front comes first, because the lid has to hide the hollow and the coins, and its
            // clasp hangs over the body.
            DrawFront(canvas, whole);
            // Widening the lid's window to that of the front lets InsideLid use the full width of
            // the body: for Free, half of it is 230 instead of 204.5. Top and bottom stay, because
            // Rim is worked out from them and must give both methods the same edge.
            DrawClosedLid(canvas, whole with { Lid = new(whole.Front.Left, whole.Lid.Top, whole.Front.Right, whole.Lid.Bottom) });
        }),
    });

    // Parts are drawn where they stand in the whole chest, and each picture shows its own window of it.
    private static Sprite Part(Chest chest, string part, SKRect window, Action<SKCanvas, Chest> draw) =>
        new($"{chest.Name}_Chest_{part}", (int)window.Width, (int)window.Height, canvas =>
        {
            canvas.Translate(-window.Left, -window.Top);
            draw(canvas, chest);
        });

    private static void DrawFront(SKCanvas canvas, Chest chest)
    {
        SKRect area = Inside(chest.Front);
        // For Free the lid's window ends at 42 and is 224 high, so the rim lies at 42 - 53.76 =
        // -11.76. Everything of the front above it is the open mouth.
        float rim = Rim(chest);
        var panel = new SKRect(area.Left, rim, area.Right, area.Bottom);

        using SKPath hollow = Polygon(
            new(panel.Left + 4, rim + 20), new(area.Left + area.Width * 0.07f, area.Top),
            new(area.Right - area.Width * 0.07f, area.Top), new(panel.Right - 4, rim + 20));
        // The wood's tones moved two steps darker, so that the inside of the chest lies in shadow.
        // Its foot reaches 20 below the rim, where the body covers it.
        canvas.Cut(hollow, new Tones(chest.Wood.Deep, chest.Wood.Shade, Tones.Ink, Tones.Ink), CUT_SIZE);
        DrawTreasure(canvas, new SKRect(area.Left + area.Width * 0.12f, area.Top + 6, area.Right - area.Width * 0.12f, rim + 30));

        using SKPath body = Polygon(
            new(panel.Left, rim), new(panel.Right, rim), new(panel.Right - area.Width * 0.03f, panel.Bottom),
            new(panel.Left + area.Width * 0.03f, panel.Bottom));
        // Has to follow the treasure, whose heap reaches 30 below the rim and would otherwise lie
        // on top of the wood.
        canvas.Cut(body, chest.Wood, CUT_SIZE);
        DrawPlanks(canvas, body, rim + panel.Height * 0.36f, rim + panel.Height * 0.68f);
        DrawBands(canvas, chest, body);

        using SKPath edge = Polygon(
            new(panel.Left - 4, rim), new(panel.Right + 4, rim), new(panel.Right, rim + panel.Height * 0.14f),
            new(panel.Left, rim + panel.Height * 0.14f));
        // Comes last, to cover the upper ends of the bands and the seam between body and hollow.
        canvas.Cut(edge, chest.Metal, CUT_SIZE);
    }

    private static void DrawClosedLid(SKCanvas canvas, Chest chest)
    {
        SKRect area = InsideLid(chest);
        // Reaches 12 below the rim, so that no gap shows between lid and body.
        float foot = Rim(chest) + 12;
        using SKPath lid = Vault(area.Left, area.Right, area.Top, foot);
        canvas.Cut(lid, chest.Wood, CUT_SIZE);
        DrawPlanks(canvas, lid, float.Lerp(area.Top, foot, 0.34f), float.Lerp(area.Top, foot, 0.66f));
        DrawBands(canvas, chest, lid);
        using SKPath edge = Polygon(
            new(area.Left - 2, foot - area.Height * 0.12f), new(area.Right + 2, foot - area.Height * 0.12f),
            new(area.Right + 2, foot), new(area.Left - 2, foot));
        canvas.Cut(edge, chest.Metal, CUT_SIZE);

        // The clasp hangs over the body and keeps it shut.
        float width = area.Width * 0.2f;
        // Hangs from the bottom of the lid's area, which lies deeper than the foot: 18 against
        // 0.24 for Free.
        var clasp = new SKRect(area.MidX - width / 2, area.Bottom - width * 1.06f, area.MidX + width / 2, area.Bottom);
        using SKPath plate = Shapes.Plate(clasp, width * 0.14f);
        canvas.Cut(plate, chest.Metal, CUT_SIZE);
        using SKPath badge = IconSets.Shape(chest.Badge).Fitted(SKRect.Inflate(clasp, -width * 0.17f, -width * 0.17f));
        canvas.Cut(badge, chest.Badge == "cut-diamond" ? Tones.Sky : Tones.Ember, CUT_SIZE * 0.6f);
    }

    private static void DrawOpenLid(SKCanvas canvas, Chest chest)
    {
        // Its window lies a little to the left of the body; the lid itself stands straight above it.
        SKRect area = Inside(chest.Open);
        // Mirrors the right edge at the middle of the front. For Free the right edge is 301 and
        // the middle 105, so the left edge moves from -165 to -91. The rectangle is a struct, so
        // the chest keeps its own.
        area.Left = 2 * chest.Front.MidX - area.Right;
        using SKPath lid = Vault(area.Left, area.Right, area.Top, area.Bottom);
        canvas.Cut(lid, chest.Metal, CUT_SIZE);
        float wall = area.Width * 0.055f;
        using SKPath inside = Vault(area.Left + wall, area.Right - wall, area.Top + wall, area.Bottom);
        // Shares its foot with the outer shape, so the metal shows as a wall only at the sides and
        // the top.
        canvas.Cut(inside, new Tones(chest.Wood.Middle, chest.Wood.Deep, chest.Wood.Shade, Tones.Ink), CUT_SIZE);
        DrawPlanks(canvas, inside, float.Lerp(area.Top, area.Bottom, 0.36f), float.Lerp(area.Top, area.Bottom, 0.62f));
    }

    // Rows of coins from the back to the front, highest in the middle; the body hides the foot of the heap.
    private static void DrawTreasure(SKCanvas canvas, SKRect area)
    {
        const int ROWS = 4, COINS = 11;
        // The fixed seed gives the same heap in each run and for each chest.
        var scatter = new Random(7);
        float width = area.Width / COINS;
        for (int row = 0; row < ROWS; row++)
        {
            for (int coin = 0; coin < COINS; coin++)
            {
                // Shifts rows by a quarter coin to the left or right in turn, so that coins lie
                // over the gaps of the row behind. The result stays between 0.023 and 0.977, which
                // keeps the sine below positive.
                float across = (coin + 0.5f + (row % 2 - 0.5f) * 0.5f) / COINS;
                float hill = MathF.Sin(MathF.PI * across) * (1 - 0.2f * row);
                float x = area.Left + area.Width * across + scatter.NextSingle() * width * 0.3f;
                // Each row starts lower and is flatter than the one behind it. In the middle of
                // the heap, the first row rises to about 0.68 of the height and the last to about
                // 0.07, before the scatter.
                float y = area.Bottom - area.Height * (0.62f - 0.17f * row) * (0.35f + 0.75f * hill) - scatter.NextSingle() * 6;
                using SKPath disc = Oval(new(x, y), width * 0.72f, width * (0.34f + 0.2f * scatter.NextSingle()));
                // Gives 220, still above Woodcut.SMALL. A factor below 0.5 would switch to the
                // bolder lines of small pictures.
                canvas.Cut(disc, Tones.Brass, CUT_SIZE * 0.55f);
            }
        }
    }

    /// <summary>
    /// Width and height are radii here, so the oval is twice as large; coins with 0.72 of their
    /// spacing overlap.
    /// </summary>
    private static SKPath Oval(SKPoint centre, float width, float height)
    {
        using var path = new SKPathBuilder();
        path.AddOval(SKRect.Create(centre.X - width, centre.Y - height, 2 * width, 2 * height));
        return path.Detach();
    }

    /// <summary>
    /// Cuts two straight strips to the outline of the surface, so that the same code follows both
    /// the slanted body and the curved lid. They start 5 above it, which leaves the upper end to
    /// the surface's own edge.
    /// </summary>
    private static void DrawBands(SKCanvas canvas, Chest chest, SKPath surface)
    {
        SKRect area = surface.Bounds;
        float width = area.Width * 0.085f;
        foreach (float x in new[] { area.Left + area.Width * 0.13f, area.Right - area.Width * 0.13f - width })
        {
            using SKPath strip = Polygon(new(x, area.Top - 5), new(x + width, area.Top - 5), new(x + width, area.Bottom), new(x, area.Bottom));
            using SKPath band = strip.Op(surface, SKPathOp.Intersect)!;
            canvas.Cut(band, chest.Metal, CUT_SIZE * 0.8f);
        }
    }

    private static void DrawPlanks(SKCanvas canvas, SKPath surface, params float[] heights)
    {
        using var gap = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = CUT_SIZE * 0.016f, Color = Tones.Ink };
        canvas.Save();
        // The seams run across the whole bounds, and the clip ends them at the slanted or curved
        // sides. Restore lifts it again, or the bands and edges drawn next would be cut off too.
        canvas.ClipPath(surface, antialias: true);
        foreach (float y in heights)
            canvas.DrawLine(surface.Bounds.Left, y, surface.Bounds.Right, y, gap);
        canvas.Restore();
    }

    private static SKPath Vault(float left, float right, float top, float foot)
    {
        float width = right - left, height = foot - top;
        using var path = new SKPathBuilder();
        path.MoveTo(left, foot);
        // The sides curve inwards over a fifth of the width, and the top is flat between them. The
        // second curve repeats these shares from the right; change both together, or the lid
        // becomes lopsided.
        path.CubicTo(left + width * 0.01f, top + height * 0.34f, left + width * 0.07f, top, left + width * 0.2f, top);
        path.LineTo(right - width * 0.2f, top);
        path.CubicTo(right - width * 0.07f, top, right - width * 0.01f, top + height * 0.34f, right, foot);
        path.Close();
        return path.Detach();
    }

    /// <summary>
    /// The points must follow each other around the shape; the last is joined to the first.
    /// </summary>
    private static SKPath Polygon(params SKPoint[] points)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(points, close: true);
        return path.Detach();
    }

    // The body's upper edge: the clasp reaches below it.
    private static float Rim(Chest chest) => chest.Lid.Bottom - chest.Lid.Height * 0.24f;

    // As wide as the body, or as its window allows, and always in the middle above it.
    private static SKRect InsideLid(Chest chest)
    {
        SKRect body = Inside(chest.Front), lid = Inside(chest.Lid);
        // The tightest of three limits counts on both sides. For Free, half the body is 230, but
        // the lid's window leaves only 204.5 on the right, so the lid is 409 wide.
        float half = Math.Min(body.Width / 2, Math.Min(lid.Right - body.MidX, body.MidX - lid.Left));
        return new SKRect(body.MidX - half, lid.Top, body.MidX + half, lid.Bottom);
    }

    /// <summary>
    /// Leaves room in the window for ink, with more at the right and below, because DrawInk shifts
    /// the thickness that way. The 502 by 329 front of Free keeps 460 by 289.
    /// </summary>
    private static SKRect Inside(SKRect window) => new(window.Left + 20, window.Top + 16, window.Right - 22, window.Bottom - 24);

    /// <summary>
    /// Turns the sign of y, because the table counts upwards and the canvas downwards: the Free
    /// front at -47 gets its middle at 47.
    /// </summary>
    private static SKRect At(float x, float y, float width, float height) =>
        SKRect.Create(x - width / 2, -y - height / 2, width, height);
}
