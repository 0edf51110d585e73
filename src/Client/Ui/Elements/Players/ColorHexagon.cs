using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player's colour with its engraving, as it will lie on the map, in the frame of an avatar.</summary>
public sealed class ColorHexagon : Piece
{
    private const float HEIGHT = 146, WIDTH = HEIGHT * Shapes.HEXAGON_WIDTH;

    private static readonly SKPoint MIDDLE = new(WIDTH / 2, HEIGHT / 2);

    private ColorType color = ColorType.NEUTRAL;

    public ColorHexagon() : base(WIDTH, HEIGHT) => Touchable = false;

    public ColorType PlayerColor
    {
        get => color;
        set => ChangeLook(ref color, value);
    }

    internal static void Paint(SKCanvas canvas, ColorType color, SKPoint middle, float height)
    {
        PlayerPaint look = PlayerPaint.Of(color);
        Shape edge = Shapes.Hexagon(middle, height);
        canvas.Fill(edge, look.LandGround);
        canvas.Fill(edge, look.Pattern(0.42f));
        canvas.BrassFrame(middle, height);
    }

    protected override void DrawPiece(SKCanvas canvas) => Paint(canvas, color, MIDDLE, HEIGHT);
}
