/*
 * Draws flag-covered balls with eyes, weapons, and scenes made of both. All() and Previews() yield
 * sprites for two atlases, and the drawing runs later in their callbacks. DrawBall and DrawWeapon
 * share one 192 by 192 coordinate square, so a weapon picture fits over a ball without an offset.
 * DrawTroop joins the two at a size set by the index, and DrawGroup lines up several troops.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Countries as balls with eyes. The weapon is a picture of its own that lies over the ball.</summary>
public static class CountryballPictures
{
    private const int SIZE = 192;
    private const string NAME = "COUNTRYBALL";
    private const string FIRST = "eu";

    /// <summary>
    /// Upper case goes into the sprite's name, lower case to the flag lookup: "AR" gives CB_AR with
    /// the flag "ar".
    /// </summary>
    private static readonly string[] countries =
    [
        "AR", "AT", "BR", "CA", "CH", "CL", "CO", "DE", "ES", "FR", "GB", "IN", "IQ", "IR",
        "IT", "JP", "KR", "KW", "MX", "NL", "OM", "PL", "QA", "RU", "SA", "TR", "UA", "US",
    ];

    // In the order of the troops that carry them.
    private static readonly (string Name, string Icon, float Turn)[] weapons =
        [("KNIFE", "trench-knife", 0), ("GUN", "pistol-gun", 0), ("AK47", "ak47", 45), ("BAZOOKA", "missile-launcher", 0)];

    [InAtlas("skins", "skin_countryballs")]
    public static IEnumerable<Sprite> All() =>
    [
        .. countries.Select(country => new Sprite("CB_" + country, SIZE, SIZE, canvas => DrawBall(canvas, country.ToLowerInvariant()))),
        .. weapons.Select((weapon, index) => new Sprite(weapon.Name, SIZE, SIZE, canvas => DrawWeapon(canvas, index))),
        .. weapons.Select((_, index) => new Sprite($"{NAME}_Troop_{index + 1}", SIZE, SIZE, canvas => DrawTroop(canvas, FIRST, index))),
        new(NAME + "_MainBoxTroops", 448, 288, canvas => DrawGroup(canvas, ["de", "br", "us", "kr"], 1, 88)),
        new(NAME + "_MainBoxTokens", 320, 208, canvas => DrawGroup(canvas, ["fr", "tr", "it"], 0.78f, 84)),
    ];

    [InAtlas("skins", "skins")]
    public static IEnumerable<Sprite> Previews() =>
    [
        new(NAME + "_Preview", 480, 256, canvas => DrawGroup(canvas, ["gb", "mx", "de", "us"], 0.98f, 100)),
        new(NAME + "_Square", SIZE, SIZE, canvas =>
        {
            Grounds.DrawTile(canvas, SIZE, SKColor.Parse("#3FA7D6"));
            canvas.Translate(SIZE * 0.13f, SIZE * 0.12f);
            canvas.Scale(0.74f);
            DrawBall(canvas, FIRST);
        }),
    ];

    public static void DrawBall(SKCanvas canvas, string country)
    {
        using SKPath ball = Shapes.Circle(new(SIZE / 2f, SIZE / 2f), 80);
        using var paint = new SKPaint { IsAntialias = true, Color = Tones.Ink };
        // A radius of 87 against the ball's 80 leaves an ink rim of 7; this first circle, shifted
        // by 2 and 5, shows beyond the rim as a shadow.
        canvas.DrawCircle(SIZE / 2f + 2, SIZE / 2f + 5, 87, paint);
        canvas.DrawCircle(SIZE / 2f, SIZE / 2f, 87, paint);

        canvas.Save();
        canvas.ClipPath(ball, antialias: true);
        FlagPictures.DrawCloth(canvas, ball.Bounds, IconSets.Flag(country, square: true));
        // The highlight fades out 52 from its centre (0.4 of 130); from there the ink darkens
        // towards the far rim.
        paint.Shader = SKShader.CreateRadialGradient(new(70, 58), 130,
            [SKColors.White.Fade(0.5f), SKColors.White.Fade(0), Tones.Ink.Fade(0.5f)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(ball.Bounds, paint);
        Woodcut.Engrave(canvas, ball.Bounds, Tones.Ink.Fade(0.8f), gap: 10, width: 2.6f);
        canvas.Restore();

        DrawEye(canvas, 70);
        DrawEye(canvas, 124);
    }

    private static void DrawEye(SKCanvas canvas, float x)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Tones.Ink };
        canvas.DrawOval(x, 84, 23, 27, paint);
        paint.Color = Tones.Bone.Light;
        canvas.DrawOval(x, 84, 17, 21, paint);
        paint.Color = Tones.Ink;
        canvas.DrawCircle(x + 5, 88, 7, paint);
    }

    /// <summary>
    /// The turn comes before the fit, so that the box bounds the turned shape; the AK47 at 45
    /// degrees could otherwise stick out of it.
    /// </summary>
    private static void DrawWeapon(SKCanvas canvas, int index)
    {
        (_, string icon, float turn) = weapons[index];
        using SKPath turned = IconSets.Shape(icon).Moved(SKMatrix.CreateRotationDegrees(turn));
        using SKPath shape = turned.Fitted(SKRect.Create(74, 108, 108, 72));
        canvas.Cut(shape, Tones.Silver, SIZE * 0.8f);
    }

    private static void DrawTroop(SKCanvas canvas, string country, int index)
    {
        float scale = 0.64f + 0.12f * index;
        // Indexes 0 to 3 give scales of 0.64 to 1. The shift keeps the middle in x and the line y
        // = 180 in place, so that troops of different sizes stand level: for index 0 it is 64.8
        // down, and 64.8 + 0.64 * 180 = 180.
        canvas.Translate(SIZE * (1 - scale) / 2, SIZE * (1 - scale) - 12 * (1 - scale));
        canvas.Scale(scale);
        DrawBall(canvas, country);
        DrawWeapon(canvas, index);
    }

    /// <summary>
    /// A member's place also picks its weapon and size, so a fifth member would run past the end of
    /// weapons.
    /// </summary>
    private static void DrawGroup(SKCanvas canvas, string[] members, float scale, float apart)
    {
        foreach ((int index, string country) in members.Index())
        {
            canvas.Save();
            // Moving before scaling keeps the steps in unscaled units: 88 apart gives x = -6, 82,
            // 170, 258. Odd places stand 40 lower.
            canvas.Translate(index * apart - 6, index % 2 == 0 ? 4 : 44);
            canvas.Scale(scale);
            DrawTroop(canvas, country, index);
            canvas.Restore();
        }
    }
}
