/*
 * Paints square cloth tiles that can be laid side by side. Each pattern gets a canvas and a
 * palette and fills the area from 0 to SIZE, mostly by clearing to a ground colour and painting on
 * top. Seams are avoided in three ways: by spacings that divide the tile evenly, by keeping shapes
 * clear of the edges, or by drawing past the edges, for which Motif, Spots and the stars use
 * Repeat. DrawGrain stands apart: it takes no palette and lays faint noise over what is there.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// StarsAndStripes, Crosses and Camouflage read colours[2] and so need three colours. Stripes and
/// Bricks go round however many they get, and the others use the first two.
/// </summary>
public delegate void ClothPattern(SKCanvas canvas, SKColor[] colours);

/// <summary>
/// Patterns of two or three colours. They repeat without a seam in every direction, so whatever crosses one edge is drawn again at
/// the opposite one.
/// </summary>
public static class ClothPatterns
{
    /// <summary>
    /// Some spacings are written out for 256 and must change with it: 32 in Pinstripes, 128 and 64
    /// in Balls, and 51.2, a fifth of the tile, in Spots.
    /// </summary>
    public const int SIZE = 256;

    public static ClothPattern Motif(string icon) => (canvas, colours) =>
    {
        canvas.Clear(colours[0]);
        const int ACROSS = 2;
        const float CELL = SIZE / (float)ACROSS;
        for (int row = 0; row < ACROSS; row++)
        {
            for (int column = 0; column < ACROSS; column++)
            {
                // Odd rows move on by half a cell: the centres lie at x 32 and 160, then at 96 and
                // 224. A shape 80 wide around 32 starts at -8, so it needs Repeat.
                float x = (column + 0.25f + row % 2 * 0.5f) * CELL, y = (row + 0.5f) * CELL;
                using SKPath shape = IconSets.Shape(icon).Fitted(SKRect.Create(x - 40, y - 40, 80, 80));
                Repeat(canvas, shape, colours[1], colours[0]);
            }
        }
    };

    /// <summary>
    /// The tile is two full rounds of the palette wide, so a step of 256 in either direction meets
    /// the same colour. Two colours give stripes 64 wide, measured along the horizontal.
    /// </summary>
    public static void Stripes(SKCanvas canvas, SKColor[] colours)
    {
        // Rising, because land is engraved the other way.
        float width = SIZE / (colours.Length * 2f);
        // Across a slanting line of 45 degrees the horizontal width shrinks by the root of 2. The
        // extra pixel makes neighbours overlap, so that no gap shows between them; nothing is
        // cleared beforehand.
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = width / MathF.Sqrt(2) + 1 };
        // Lines lean left by a whole tile on their way down, so they must start as far right as
        // twice SIZE to fill the lower right corner.
        for (int i = -1; i < colours.Length * 4 + 1; i++)
        {
            // Adding the length keeps the index from going negative when i is -1.
            paint.Color = colours[(i + colours.Length) % colours.Length];
            float x = (i + 0.5f) * width;
            canvas.DrawLine(x + 20, -20, x - SIZE - 20, SIZE + 20, paint);
        }
    }

    public static void Pinstripes(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[0]);
        using var paint = new SKPaint { Color = colours[1].Fade(0.75f) };
        for (int x = 14; x < SIZE; x += 32)
            canvas.DrawRect(x, 0, 4, SIZE, paint);
    }

    public static void Checks(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[0]);
        const int CELL = SIZE / 4;
        using var paint = new SKPaint { Color = colours[1] };
        for (int cell = 0; cell < 16; cell++)
        {
            // Row plus column is even on every other cell. Four cells to a side, an even number,
            // keep the alternation going into the next tile.
            if ((cell / 4 + cell % 4) % 2 == 0)
                canvas.DrawRect(cell % 4 * CELL, cell / 4 * CELL, CELL, CELL, paint);
        }
    }

    public static void HeraldicChecks(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[0]);
        const float HALF = SIZE / 2f;
        using var paint = new SKPaint { Color = colours[1] };
        canvas.DrawRect(0, 0, HALF, HALF, paint);
        canvas.DrawRect(HALF, HALF, HALF, HALF, paint);
        for (int cell = 0; cell < 4; cell++)
        {
            // Cells 0 and 3 lie on the painted squares, so their lions take the ground colour and
            // the other two the reverse. The margin of 24 keeps them off the edges.
            bool light = cell is 0 or 3;
            using SKPath lion = IconSets.Shape("lion").Fitted(SKRect.Create(cell % 2 * HALF + 24, cell / 2 * HALF + 24, HALF - 48, HALF - 48));
            paint.Color = light ? colours[0] : colours[1];
            paint.IsAntialias = true;
            canvas.DrawPath(lion, paint);
        }
    }

    public static void StarsAndStripes(SKCanvas canvas, SKColor[] colours)
    {
        using var paint = new SKPaint();
        const int STRIPE = SIZE / 8;
        for (int i = 0; i < 8; i++)
        {
            // Eight stripes, an even number, put the last one beside a first one of the other
            // colour in the tile below.
            paint.Color = colours[i % 2 == 0 ? 2 : 1];
            canvas.DrawRect(0, i * STRIPE, SIZE, STRIPE, paint);
        }
        paint.Color = colours[0];
        // The field is painted after the stripes and hides the left half of the upper four. Its
        // stars end at 116, inside its 128.
        canvas.DrawRect(0, 0, SIZE / 2f, SIZE / 2f, paint);
        for (int i = 0; i < 4; i++)
        {
            using SKPath star = IconSets.Shape("round-star").Fitted(SKRect.Create(i % 2 * 62 + 10, i / 2 * 62 + 10, 44, 44));
            Repeat(canvas, star, colours[1], colours[0]);
        }
    }

    public static void Crosses(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[0]);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true };
        // The broad stroke goes down everywhere before the narrow one, corners included, so that
        // the narrow colour is not cut. It leaves a border of 13 on both sides: (44 - 18) / 2.
        foreach ((SKColor colour, float width) in new[] { (colours[1], 44f), (colours[2], 18f) })
        {
            paint.Color = colour;
            paint.StrokeWidth = width;
            canvas.DrawLine(-40, -40, SIZE + 40, SIZE + 40, paint);
            canvas.DrawLine(SIZE + 40, -40, -40, SIZE + 40, paint);
            // The corners belong to the crosses of the neighbouring tiles.
            for (int corner = 0; corner < 4; corner++)
            {
                float x = corner % 2 * SIZE, y = corner / 2 * SIZE;
                canvas.DrawLine(x - 40, y - 40, x + 40, y + 40, paint);
                canvas.DrawLine(x + 40, y - 40, x - 40, y + 40, paint);
            }
        }
    }

    public static void Waves(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[0]);
        const int RADIUS = 64, RISE = RADIUS / 2;
        using var field = new SKPaint { IsAntialias = true, Color = colours[0] };
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 5, Color = colours[1] };
        // Later rows lie over earlier ones: each disc of ground colour hides the lower part of the
        // rings above and leaves scales. Rows beyond the bottom are needed because their discs
        // reach 64 up into the tile.
        for (int row = -1; row <= SIZE / RISE + 2; row++)
        {
            // Row -1 gives a remainder of -1, which shifts it left instead of right; with a step
            // of 128 that is the same half step.
            for (int x = row % 2 * RADIUS - 2 * RADIUS; x <= SIZE + 2 * RADIUS; x += 2 * RADIUS)
            {
                canvas.DrawCircle(x, row * RISE, RADIUS, field);
                for (int ring = RADIUS - 2; ring > 8; ring -= 14)
                    canvas.DrawCircle(x, row * RISE, ring, line);
            }
        }
    }

    public static void Hexagons(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[1]);
        const int ACROSS = 4;
        const float WIDTH = SIZE / (float)ACROSS, HEIGHT = SIZE / 4f;
        for (int column = 0; column <= ACROSS; column++)
        {
            for (int row = 0; row <= 4; row++)
            {
                // Column 4 and row 4 repeat column 0 and row 0, so the halves cut by the edges
                // match in colour. Odd columns give an odd sum and are never dark; column 0 is
                // dark in rows 0, 2 and 4.
                bool dark = (column + 2 * row) % 4 == 0;
                using SKPath cell = Shapes.Hexagon(new(column * WIDTH, (row + column % 2 * 0.5f) * HEIGHT), HEIGHT * 0.92f);
                using var paint = new SKPaint { IsAntialias = true, Color = dark ? colours[0].Towards(colours[1], 0.45f) : colours[0] };
                canvas.DrawPath(cell, paint);
            }
        }
    }

    public static void Bricks(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[0].Towards(Tones.Ink, 0.5f));
        const int HEIGHT = SIZE / 8, WIDTH = SIZE / 4;
        using var paint = new SKPaint { IsAntialias = true };
        for (int row = 0; row < 8; row++)
        {
            for (int column = -1; column < 4; column++)
            {
                // The brick that leaves on the right comes back on the left in the same colour.
                int number = (column + 4) % 4 + row * 5;
                paint.Color = colours[number % colours.Length];
                // Odd rows shift by 32, half a brick. There column -1 shows its right half at the
                // left edge and column 3 its left half at the right. Leaving 2 pixels on each side
                // makes joints of 4.
                canvas.DrawRoundRect(column * WIDTH + row % 2 * WIDTH / 2 + 2, row * HEIGHT + 2, WIDTH - 4, HEIGHT - 4, 4, 4, paint);
            }
        }
    }

    public static void Balls(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[0]);
        using var paint = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 4; i++)
        {
            // The pairs stand at x 32 and 160, then 96 and 224. Each reaches 17 + 14 = 31 to
            // either side, so it stays within 1 and 255 and needs no repeating.
            float x = i % 2 * 128 + 32 + i / 2 * 64, y = i / 2 * 128 + 64;
            foreach (float side in new[] { -17f, 17f })
            {
                paint.Color = colours[1];
                canvas.DrawOval(x + side, y, 14, 18, paint);
                paint.Color = Tones.Ink;
                canvas.DrawCircle(x + side + 4, y + 4, 6, paint);
            }
        }
    }

    public static void Spots(SKCanvas canvas, SKColor[] colours)
    {
        canvas.Clear(colours[0]);
        // The fixed seed gives the same spots on each run; adding or reordering draws below
        // changes them all.
        var scatter = new Random(5);
        for (int i = 0; i < 25; i++)
        {
            // One spot for each cell of a 5 by 5 grid, moved by up to a quarter of a cell, about
            // 13 pixels. With corners 15 to 24 from the centre it can cross an edge.
            var centre = new SKPoint((i % 5 + 0.5f + (scatter.NextSingle() - 0.5f) * 0.5f) * 51.2f,
                (i / 5 + 0.5f + (scatter.NextSingle() - 0.5f) * 0.5f) * 51.2f);
            using var blot = new SKPathBuilder();
            var points = new SKPoint[7];
            for (int corner = 0; corner < points.Length; corner++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * corner / points.Length);
                float reach = 15 + 9 * scatter.NextSingle();
                points[corner] = centre + new SKPoint(cos * reach, sin * reach);
            }
            blot.AddPoly(points, close: true);
            using SKPath spot = blot.Detach();
            Repeat(canvas, spot, colours[1], colours[0]);
        }
    }

    // The noise is a sum of waves that all repeat after one tile, so that it has no seams.
    public static void Camouflage(SKCanvas canvas, SKColor[] colours)
    {
        // The seed comes from the palette, so the same colours bring back the same pattern.
        var random = new Random(colours[0].Red * 7 + colours[1].Green);
        (int X, int Y, float Phase, float Strength)[] waves =
        [
            .. Enumerable.Range(0, 22).Select(_ =>
            {
                // Whole numbers from -5 to 5 keep the seams closed, as a wave then ends where it
                // began. Finer waves are weaker: 3 and 4 have length 5 and strength 1/6.
                int x = random.Next(-5, 6), y = random.Next(-5, 6);
                return (x, y, random.NextSingle() * MathF.Tau, 1f / (1 + MathF.Sqrt(x * x + y * y)));
            }),
        ];
        using var bitmap = new SKBitmap(new SKImageInfo(SIZE, SIZE, SKColorType.Rgba8888));
        var pixels = new SKColor[SIZE * SIZE];
        for (int i = 0; i < pixels.Length; i++)
        {
            // Pixel positions become angles, with one full turn across the tile.
            float x = i % SIZE * MathF.Tau / SIZE, y = i / SIZE * MathF.Tau / SIZE, height = 0;
            foreach ((int wx, int wy, float phase, float strength) in waves)
                height += strength * MathF.Sin(wx * x + wy * y + phase);
            pixels[i] = height > 0.55f ? colours[1] : height < -0.75f ? colours[2] : colours[0];
        }
        bitmap.Pixels = pixels;
        canvas.DrawBitmap(bitmap, 0, 0, SKSamplingOptions.Default);
    }

    /// <summary>Draws a shape, and once more across each edge that it crosses.</summary>
    private static void Repeat(SKCanvas canvas, SKPath shape, SKColor colour, SKColor ground)
    {
        // Nine copies are drawn, the fifth in place and the rest one tile away on all sides; what
        // falls outside is lost. The fill covers the inner half of the outline, so 3.5 of its 7
        // stay visible.
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = 7 };
        for (int tile = 0; tile < 9; tile++)
        {
            canvas.Save();
            canvas.Translate((tile % 3 - 1) * SIZE, (tile / 3 - 1) * SIZE);
            paint.Color = ground.Towards(Tones.Ink, 0.55f);
            paint.IsStroke = true;
            canvas.DrawPath(shape, paint);
            paint.IsStroke = false;
            paint.Color = colour;
            canvas.DrawPath(shape, paint);
            canvas.Restore();
        }
    }

    public static void DrawGrain(SKCanvas canvas)
    {
        var random = new Random(11);
        var pixels = new SKColor[SIZE * SIZE];
        for (int i = 0; i < pixels.Length; i++)
        {
            // The product of two random numbers favours small values, so most grains are far
            // fainter than the limit of 0.1.
            float strength = random.NextSingle() * random.NextSingle() * 0.1f;
            pixels[i] = (random.Next(2) == 0 ? SKColors.White : SKColors.Black).Fade(strength);
        }
        using var bitmap = new SKBitmap(new SKImageInfo(SIZE, SIZE, SKColorType.Rgba8888, SKAlphaType.Unpremul)) { Pixels = pixels };
        canvas.DrawBitmap(bitmap, 0, 0, SKSamplingOptions.Default);
    }
}
