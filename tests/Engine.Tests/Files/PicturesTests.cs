/*
 * Checks that Pictures returns an image for a good file, and null instead of an exception for
 * damaged, foreign or missing ones.
 */
using SkiaSharp;

namespace EmberAndOath.Engine.Tests;

public class PicturesTests
{
    [Fact]
    public void A_picture_is_read_and_a_broken_one_is_none()
    {
        // Width and height differ, so swapping them would be noticed. PNG keeps colours exactly,
        // which allows comparing the last pixel without a tolerance.
        using var bitmap = new SKBitmap(3, 2);
        bitmap.Erase(SKColors.OrangeRed);
        byte[] file = bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();

        using SKImage picture = Pictures.Decode(file, "flag.png")!;
        using SKBitmap read = SKBitmap.FromImage(picture);
        Assert.Equal((3, 2, SKColors.OrangeRed), (read.Width, read.Height, read.GetPixel(2, 1)));

        // Twenty bytes hold the PNG signature and the start of the header, but no pixels.
        Assert.Null(Pictures.Decode(file[..20], "cut.png"));
        Assert.Null(Pictures.Decode([1, 2, 3], "text.png"));
        Assert.Null(Pictures.Read("/nowhere/flag.png"));
    }
}
