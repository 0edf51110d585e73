/*
 * Paints a hexagon in a player's colour: the ground, the pattern over it and a brass frame on top.
 * Paint does this for both uses, the live piece on its own canvas and the sprites of PictureOf,
 * which come from a static cache filled by DrawPicture.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player colour with its pattern, as it looks on the map.</summary>
public sealed class ColorHexagon : Piece
{
    private const float HEIGHT = 146, WIDTH = HEIGHT * Shapes.HEXAGON_WIDTH;
    private const int PICTURE_SIZE = 256;

    private static readonly SKPoint MIDDLE = new(WIDTH / 2, HEIGHT / 2);
    private static readonly Cache<ColorType, Sprite> PICTURES = new(60, DrawPicture);

    private ColorType color = ColorType.NEUTRAL;

    public ColorHexagon() : base(WIDTH, HEIGHT) => Touchable = false;

    public ColorType PlayerColor
    {
        get => color;
        set => ChangeLook(ref color, value);
    }

    /// <summary>The same as a sprite, for views that show all kinds of rewards.</summary>
    public static Sprite PictureOf(ColorType color) => PICTURES[color];

    protected override void DrawPiece(SKCanvas canvas) => Paint(canvas, color, MIDDLE, HEIGHT);

    private static void Paint(SKCanvas canvas, ColorType color, SKPoint middle, float height)
    {
        PlayerPaint look = PlayerPaint.Of(color);
        Shape edge = Shapes.Hexagon(middle, height);
        canvas.Fill(edge, look.LandGround);
        canvas.Fill(edge, look.Pattern(0.42f));
        canvas.BrassFrame(middle, height);
    }

    private static Sprite DrawPicture(ColorType color)
    {
        using SKSurface surface = SKSurface.Create(new SKImageInfo(PICTURE_SIZE, PICTURE_SIZE));
        // The hexagon is 256 * 0.94 = 240.64 high, which leaves a margin of 7.68 pixels above and
        // below it.
        Paint(surface.Canvas, color, new SKPoint(PICTURE_SIZE / 2f, PICTURE_SIZE / 2f), PICTURE_SIZE * 0.94f);
        // The snapshot is an image of its own, so it outlives the surface, which is disposed when
        // the method returns.
        return new Sprite($"{color}", surface.Snapshot());
    }
}
