/*
 * Renders a finished map with Skia and saves it as a JPEG. Save scales the canvas to map units and
 * then paints from the bottom up: sea, coast lines, land, borders, crossings and finally the chips
 * with their names. The order matters, because later layers hide the parts of earlier ones that
 * should not show. The territory paths are built once and shared by the drawing methods, and they
 * live with the surface until Dispose. Call Save only once per object, because the scale would
 * multiply.
 */
using SkiaSharp;

namespace EmberAndOath.Maps;

/// <summary>Draws a map the way players will see it, but in the colours of its continents.</summary>
public sealed class Picture(DrawnMap map, Lettering lettering) : IDisposable
{
    private const float WIDTH = 1600;
    private static readonly SKColor INK = SKColor.Parse("#120C09");
    private static readonly SKColor VELLUM = SKColor.Parse("#F4E6C8");
    private static readonly SKColor SHALLOWS = SKColor.Parse("#8FD0CC");

    private readonly Recipe recipe = map.Recipe;
    /// <summary>
    /// The height follows the recipe's proportions: a map of 1200 by 900 units becomes 1600 by 1200
    /// pixels.
    /// </summary>
    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo((int)WIDTH, (int)(WIDTH * map.Recipe.Height / map.Recipe.Width)));
    private readonly Dictionary<int, SKPath> territories = map.Outlines.ToDictionary(outline => outline.Key, outline => Closed(outline.Value));

    private SKCanvas Canvas => surface.Canvas;

    public void Save(string file)
    {
        // From here on, all positions, stroke widths and font sizes are in map units, not pixels.
        Canvas.Scale(WIDTH / recipe.Width);
        DrawSea();
        DrawCoastLines();
        DrawLand();
        DrawBorders();
        DrawCrossings();
        foreach ((int territory, Footprint chip) in map.Chips)
            DrawChip(chip, Colour(territory));

        using SKImage image = surface.Snapshot();
        using SKData data = image.Encode(SKEncodedImageFormat.Jpeg, 86);
        using FileStream stream = File.Create(file);
        data.SaveTo(stream);
    }

    /// <summary>
    /// Paths and surface hold native memory, so the picture can't be used afterwards.
    /// </summary>
    public void Dispose()
    {
        foreach (SKPath path in territories.Values)
            path.Dispose();
        surface.Dispose();
    }

    private void DrawSea()
    {
        using var paint = new SKPaint();
        using SKShader depth = SKShader.CreateRadialGradient(new(recipe.Width / 2f, recipe.Height / 2f), recipe.Width * 0.62f,
            [SKColor.Parse("#1D5066"), SKColor.Parse("#133B4D"), SKColor.Parse("#08202C")], [0, 0.6f, 1], SKShaderTileMode.Clamp);
        paint.Shader = depth;
        Canvas.DrawRect(0, 0, recipe.Width, recipe.Height, paint);
    }

    // Each line is a wide stroke round the land with its inside taken out again.
    private void DrawCoastLines()
    {
        using SKPath land = Closed(map.Outlines.Values.SelectMany(rings => rings));
        using SKPaint line = Stroke(SHALLOWS, 0), hole = Stroke(SKColors.Black, 0);
        hole.BlendMode = SKBlendMode.Clear;
        // On a layer of its own, Clear erases only the lines; without it, it would cut through the
        // sea as well.
        Canvas.SaveLayer();
        // Goes from the outermost, faintest line to the innermost, strongest one, because each
        // hole also wipes everything nearer to the coast.
        foreach ((float distance, byte strength) in new (float, byte)[] { (39, 26), (28, 42), (19, 64), (12, 96), (6.5f, 140) })
        {
            // At distance 12 the line is 25.8 wide and the hole 22.2. Half of each lies on the sea
            // side, which leaves a ring from 11.1 to 12.9 units off the coast, 1.8 thick.
            line.StrokeWidth = 2 * distance + 1.8f;
            line.Color = SHALLOWS.WithAlpha(strength);
            hole.StrokeWidth = 2 * distance - 1.8f;
            Canvas.DrawPath(land, hole);
            // Src replaces what is on the layer instead of blending with it, so strengths don't
            // add up where lines meet.
            line.BlendMode = SKBlendMode.Src;
            Canvas.DrawPath(land, line);
            Canvas.DrawPath(land, hole);
        }
        // Puts the layer onto the sea. The rings that fell on the land side are hidden later by
        // DrawLand.
        Canvas.Restore();
    }

    private void DrawCrossings()
    {
        using SKPathEffect dots = SKPathEffect.CreateDash([0.1f, 10], 0);
        using SKPaint shade = Stroke(INK.WithAlpha(150), 8), line = Stroke(VELLUM, 4.5f);
        // Dashes of only 0.1 with round caps become round dots, 10.1 units apart; the wider shade
        // gives each a dark rim.
        shade.PathEffect = line.PathEffect = dots;
        foreach (List<Point> points in map.Crossings.SelectMany(crossing => crossing.Lines))
        {
            using SKPath path = Open(points);
            Canvas.DrawPath(path, shade);
            Canvas.DrawPath(path, line);
        }
    }

    /// <summary>
    /// Draws the raised sides of all territories before any surface, so that no side covers the
    /// face of a neighbour.
    /// </summary>
    private void DrawLand()
    {
        foreach ((int territory, SKPath path) in territories)
        {
            using SKPaint edge = Fill(Mix(Colour(territory), INK, 0.55f));
            Canvas.Save();
            for (int depth = 0; depth < 6; depth++)
            {
                // The shifts add up, so the copies lie 1 to 6 units lower and together look like a
                // solid edge; Restore takes the shift back.
                Canvas.Translate(0, 1);
                Canvas.DrawPath(path, edge);
            }
            Canvas.Restore();
        }
        foreach ((int territory, SKPath path) in territories)
        {
            SKColor colour = Colour(territory), dark = Mix(colour, INK, 0.6f);
            using (SKPaint fill = Fill(colour))
                Canvas.DrawPath(path, fill);

            Canvas.Save();
            // The clip hides the outer half of each stroke. Widths 34, 24 and 14 therefore reach
            // 17, 12 and 7 units inwards, and their overlap makes the rim darkest.
            Canvas.ClipPath(path, antialias: true);
            foreach (float width in new[] { 34f, 24f, 14f })
                using (SKPaint burnt = Stroke(dark.WithAlpha(42), width))
                    Canvas.DrawPath(path, burnt);
            using (SKPaint light = Stroke(Mix(colour, SKColors.White, 0.55f).WithAlpha(150), 7))
                Canvas.DrawPath(path, light);
            Canvas.Restore();
        }
    }

    private void DrawBorders()
    {
        foreach (Arc arc in map.Arcs)
        {
            // Borders between continents are the thickest. Coasts are ruled out first, so
            // ContinentOf is not asked about their two sides.
            bool parts = !arc.IsCoast && map.ContinentOf(arc.Left) != map.ContinentOf(arc.Right);
            using SKPath path = arc.Closed ? Closed([arc.Points]) : Open(arc.Points);
            using SKPaint paint = Stroke(INK, parts ? 6 : arc.IsCoast ? 3.5f : 2.8f);
            Canvas.DrawPath(path, paint);
        }
    }

    /// <summary>
    /// The discs go from large to small, so each leaves a ring of the one below: 2.5 units of ink,
    /// then 4 of the light colour.
    /// </summary>
    private void DrawChip(Footprint chip, SKColor colour)
    {
        SKPoint at = new((float)chip.At.X, (float)chip.At.Y);
        using (SKPaint ink = Fill(INK))
            Canvas.DrawCircle(at, 18, ink);
        using (SKPaint ring = Fill(Mix(colour, SKColors.White, 0.35f)))
            Canvas.DrawCircle(at, 15.5f, ring);
        using (SKPaint face = Fill(Mix(colour, INK, 0.7f)))
            Canvas.DrawCircle(at, 11.5f, face);

        using SKFont font = lettering.Font(Lettering.SIZE);
        using SKPaint outline = Stroke(INK.WithAlpha(225), 4.5f), text = Fill(VELLUM);
        for (int line = 0; line < chip.Name.Length; line++)
        {
            float y = at.Y + 36 + line * Lettering.LINE;
            // The outline goes first, or its inner half would cover the letters.
            Canvas.DrawText(chip.Name[line], at.X, y, SKTextAlign.Center, font, outline);
            Canvas.DrawText(chip.Name[line], at.X, y, SKTextAlign.Center, font, text);
        }
    }

    // Neighbours of one continent differ a little in lightness.
    private SKColor Colour(int territory)
    {
        SKColor colour = SKColor.Parse(map.ContinentOf(territory).Colour);
        // The remainder runs from 0 to 6, so the tone lies between -0.08 and 0.08. Territory 1
        // gives 2 and is darkened by about 0.027; territory 2 gives 4 and is lightened as much.
        // Numbers seven apart get the same tone.
        float tone = (territory * 37 % 7 - 3) / 3f * 0.08f;
        return tone > 0 ? Mix(colour, SKColors.White, tone) : Mix(colour, SKColors.Black, -tone);
    }

    /// <summary>
    /// Share 0 gives a and 1 gives b. The alpha of both is ignored and the result is opaque, so
    /// callers set transparency afterwards.
    /// </summary>
    private static SKColor Mix(SKColor a, SKColor b, float share) => new(
        (byte)float.Lerp(a.Red, b.Red, share), (byte)float.Lerp(a.Green, b.Green, share), (byte)float.Lerp(a.Blue, b.Blue, share));

    private static SKPaint Fill(SKColor colour) => new() { IsAntialias = true, Color = colour };

    private static SKPaint Stroke(SKColor colour, float width) => new()
    {
        IsAntialias = true,
        Color = colour,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>
    /// Puts all rings into one path, so that a single draw call handles them together. The caller
    /// owns the path and must dispose of it.
    /// </summary>
    private static SKPath Closed(IEnumerable<List<Point>> rings)
    {
        using var builder = new SKPathBuilder();
        foreach (List<Point> ring in rings)
            builder.AddPoly([.. ring.Select(ToSkia)], true);
        return builder.Detach();
    }

    /// <summary>
    /// Leaves the ends unconnected, for crossings and for borders that don't form a ring.
    /// </summary>
    private static SKPath Open(List<Point> points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly([.. points.Select(ToSkia)], false);
        return builder.Detach();
    }

    private static SKPoint ToSkia(Point point) => new((float)point.X, (float)point.Y);
}
