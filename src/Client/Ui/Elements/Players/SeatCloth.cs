/*
 * Draws a seat as a pennant, dyed in the player's colour or, without one, dark with a dashed edge.
 * The PlayerColor setter prepares the gradient when the colour changes, and Draw chooses the look
 * by the colour. DrawCloth then builds up the layers, from the shadow to the folds and the seam.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of a player's seat in a lobby: a cloth in the player's colour, or a dashed outline for an open seat.</summary>
public sealed class SeatCloth : Widget
{
    public const float WIDTH = 404, HEIGHT = 1330;

    private static readonly SKPaint DASHES = new()
    {
        IsAntialias = true, IsStroke = true, StrokeWidth = 4, Color = Palette.BRASS.Base.Fade(0.6f),
        PathEffect = SKPathEffect.CreateDash([26, 20], 0),
    };

    private ColorType? color;
    private Gradient? dye;

    public SeatCloth()
    {
        Touchable = false;
        Width = WIDTH;
        Height = HEIGHT;
    }

    /// <summary>Null for an open seat.</summary>
    public ColorType? PlayerColor
    {
        get => color;
        set
        {
            // Stops if nothing has changed or the seat is now open. In the latter case the old dye
            // stays in its field, but Draw doesn't use it, because it tests the colour too.
            if (!ChangeLook(ref color, value) || value is not { } type)
                return;

            PlayerPaint look = PlayerPaint.Of(type);
            dye = new Gradient((0, look.Dark), (0.4f, look.Land), (1, look.Land.Mix(look.Dark, 0.6f)));
        }
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape cloth = Shapes.Pennant(SKRect.Create(Width, Height), Width * Cloth.POINT);
        if (color is { } type && dye is not null)
        {
            DrawCloth(canvas, cloth, PlayerPaint.Of(type), dye);
            return;
        }

        canvas.Fill(cloth, Palette.INK.Fade(0.5f));
        canvas.DrawPath(cloth.Path, DASHES);
    }

    private void DrawCloth(SKCanvas canvas, Shape cloth, PlayerPaint look, Gradient dyed)
    {
        canvas.Drop(cloth, new Shadow(18, 44, SKColors.Black.Fade(0.6f)));
        canvas.Fill(cloth, dyed);
        canvas.Save();
        // The rays are sized at 1.4 times the width, so they are clipped to the cloth. Restore
        // lifts the clip before the next layers.
        canvas.ClipPath(cloth.Path, antialias: true);
        canvas.Rays(new SKPoint(Width / 2, Height * 0.34f), Width * 1.4f, 20, SKColors.White, 0.14f);
        canvas.Restore();
        canvas.Fill(cloth, look.Pattern(0.35f, 1.3f));
        Cloth.DrawFoldsAndSeam(canvas, cloth, Palette.BRASS.Bright);
    }
}
