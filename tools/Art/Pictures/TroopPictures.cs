/*
 * Draws the four figures of a skin, and the round bases under them, in pictures of the same size
 * and around the same ground line, so that one can be laid on the other. Draw and DrawBase take a
 * number from 1 to 4 and look up their scale in growth. Draw paints the flag or the banner first
 * and the figure over it. SkinPreviews calls both on one canvas, the base first.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// The figures that stand on the map. Every skin has four, for up to 3, 6, 9 and for more troops.
/// They grow from one to the next, stand on the same line, and the largest carries a banner.
/// </summary>
public static class TroopPictures
{
    public const int SIZE = 192;
    private const float GROUND = 166;
    private const float MIDDLE = SIZE / 2f;
    private const float CUT_SIZE = SIZE * 0.86f;
    /// <summary>
    /// At 1 the base already reaches from 4 to 188 across and down to 191 of 192 pixels, so a
    /// larger value would soon be cut off.
    /// </summary>
    private static readonly float[] growth = [0.62f, 0.76f, 0.88f, 1];

    public static IEnumerable<Sprite> Of(Skin skin) =>
        Enumerable.Range(1, 4).Select(number => new Sprite($"{skin.Name}_Troop_{number}", SIZE, SIZE, canvas => Draw(canvas, skin, number)));

    /// <summary>The round bases under the figures, in white: the game lays the player's colour on them.</summary>
    [InAtlas("ui", "ui")]
    public static IEnumerable<Sprite> Bases() =>
        Enumerable.Range(1, 4).Select(number => new Sprite($"Troop_Base_{number}", SIZE, SIZE, canvas => DrawBase(canvas, number, SKColors.White)));

    public static void Draw(SKCanvas canvas, Skin skin, int number)
    {
        float grown = growth[number - 1];
        // The bottom is at 166 for every scale: figure 1 gets 94 by 84 pixels, figure 4 gets 152
        // by 136. A flag later lowers the top edge alone, so the feet stay on the line.
        var room = SKRect.Create(MIDDLE - 76 * grown, GROUND - 136 * grown, 152 * grown, 136 * grown);
        if (skin.Flag != null)
        {
            // The flag needs a little of the room above the figure.
            room.Top += 26 * grown;
            DrawFlag(canvas, skin.Flag, grown);
        }
        else if (number == 4)
        {
            DrawBanner(canvas, skin.Banner);
            room.Offset(8, 0);
        }
        using SKPath figure = IconSets.Shape(skin.Troops[number - 1]).Fitted(room, standing: true);
        canvas.Cut(figure, skin.Tones, CUT_SIZE);
    }

    public static void DrawBase(SKCanvas canvas, int number, SKColor colour)
    {
        float grown = growth[number - 1];
        // DrawOval takes radii, so these are half of what the oval measures. The layers go from
        // the lowest up, each covering most of the one before.
        float width = 92 * grown, height = 24 * grown, y = GROUND - 6;
        using var paint = new SKPaint { IsAntialias = true, Color = Tones.Ink };
        canvas.DrawOval(MIDDLE, y + 7 * grown, width, height, paint);
        paint.Color = colour.Towards(Tones.Ink, 0.45f);
        canvas.DrawOval(MIDDLE, y + 4 * grown, width - 5, height - 5, paint);
        paint.Color = Tones.Ink;
        canvas.DrawOval(MIDDLE, y, width, height, paint);
        // The shader takes the place of the paint's colour, so the plain ovals have to come before
        // it.
        paint.Shader = SKShader.CreateLinearGradient(new(MIDDLE - width, 0), new(MIDDLE + width, 0),
            [colour, colour.Towards(Tones.Ink, 0.16f)], SKShaderTileMode.Clamp);
        canvas.DrawOval(MIDDLE, y, width - 5, height - 5, paint);
    }

    private static void DrawBanner(SKCanvas canvas, Tones tones)
    {
        using SKPath cloth = IconSets.Shape("vertical-banner").Fitted(SKRect.Create(6, 8, 72, 96));
        canvas.Cut(cloth, tones, SIZE * 0.7f);
    }

    private static void DrawFlag(SKCanvas canvas, string country, float grown)
    {
        float pole = MIDDLE - 72 * grown, top = GROUND - 152 * grown;
        var cloth = SKRect.Create(pole, top, 64 * grown, 46 * grown);
        using var ink = new SKPaint { IsAntialias = true, Color = Tones.Ink, IsStroke = true, StrokeWidth = 12, StrokeCap = SKStrokeCap.Round };
        using var wood = new SKPaint { IsAntialias = true, Color = Tones.Brass.Middle, IsStroke = true, StrokeWidth = 4 };
        canvas.DrawLine(pole, top - 3, pole, GROUND - 4, ink);
        ink.StrokeWidth = 10;
        ink.StrokeJoin = SKStrokeJoin.Round;
        // The cloth then covers the inner half of this line, which leaves an outline of 5 pixels.
        canvas.DrawRect(cloth, ink);
        FlagPictures.DrawCloth(canvas, cloth, IconSets.Flag(country));
        canvas.Save();
        canvas.ClipRect(cloth);
        Woodcut.Engrave(canvas, cloth, Tones.Ink, gap: 8, width: 2);
        // The clip has to end before the pole is painted, as half of its width lies outside the
        // cloth.
        canvas.Restore();
        canvas.DrawLine(pole, top - 2, pole, GROUND - 4, wood);
    }
}
