using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>What stands on the map of blocks: the usual shapes, seen through a very coarse sieve.</summary>
public static class RetroMapPictures
{
    private const int BLOCKS = 24;
    private const int SIZE = BLOCKS * 8;

    private static readonly (string Name, Piece Piece)[] things =
    [
        ("Retro_Serpent", Piece.Verdigris("sea-serpent")),
        ("Retro_Ship", Piece.Vellum("sailboat")),
    ];

    [InAtlas("maps", "map_retro")]
    public static IEnumerable<Sprite> All() => things.Select(thing => new Sprite(thing.Name, SIZE, SIZE, canvas =>
    {
        using var sieve = new SKBitmap(new SKImageInfo(BLOCKS, BLOCKS, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var coarse = new SKCanvas(sieve))
        {
            coarse.Clear(SKColors.Transparent);
            thing.Piece.Draw(coarse, new(BLOCKS / 2f, BLOCKS / 2f), BLOCKS * 0.9f);
        }
        // A block is there or it isn't.
        sieve.Pixels = [.. sieve.Pixels.Select(block => block.Alpha < 110 ? SKColors.Transparent : block.WithAlpha(255))];
        using SKImage blocks = SKImage.FromBitmap(sieve)!;
        canvas.DrawImage(blocks, SKRect.Create(SIZE, SIZE), new SKSamplingOptions(SKFilterMode.Nearest));
    }));
}
