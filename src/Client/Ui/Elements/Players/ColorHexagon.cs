using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player's colour with its engraving, as it will lie on the map, in the frame of an avatar.</summary>
public sealed class ColorHexagon : Piece
{
    private const float HEIGHT = 146, WIDTH = HEIGHT * Shapes.HEXAGON_WIDTH;

    private static readonly SKPoint MIDDLE = new(WIDTH / 2, HEIGHT / 2);
    private static readonly Shape EDGE = Shapes.Hexagon(MIDDLE, HEIGHT);

    private ColorType color = ColorType.NEUTRAL;

    public ColorHexagon() : base(WIDTH, HEIGHT) => Touchable = false;

    public ColorType PlayerColor
    {
        get => color;
        set => ChangeLook(ref color, value);
    }

    protected override void DrawPiece(SKCanvas canvas)
    {
        PlayerPaint look = PlayerPaint.Of(color);
        canvas.Fill(EDGE, look.LandGround);
        canvas.Fill(EDGE, look.Pattern(0.42f));
        canvas.BrassFrame(MIDDLE, HEIGHT);
    }
}
