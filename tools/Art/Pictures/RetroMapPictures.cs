/*
 * Draws each piece on a tiny bitmap, makes every pixel fully opaque or fully transparent, and
 * enlarges the result without smoothing, so that each pixel becomes a hard-edged block.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Pictures for the map that consists of blocks: the usual shapes, drawn with very few pixels.</summary>
public static class RetroMapPictures
{
    private const int BLOCKS = 24;
    /// <summary>
    /// Each block becomes 8 by 8 pixels, 192 in all. A whole factor keeps the blocks equal in size.
    /// </summary>
    private const int SIZE = BLOCKS * 8;

    private static readonly (string Name, Piece Piece)[] things =
    [
        ("Retro_Serpent", Piece.Verdigris("sea-serpent")),
        ("Retro_Ship", Piece.Vellum("sailboat")),
    ];

    [InAtlas("maps", "map_retro")]
    public static IEnumerable<Sprite> All() => things.Select(thing => new Sprite(thing.Name, SIZE, SIZE, canvas =>
    {
        using var blocks = new SKBitmap(new SKImageInfo(BLOCKS, BLOCKS, SKColorType.Rgba8888, SKAlphaType.Premul));
        // The coarse canvas is closed before the pixels are read back and changed.
        using (var coarse = new SKCanvas(blocks))
        {
            coarse.Clear(SKColors.Transparent);
            thing.Piece.Draw(coarse, new(BLOCKS / 2f, BLOCKS / 2f), BLOCKS * 0.9f);
        }

        // A block is either opaque or transparent.
        blocks.Pixels = [.. blocks.Pixels.Select(block => block.Alpha < 110 ? SKColors.Transparent : block.WithAlpha(255))];
        using SKImage image = SKImage.FromBitmap(blocks)!;
        canvas.DrawImage(image, SKRect.Create(SIZE, SIZE), new SKSamplingOptions(SKFilterMode.Nearest));
    }));
}
