using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// The figures that stand on the map. Every skin has four, for up to 3, 6, 9 and for more troops.
/// They grow from one to the next, stand on the same line, and the largest carries a banner.
/// </summary>
public static class TroopPictures
{
    public const int SIZE = 192;
    private const float GROUND = 164;
    private const float MIDDLE = SIZE / 2f;
    private static readonly float[] growth = [0.66f, 0.78f, 0.89f, 1];

    public static IEnumerable<Sprite> Of(Skin skin) =>
        Enumerable.Range(1, 4).Select(number => new Sprite($"{skin.Name}_Troop_{number}", SIZE, SIZE, canvas => Draw(canvas, skin, number)));

    /// <summary>The round bases under the figures, in white: the game lays the player's colour on them.</summary>
    public static IEnumerable<Sprite> Bases() =>
        Enumerable.Range(1, 4).Select(number => new Sprite($"Troop_Base_{number}", SIZE, SIZE, canvas => DrawBase(canvas, growth[number - 1], SKColors.White)));

    public static void Draw(SKCanvas canvas, Skin skin, int number)
    {
        float grown = growth[number - 1];
        bool banner = number == 4;
        if (banner)
            DrawBanner(canvas, skin);
        var room = SKRect.Create(MIDDLE - 76 * grown + (banner ? 10 : 0), GROUND - 138 * grown, 152 * grown, 138 * grown);
        using SKPath figure = IconSets.Shape(skin.Troops[number - 1]).Fitted(room, standing: true);
        canvas.Cut(figure, skin.Tones, SIZE * 0.9f);
    }

    public static void DrawBase(SKCanvas canvas, float grown, SKColor colour)
    {
        float width = 92 * grown, height = 26 * grown;
        using var paint = new SKPaint { IsAntialias = true, Color = Tones.Ink };
        canvas.DrawOval(MIDDLE, GROUND - 4 + 7 * grown, width, height, paint);
        paint.Color = colour.Towards(Tones.Ink, 0.45f);
        canvas.DrawOval(MIDDLE, GROUND - 4 + 5 * grown, width - 5, height - 5, paint);
        paint.Color = Tones.Ink;
        canvas.DrawOval(MIDDLE, GROUND - 4, width, height, paint);
        paint.Shader = SKShader.CreateLinearGradient(new(MIDDLE - width, 0), new(MIDDLE + width, 0),
            [colour, colour.Towards(Tones.Ink, 0.16f)], SKShaderTileMode.Clamp);
        canvas.DrawOval(MIDDLE, GROUND - 4, width - 5, height - 5, paint);
    }

    private static void DrawBanner(SKCanvas canvas, Skin skin)
    {
        using SKPath cloth = IconSets.Shape("vertical-banner").Fitted(SKRect.Create(2, 6, 74, 96));
        canvas.Cut(cloth, Tones.Brass, SIZE * 0.7f);
    }
}
