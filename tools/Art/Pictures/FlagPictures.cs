/*
 * Draws a flag sprite for every code in COUNTRIES, and a globe for the international one. Draw
 * clips to a rounded cloth, paints the flag or the globe, lays light over it and strokes the edge.
 * DrawCloth does without clip, light and edge, so CountryballPictures can cover a ball with it.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>A flag for every country, with the ink edge and the light of all pictures.</summary>
public static class FlagPictures
{
    private const int WIDTH = 128;
    private const int HEIGHT = 96;
    private const string INTERNATIONAL = "international";

    /// <summary>
    /// Codes are split at whitespace, line breaks included, so the layout is free; a comma would
    /// become part of a code.
    /// </summary>
    private const string COUNTRIES = """
        ac ad ae af ag ai al am ao aq ar as at au aw ax az ba bb bd be bf bg bh bi bj bl bm bn bo bq br bs bt bv bw by bz
        ca cc cd cf cg ch ci ck cl cm cn co cp cr cu cv cw cx cy cz de dg dj dk dm do dz ea ec ee eg eh er es et eu
        fi fj fk fm fo fr ga gb gd ge gf gg gh gi gl gm gn gp gq gr gs gt gu gw gy hk hm hn hr ht hu
        ic id ie il im in io iq ir is it je jm jo jp ke kg kh ki km kn kp kr kw ky kz la lb lc li lk lr ls lt lu lv ly
        ma mc md me mf mg mh mk ml mm mn mo mp mq mr ms mt mu mv mw mx my mz na nc ne nf ng ni nl no np nr nu nz om
        pa pe pf pg ph pk pl pm pn pr ps pt pw py qa re ro rs ru rw sa sb sc sd se sg sh si sj sk sl sm sn so sr ss st sv sx sy sz
        ta tc td tf tg th tj tk tl tm tn to tr tt tv tw tz ua ug um un us uy uz va vc ve vg vi vn vu wf ws xk ye yt za zm zw
        """;

    /// <summary>
    /// The code stays the sprite's name even where FileOf picks another flag: "ea" is drawn with
    /// "es".
    /// </summary>
    [InAtlas("ui", "flags")]
    public static IEnumerable<Sprite> All() =>
        COUNTRIES.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Append(INTERNATIONAL)
            .Select(country => new Sprite(country, WIDTH, HEIGHT, canvas => Draw(canvas, country)));

    /// <summary>The flag that a country shows; a few islands and towns fly that of a larger neighbour.</summary>
    public static string FileOf(string country) => country switch
    {
        "ac" => "sh-ac",
        "ta" => "sh-ta",
        "ea" => "es",
        _ => country,
    };

    public static void Draw(SKCanvas canvas, string country)
    {
        var area = SKRect.Create(4, 4, WIDTH - 8, HEIGHT - 8);
        using var cloth = new SKRoundRect(area, 7);
        canvas.Save();
        canvas.ClipRoundRect(cloth, antialias: true);
        if (country == INTERNATIONAL)
            DrawGlobe(canvas, area);
        else
            DrawCloth(canvas, area, IconSets.Flag(FileOf(country)));
        using var light = new SKPaint
        {
            Shader = SKShader.CreateLinearGradient(new(0, area.Top), new(0, area.Bottom),
                [SKColors.White.Fade(0.2f), SKColors.White.Fade(0), Tones.Ink.Fade(0.24f)], SKShaderTileMode.Clamp),
        };
        canvas.DrawRect(area, light);
        canvas.Restore();

        // Drawn after the clip is lifted, since half of the stroke lies outside the cloth: 3.5
        // pixels of the margin of 4.
        using var edge = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 7, Color = Tones.Ink };
        canvas.DrawRoundRect(cloth, edge);
    }

    public static void DrawCloth(SKCanvas canvas, SKRect area, SKPicture flag)
    {
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        // Fills the area without keeping proportions: a flag of 60 by 30 in an area of 120 by 88
        // is scaled by 2 and 2.93.
        canvas.Scale(area.Width / flag.CullRect.Width, area.Height / flag.CullRect.Height);
        // Acts on the picture first and brings its corner to the origin, for a CullRect that does
        // not start at zero.
        canvas.Translate(-flag.CullRect.Left, -flag.CullRect.Top);
        canvas.DrawPicture(flag);
        canvas.Restore();
    }

    private static void DrawGlobe(SKCanvas canvas, SKRect area)
    {
        // Clear respects the clip, so it fills just the cloth; with no clip set it would wipe the
        // whole canvas.
        canvas.Clear(SKColor.Parse("#1D5066"));
        using SKPath globe = IconSets.Shape("earth-africa-europe").Fitted(SKRect.Inflate(area, -8, -8));
        canvas.Cut(globe, Tones.Vellum, HEIGHT);
    }
}
