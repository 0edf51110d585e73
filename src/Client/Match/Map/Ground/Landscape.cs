using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

internal enum LandscapeKind { COUNTRY, CITY, FOREST }

/// <summary>
/// Draws groups of small mountains, hills and trees on the land, or of houses on the map of a city, where a territory has room beside its
/// troops. The far and the near view have them at the same places.
/// </summary>
internal sealed class Landscape
{
    private const float STEP = 20, ROOM = 13, REGION = 120, OPEN = 0.14f, CROWDED = 0.03f, LONGEST_NEAR_UNIT = 0.4f;

    // Half the size of the area that stays free around a chip, for its figure, name and icons.
    private static readonly Vector2 TROOPS = new(42, 36);

    // In each array: for high land, for medium height, for lowland.
    private static readonly SKPath[] COUNTRY =
    [
        Strokes("M-17 10L-1 -14L16 10M2 -8L3 5M6 -2L7 8M10.5 4L11 9"),
        Strokes("M-15 8Q-3 -10 14 8M3 1L4 5M7 4L8 7"),
        Strokes("M0 11L0 5M0 -12L-7 5L7 5ZM2 -4L3 2"),
    ];

    private static readonly SKPath[] CITY =
    [
        Strokes("M-13 10L-13 -6L-8 -2L-8 -6L-3 -2L-3 -6L2 -2L2 10ZM2 10L2 -13L7 -13L7 10ZM-9 10L-9 5L-5 5L-5 10"),
        Strokes("M-12 10L-12 0L-3 -9L6 0L6 10ZM6 0L13 0L13 10L6 10M-5 10L-5 4L-1 4L-1 10"),
        Strokes("M-7 10L-7 0L0 -8L7 0L7 10ZM-2 10L-2 4L2 4L2 10"),
    ];

    private static readonly SKPath[] FOREST =
    [
        COUNTRY[1],
        Strokes("M0 12L0 7M0 -14L-5 -4L-2 -4L-8 7L8 7L2 -4L5 -4Z"),
        COUNTRY[2],
    ];

    private readonly List<(Vector2 Place, SKPath Shape, float Size, bool IsOnlyNear)> marks = [];

    /// <param name="troops">The places of the chips.</param>
    public Landscape(BorderField field, IReadOnlyList<Vector2> troops, LandscapeKind kind)
    {
        (SKPath[] shapes, float open) = kind switch
        {
            LandscapeKind.CITY => (CITY, CROWDED),
            LandscapeKind.FOREST => (FOREST, CROWDED),
            _ => (COUNTRY, OPEN),
        };
        var random = new Random(11);
        SKRect area = field.Area;
        for (float y = area.Bottom; y > area.Top; y -= STEP * 0.7f)
        {
            for (float x = area.Left + random.NextSingle() * STEP; x < area.Right; x += STEP)
            {
                var place = new Vector2(x, y + (random.NextSingle() - 0.5f) * STEP * 0.5f);
                float height = Noise(place / REGION) - 0.5f;
                float size = 0.85f + 0.35f * random.NextSingle();
                if (MathF.Abs(height) <= open || field.DistanceAt(place.X, place.Y) <= ROOM || troops.Any(chip => IsAt(place, chip)))
                    continue;

                SKPath shape = shapes[height < 0 ? 2 : height < OPEN * 1.5f ? 1 : 0];
                marks.Add((place, shape, size, IsOnlyNear: random.Next(2) == 0));
            }
        }
    }

    public static LandscapeKind KindOf(MapData map) => map.id switch
    {
        nameof(MapType.STALINGRAD) => LandscapeKind.CITY,
        nameof(MapType.BATTLE_OF_THE_BULGE) => LandscapeKind.FOREST,
        _ => LandscapeKind.COUNTRY,
    };

    /// <summary>Draws into the green channel. Half of the marks are left out in the far view.</summary>
    /// <param name="unit">Length of one unit of the interface in units of the map.</param>
    public void Draw(SKCanvas canvas, float unit)
    {
        using var pen = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = 2.5f, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
            Color = new SKColor(0, 255, 0), BlendMode = SKBlendMode.Plus,
        };
        foreach ((Vector2 place, SKPath shape, float size, bool isOnlyNear) in marks)
        {
            if (isOnlyNear && unit > LONGEST_NEAR_UNIT)
                continue;

            canvas.Save();
            canvas.Translate(place.X, place.Y);
            canvas.Scale(MathF.Sqrt(unit) * 0.75f * size, -MathF.Sqrt(unit) * 0.75f * size);
            canvas.DrawPath(shape, pen);
            canvas.Restore();
        }
    }

    private static SKPath Strokes(string data) => SKPath.ParseSvgPathData(data)!;

    private static bool IsAt(Vector2 place, Vector2 chip) =>
        MathF.Abs(place.X - chip.X) < TROOPS.X && MathF.Abs(place.Y - chip.Y + 6) < TROOPS.Y;

    // Smooth noise from 0 to 1.
    private static float Noise(Vector2 at)
    {
        int x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y);
        float right = Soft(at.X - x), up = Soft(at.Y - y);
        return float.Lerp(float.Lerp(Value(x, y), Value(x + 1, y), right), float.Lerp(Value(x, y + 1), Value(x + 1, y + 1), right), up);

        static float Soft(float share) => share * share * (3 - 2 * share);

        static float Value(int x, int y)
        {
            uint mixed = (uint)(x * 374761393 + y * 668265263);
            mixed = (mixed ^ mixed >> 13) * 1274126177;
            return (mixed ^ mixed >> 16) % 1000 / 1000f;
        }
    }
}
