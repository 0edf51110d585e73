using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Five ways to divide a shield, in five pairs of colours. The clan's emblem is laid over it.</summary>
public static class ClanShieldPictures
{
    private const int WIDTH = 208;
    private const int HEIGHT = 240;

    // On its banner a shield stands three times as large as in a row.
    private const int SCALE = 2;

    private static readonly (string Field, string Charge)[] colours =
        [("#B5422F", "#F0D9A8"), ("#2E5AA4", "#F0D9A8"), ("#2F7F5E", "#F0D9A8"), ("#3B3B44", "#E0A92E"), ("#7C3FA0", "#E8E8EE")];

    // The part of the shield that shows the second colour.
    private static readonly string?[] divisions =
        [null, "M104 0 H208 V240 H104 Z", "M0 0 H208 V96 H0 Z", "M0 0 H208 V30 L20 240 H0 Z", "M0 150 L104 70 L208 150 V204 L104 124 L0 204 Z"];

    [InAtlas("clancolors", "clancolors")]
    public static IEnumerable<Sprite> All() =>
        from colour in colours.Index()
        from division in divisions.Index()
        select new Sprite($"Clan_Color_{colour.Index * divisions.Length + division.Index + 1}", SCALE * WIDTH, SCALE * HEIGHT,
            canvas => Draw(canvas, SKColor.Parse(colour.Item.Field), SKColor.Parse(colour.Item.Charge), division.Item));

    private static void Draw(SKCanvas canvas, SKColor field, SKColor charge, string? division)
    {
        canvas.Scale(SCALE);
        using SKPath shield = SKPath.ParseSvgPathData("M14 14 C60 30 148 30 194 14 V120 C194 178 150 208 104 226 C58 208 14 178 14 120 Z")!;
        canvas.Cut(shield, Tones.From(field), HEIGHT);
        if (division != null)
        {
            using SKPath part = SKPath.ParseSvgPathData(division)!;
            using SKPath inside = shield.Op(part, SKPathOp.Intersect)!;
            canvas.Save();
            canvas.ClipPath(shield, antialias: true);
            canvas.Cut(inside, Tones.From(charge), HEIGHT * 0.5f);
            canvas.Restore();
        }
        Grounds.Edge(canvas, shield, 10);

        using SKPath line = shield.Fitted(SKRect.Create(24, 24, WIDTH - 48, HEIGHT - 52));
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 4, Color = Tones.Brass.Middle };
        canvas.DrawPath(line, paint);
    }
}
