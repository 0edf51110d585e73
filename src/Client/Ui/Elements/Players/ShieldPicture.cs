/*
 * Draws a shield sprite supplied by its user, with the emblem's icon over it. Each part can be
 * missing without the other: a null shield or an emblem not above UNSUPPORTED is left out.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A clan's arms: its emblem on a shield.</summary>
public sealed class ShieldPicture : Piece
{
    private const float WIDTH = 176, HEIGHT = 200, EMBLEM = 116;

    public ShieldPicture() : base(WIDTH, HEIGHT) => Touchable = false;

    public Sprite? Shield { get; set => ChangeLook(ref field, value); }

    public AvatarType Emblem { get; set => ChangeLook(ref field, value); }

    protected override void DrawPiece(SKCanvas canvas)
    {
        if (Shield is { } shield)
        {
            // Keeps the sprite's proportions: one of 200 by 250 becomes 160 wide and starts at x =
            // 8.
            float width = HEIGHT * shield.Width / shield.Height;
            canvas.Picture(shield, SKRect.Create((WIDTH - width) / 2, 0, width, HEIGHT));
        }

        if (Emblem > AvatarType.UNSUPPORTED)
            canvas.Picture(Emblem.GetIcon(), SKRect.Create((WIDTH - EMBLEM) / 2, HEIGHT * 0.45f - EMBLEM / 2, EMBLEM, EMBLEM));
    }
}
