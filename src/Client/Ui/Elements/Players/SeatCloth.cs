using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The cloth that hangs where a player sits, in the player's colour; an open seat is only its outline.</summary>
public sealed class SeatCloth : Widget
{
    public const float WIDTH = 404, HEIGHT = 1330;

    private const float INSET = 20;

    private static readonly Gradient FOLDS = new(
        (0, SKColors.Black.Fade(0.38f)), (0.14f, SKColors.Black.Fade(0)), (0.34f, SKColors.White.Fade(0.09f)), (0.52f, SKColors.Black.Fade(0.07f)),
        (0.72f, SKColors.White.Fade(0.08f)), (0.88f, SKColors.Black.Fade(0)), (1, SKColors.Black.Fade(0.38f)));
    private static readonly Gradient ROD_SHADOW = new(SKColors.Black.Fade(0.5f), SKColors.Black.Fade(0));
    private static readonly SKPaint DASHES = new()
    {
        IsAntialias = true, IsStroke = true, StrokeWidth = 4, Color = Palette.BRASS.Base.Fade(0.6f), PathEffect = SKPathEffect.CreateDash([26, 20], 0),
    };

    private ColorType? color;
    private Gradient? dye;

    public SeatCloth()
    {
        Touchable = false;
        Width = WIDTH;
        Height = HEIGHT;
    }

    /// <summary>None while nobody sits here.</summary>
    public ColorType? PlayerColor
    {
        get => color;
        set
        {
            if (!ChangeLook(ref color, value) || value is not { } type)
                return;

            PlayerPaint look = PlayerPaint.Of(type);
            dye = new Gradient((0, look.Dark), (0.4f, look.Land), (1, look.Land.Mix(look.Dark, 0.6f)));
        }
    }

    private float Point => Width * 0.2f;

    protected override void Draw(SKCanvas canvas)
    {
        Shape cloth = Shapes.Pennant(SKRect.Create(Width, Height), Point);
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
        canvas.ClipPath(cloth.Path, antialias: true);
        canvas.Rays(new SKPoint(Width / 2, Height * 0.34f), Width * 1.4f, 20, SKColors.White, 0.14f);
        canvas.Restore();
        canvas.Fill(cloth, look.Pattern(0.35f, 1.3f));
        canvas.Fill(cloth, FOLDS.Across(0, Width));
        canvas.Fill(SKRect.Create(Width, 70), ROD_SHADOW.Down(0, 70));
        canvas.Grain(cloth);
        canvas.Outline(cloth, Palette.INK, 8);
        // The seam runs out at the top, where the cloth hangs from its rod.
        canvas.Save();
        canvas.ClipRect(SKRect.Create(Width, Height));
        canvas.Outline(Shapes.Pennant(new SKRect(INSET, -INSET, Width - INSET, Height - INSET * 1.3f), Point * (Width - 2 * INSET) / Width), Palette.BRASS.Bright, 5);
        canvas.Restore();
    }
}
