/*
 * Paints the parts of the wheel as separate sprites: eight sectors that differ in colour alone, a
 * lamp lit and unlit, the hub and the pointer. Each sector stands upright with its point at the
 * bottom, and takes up 45 degrees, so eight of them close the circle. The order of the colours
 * gives the numbers in the sprite names, from 1 to 8.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The wheel of fortune: eight sectors whose points meet in the middle, and the lamps around them.</summary>
public static class WheelPictures
{
    private const int RADIUS = 480;
    private const int WIDTH = 376;
    private const int LAMP = 64;

    private static readonly string[] sectors =
        ["#E25A45", "#E9BE6B", "#2A917A", "#F4E6C8", "#F47A22", "#5DA7AA", "#B5302A", "#DDC79C"];

    [InAtlas("minigames", "minigames")]
    public static IEnumerable<Sprite> All() =>
    [
        .. sectors.Select((colour, index) => new Sprite($"luckywheel_pie_{index + 1}", WIDTH, RADIUS,
            canvas => DrawSector(canvas, SKColor.Parse(colour)))),
        new("luckywheel_lighton", LAMP, LAMP, canvas => DrawLamp(canvas, lit: true)),
        new("luckywheel_lightoff", LAMP, LAMP, canvas => DrawLamp(canvas, lit: false)),
        new("luckywheel_hub", 192, 192, DrawHub),
        new("luckywheel_pointer", 128, 160, DrawPointer),
    ];

    private static void DrawSector(SKCanvas canvas, SKColor colour)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(WIDTH / 2f, RADIUS - 2);
        // The oval has its middle at 188, 478, the point where the path began. Angles run
        // clockwise from the right, so the arc goes from -112.5 to -67.5, evenly to both sides of
        // straight up. It is 2 * 472 * sin 22.5 = 361 pixels across, within the width of 376. As
        // no new move is forced, a line joins the point to the arc.
        builder.ArcTo(SKRect.Create(WIDTH / 2f - RADIUS + 8, 4, 2 * RADIUS - 16, 2 * RADIUS - 12), -112.5f, 45, forceMoveTo: false);
        builder.Close();
        using SKPath sector = builder.Detach();
        canvas.Save();
        // Keeps the cut from painting beyond the sector. The edge comes after the restore, so its
        // line isn't clipped.
        canvas.ClipPath(sector, antialias: true);
        canvas.Cut(sector, Tones.From(colour), RADIUS * 0.7f);
        canvas.Restore();
        Grounds.Edge(canvas, sector, 7);
    }

    private static void DrawLamp(SKCanvas canvas, bool lit)
    {
        var centre = new SKPoint(LAMP / 2f, LAMP / 2f);
        // The glow goes under the lamp and fades out at 31 pixels, one short of the picture's
        // side.
        if (lit)
        {
            using var glow = new SKPaint
            {
                Shader = SKShader.CreateRadialGradient(centre, 31, [Tones.Ember.Middle, Tones.Ember.Middle.Fade(0)], SKShaderTileMode.Clamp),
            };
            canvas.DrawCircle(centre, 31, glow);
        }
        using SKPath lamp = Shapes.Circle(centre, 15);
        canvas.Cut(lamp, lit ? new Tones(Tones.Ember.Light, Tones.Ember.Light, Tones.Ember.Middle, Tones.Ember.Deep) : Tones.Wood, LAMP * 1.3f);
    }

    private static void DrawHub(SKCanvas canvas)
    {
        var centre = new SKPoint(96, 92);
        using SKPath edge = Shapes.Circle(centre, 80);
        using SKPath face = Shapes.Circle(centre, 58);
        canvas.Cut(edge, Tones.Brass, 200);
        canvas.Cut(face, Tones.Wax, 150);
        using SKPath flame = IconSets.Shape("flame").Fitted(SKRect.Create(62, 54, 68, 72));
        canvas.Cut(flame, Tones.Ember, 150);
    }

    private static void DrawPointer(SKCanvas canvas)
    {
        using SKPath pointer = SKPath.ParseSvgPathData("M16 16 H112 L118 58 L64 142 L10 58 Z")!;
        canvas.Cut(pointer, Tones.Brass, 200);
    }
}
