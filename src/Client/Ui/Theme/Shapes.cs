/*
 * Builds the outlines that other code fills, strokes and clips to. A public method turns its
 * measurements into a key, and the cache for that kind of shape calls the matching Make method for
 * a new key. Keys hold absolute positions, so the same outline elsewhere is another entry. Callers
 * share the cached Shape, which also keeps its blurred shadows, so they must not change or dispose
 * its path.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The outlines of all elements: plates for panels and buttons, hexagons for cards and players, seals for decisions. Shapes are
/// cached.
/// </summary>
public static class Shapes
{
    /// <summary>
    /// Passed to each cache separately. A size or position that changes with every frame adds a new
    /// key each time, so animate with the canvas matrix where possible.
    /// </summary>
    private const int MOST = 600;

    /// <summary>The width of a hexagon divided by its height.</summary>
    public const float HEXAGON_WIDTH = 1.1547f;

    private static readonly Cache<(SKRect, float), Shape> PLATES = new(MOST, key => MakePlate(key.Item1, key.Item2));
    private static readonly Cache<(SKRect, float), Shape> ROUNDED = new(MOST, key => MakeRounded(key.Item1, key.Item2));
    private static readonly Cache<(SKPoint, float), Shape> HEXAGONS = new(MOST, key => MakeHexagon(key.Item1, key.Item2));
    private static readonly Cache<(SKPoint, float, int), Shape> SEALS = new(MOST, key => MakeSeal(key.Item1, key.Item2, key.Item3));

    private static readonly Cache<(SKPoint, float), Shape> FLAMES = new(MOST, key => MakeFlame(key.Item1, key.Item2));
    private static readonly Cache<(SKRect, float), Shape> RIBBONS = new(MOST, key => MakeRibbon(key.Item1, key.Item2));
    private static readonly Cache<(SKRect, float), Shape> PENNANTS = new(MOST, key => MakePennant(key.Item1, key.Item2));
    private static readonly Cache<SKRect, Shape> OVALS = new(MOST, MakeOval);

    /// <summary>A rectangle with a quarter circle cut out of each corner. <paramref name="bite"/> is the radius.</summary>
    public static Shape Plate(SKRect room, float bite) => PLATES[(room, MathF.Min(bite, MathF.Min(room.Width, room.Height) / 2))];

    /// <summary>
    /// A negative inset makes the plate larger than the element: a width of 200 with an inset of
    /// -12 runs from -12 to 212.
    /// </summary>
    public static Shape Plate(float width, float height, float bite, float inset = 0) =>
        Plate(new SKRect(inset, inset, width - inset, height - inset), bite);

    public static Shape Pill(SKRect room) => Rounded(room, room.Height / 2);

    /// <summary>For pills and flags. Panels and buttons use <see cref="Plate(SKRect, float)"/>.</summary>
    public static Shape Rounded(SKRect room, float radius) => ROUNDED[(room, radius)];

    /// <summary>
    /// The corner radius is half the side of the square, so the four corners join to a circle.
    /// Discs share the cache of the rounded rectangles.
    /// </summary>
    public static Shape Disc(SKPoint centre, float radius) =>
        Pill(new SKRect(centre.X - radius, centre.Y - radius, centre.X + radius, centre.Y + radius));

    public static Shape Oval(SKRect room) => OVALS[room];

    /// <summary>
    /// The height sets the size: 100 gives a width of 115.47, with corners at the far left and
    /// right.
    /// </summary>
    public static Shape Hexagon(SKPoint centre, float height) => HEXAGONS[(centre, height)];

    /// <summary>A disc with an irregular edge, like wax. The seed decides the edge.</summary>
    public static Shape Seal(SKPoint centre, float radius, int seed) => SEALS[(centre, radius, seed)];

    /// <summary>A flame with room for a number.</summary>
    public static Shape Flame(SKPoint middle, float size) => FLAMES[(middle, size)];

    /// <summary>A strip with a notch at both ends. <paramref name="notch"/> is its depth.</summary>
    public static Shape Ribbon(SKRect room, float notch) => RIBBONS[(room, notch)];

    /// <summary>A rectangle with a pointed lower end. <paramref name="point"/> is the height of the point.</summary>
    public static Shape Pennant(SKRect room, float point) => PENNANTS[(room, point)];

    /// <summary>
    /// The unit path reaches from -1.28 to 1, so a flame of size 100 rises 64 above its middle and
    /// ends 50 below it. The tip thus leaves the square of that size.
    /// </summary>
    private static Shape MakeFlame(SKPoint middle, float size)
    {
        using SKPath unit = SKPath.ParseSvgPathData(
            "M0 -1.28C.25 -.8 1.08 -.45 1 .2C.95 .8 .5 1 0 1C-.5 1 -.95 .8 -1 .2C-1.02 -.25 -.55 -.3 -.5 -.78C-.25 -.62 -.1 -.8 0 -1.28Z")!;
        return Placed(unit, middle, size / 2, size / 2);
    }

    /// <summary>
    /// The notch must be less than half the width, or the two inner corners would pass each other.
    /// </summary>
    private static Shape MakeRibbon(SKRect room, float notch)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(room.Left, room.Top);
        builder.LineTo(room.Right, room.Top);
        builder.LineTo(room.Right - notch, room.MidY);
        builder.LineTo(room.Right, room.Bottom);
        builder.LineTo(room.Left, room.Bottom);
        builder.LineTo(room.Left + notch, room.MidY);
        builder.Close();
        return new Shape(builder.Detach());
    }

    /// <summary>
    /// The point lies within the room: with a height of 200 and a point of 20, the sides end at 180
    /// and the tip is at 200.
    /// </summary>
    private static Shape MakePennant(SKRect room, float point)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(room.Left, room.Top);
        builder.LineTo(room.Right, room.Top);
        builder.LineTo(room.Right, room.Bottom - point);
        builder.LineTo(room.MidX, room.Bottom);
        builder.LineTo(room.Left, room.Bottom - point);
        builder.Close();
        return new Shape(builder.Detach());
    }

    private static Shape Placed(SKPath unit, SKPoint middle, float width, float height)
    {
        using var builder = new SKPathBuilder();
        builder.AddPath(unit, SKMatrix.CreateScaleTranslation(width, height, middle.X, middle.Y));
        return new Shape(builder.Detach());
    }

    /// <summary>
    /// Plate limits the bite to half the shorter side before the lookup. A plate of 100 by 40 with
    /// a bite of 30 gets 20, so its arcs just meet at the left and right.
    /// </summary>
    private static Shape MakePlate(SKRect room, float bite)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(room.Left + bite, room.Top);
        Bite(room.Right, room.Top, 180);
        Bite(room.Right, room.Bottom, -90);
        Bite(room.Left, room.Bottom, 0);
        Bite(room.Left, room.Top, 90);
        builder.Close();
        return new Shape(builder.Detach());

        // The circle is centred on the corner, and the negative sweep runs against the clockwise
        // path, which turns the curve inwards. At the upper right it goes from 180 to 90 degrees,
        // from the top side to the right side. As the last argument is false, ArcTo first draws a
        // line to the start of the arc, which makes the straight sides.
        void Bite(float x, float y, float from) =>
            builder.ArcTo(new SKRect(x - bite, y - bite, x + bite, y + bite), from, -90, false);
    }

    private static Shape MakeRounded(SKRect room, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRoundRect(room, radius));
        return new Shape(builder.Detach());
    }

    private static Shape MakeOval(SKRect room)
    {
        using var builder = new SKPathBuilder();
        builder.AddOval(room);
        return new Shape(builder.Detach());
    }

    private static Shape MakeHexagon(SKPoint centre, float height)
    {
        // The part of each side that is cut off at both of its ends. At a height of 100 a side is
        // about 57.7 long, so the curve starts about 5.2 before the corner.
        const float ROUNDING = 0.09f;
        float width = height * HEXAGON_WIDTH;
        SKPoint[] corners =
        [
            At(-width / 2, 0), At(-width / 4, -height / 2), At(width / 4, -height / 2),
            At(width / 2, 0), At(width / 4, height / 2), At(-width / 4, height / 2),
        ];
        using var builder = new SKPathBuilder();
        for (int i = 0; i < 6; i++)
        {
            // Adding 5 instead of subtracting 1 keeps the index from being negative: corner 0 gets
            // corner 5 before it.
            SKPoint before = corners[(i + 5) % 6], corner = corners[i], after = corners[(i + 1) % 6];
            SKPoint start = Towards(corner, before);
            if (i == 0)
                builder.MoveTo(start);
            else
                builder.LineTo(start);
            builder.QuadTo(corner, Towards(corner, after));
        }

        builder.Close();
        return new Shape(builder.Detach());

        SKPoint At(float x, float y) => new(centre.X + x, centre.Y + y);

        static SKPoint Towards(SKPoint from, SKPoint to) => new(from.X + (to.X - from.X) * ROUNDING, from.Y + (to.Y - from.Y) * ROUNDING);
    }

    /// <summary>
    /// The same seed gives the same random numbers and so the same edge. Each reach is between
    /// about 0.957 and 1.043 of the radius.
    /// </summary>
    private static Shape MakeSeal(SKPoint centre, float radius, int seed)
    {
        const int BUMPS = 22;
        var random = new Random(seed);
        var points = new SKPoint[BUMPS];
        for (int i = 0; i < BUMPS; i++)
        {
            float angle = i * MathF.Tau / BUMPS, reach = radius * (1 + (random.NextSingle() - 0.5f) * 0.085f);
            points[i] = new SKPoint(centre.X + MathF.Cos(angle) * reach, centre.Y + MathF.Sin(angle) * reach);
        }

        using var builder = new SKPathBuilder();
        // The curves run from midpoint to midpoint and only bend towards the points, so they join
        // without a kink. Starting between the last and the first point lets the last curve end
        // where the path began.
        builder.MoveTo(Middle(points[^1], points[0]));
        for (int i = 0; i < BUMPS; i++)
            builder.QuadTo(points[i], Middle(points[i], points[(i + 1) % BUMPS]));
        builder.Close();
        return new Shape(builder.Detach());

        static SKPoint Middle(SKPoint one, SKPoint other) => new((one.X + other.X) / 2, (one.Y + other.Y) / 2);
    }
}
