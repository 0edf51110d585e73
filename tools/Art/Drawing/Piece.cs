using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>
/// One shape of a picture. Its middle and its size are shares of the picture, counted from the centre.
/// </summary>
public sealed record Piece(string Icon, Tones Tones, float X = 0, float Y = 0, float Size = 1)
{
    public bool Mirrored { get; init; }

    /// <summary>Degrees, clockwise.</summary>
    public float Turn { get; init; }

    public static Piece Vellum(string icon, double x = 0, double y = 0, double size = 1) => Of(icon, Tones.Vellum, x, y, size);
    public static Piece Bone(string icon, double x = 0, double y = 0, double size = 1) => Of(icon, Tones.Bone, x, y, size);
    public static Piece Ember(string icon, double x = 0, double y = 0, double size = 1) => Of(icon, Tones.Ember, x, y, size);
    public static Piece Wax(string icon, double x = 0, double y = 0, double size = 1) => Of(icon, Tones.Wax, x, y, size);
    public static Piece Verdigris(string icon, double x = 0, double y = 0, double size = 1) => Of(icon, Tones.Verdigris, x, y, size);
    public static Piece Brass(string icon, double x = 0, double y = 0, double size = 1) => Of(icon, Tones.Brass, x, y, size);
    public static Piece Sky(string icon, double x = 0, double y = 0, double size = 1) => Of(icon, Tones.Sky, x, y, size);

    // The parameters are double so that recipes need no f behind each number.
    private static Piece Of(string icon, Tones tones, double x, double y, double size) =>
        new(icon, tones, (float)x, (float)y, (float)size);

    public void Draw(SKCanvas canvas, SKPoint centre, float size)
    {
        SKMatrix place = SKMatrix.CreateTranslation(-IconSets.SHAPE_SIZE / 2, -IconSets.SHAPE_SIZE / 2)
            .PostConcat(SKMatrix.CreateScale(Mirrored ? -1 : 1, 1))
            .PostConcat(SKMatrix.CreateRotationDegrees(Turn))
            .PostConcat(SKMatrix.CreateScale(Size * size / IconSets.SHAPE_SIZE, Size * size / IconSets.SHAPE_SIZE))
            .PostConcat(SKMatrix.CreateTranslation(centre.X + X * size, centre.Y + Y * size));
        using SKPath shape = IconSets.Shape(Icon).Moved(place);
        // Small pieces get finer lines than large ones, but not in full proportion, so that all look alike.
        canvas.Cut(shape, Tones, size * (0.4f + 0.6f * Size));
    }
}
