using System.Runtime.CompilerServices;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>A screen that was drawn without a display, to be looked at, saved and compared.</summary>
public sealed class Picture(SKBitmap bitmap) : IDisposable
{
    /// <summary>The share by which colours may differ on the whole: processors and drivers don't draw quite alike.</summary>
    private const double ALLOWED_ERROR = 0.022;

    private static readonly SKPngEncoderOptions QUICKLY = new(SKPngEncoderFilterFlags.Sub, zLibLevel: 1);

    public int Width => bitmap.Width;

    public int Height => bitmap.Height;

    /// <summary>The colour of a pixel, from the top left.</summary>
    public SKColor this[int x, int y] => bitmap.GetPixel(x, y);

    public void Save(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using SKPixmap pixels = bitmap.PeekPixels();
        using SKData data = pixels.Encode(QUICKLY)!;
        File.WriteAllBytes(file, data.ToArray());
    }

    /// <summary>
    /// Compares with the approved picture of that name in the folder "Approved" beside the test. Run the tests with
    /// APPROVE_PICTURES=1 to make or renew it, and look at what you approve.
    /// </summary>
    public void AssertLooksLike(string name, [CallerFilePath] string test = "")
    {
        string approved = Path.Combine(Path.GetDirectoryName(test)!, "Approved", name + ".png");
        if (Environment.GetEnvironmentVariable("APPROVE_PICTURES") == "1")
        {
            Save(approved);
            return;
        }

        if (!File.Exists(approved))
            throw new PictureDiffersException($"There is no approved picture {approved}");

        using SKBitmap expected = SKBitmap.Decode(approved);
        double error = expected.Width == Width && expected.Height == Height ? DifferenceFrom(expected) : 1;
        if (error <= ALLOWED_ERROR)
            return;

        string actual = Path.Combine(Path.GetTempPath(), $"{name}.actual.png");
        Save(actual);
        throw new PictureDiffersException($"{name} differs by {error:P1} from the approved picture; see {actual}");
    }

    public void Dispose() => bitmap.Dispose();

    private double DifferenceFrom(SKBitmap other)
    {
        double sum = 0;
        SKColor[] mine = bitmap.Pixels, theirs = other.Pixels;
        for (int i = 0; i < mine.Length; i++)
        {
            double red = mine[i].Red - theirs[i].Red, green = mine[i].Green - theirs[i].Green, blue = mine[i].Blue - theirs[i].Blue;
            sum += red * red + green * green + blue * blue;
        }

        return Math.Sqrt(sum / (3.0 * mine.Length)) / 255;
    }
}

public sealed class PictureDiffersException(string message) : Exception(message);
