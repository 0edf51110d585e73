using System.Collections.Concurrent;
using System.Security.Cryptography;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Reads PNG, JPEG and WebP, and the largest picture of an icon file.</summary>
public static class Pictures
{
    // A small file can claim any size. This is more than any screen shows and all that graphics drivers take.
    private const int LARGEST_SIDE = 16384;
    private const long MOST_PIXELS = 100_000_000;

    /// <summary>
    /// For tests: when it is set, each picture is unpacked only once, because every test reads the same ones again. The keys are
    /// the hashes of the files.
    /// </summary>
    public static ConcurrentDictionary<string, SKBitmap>? Unpacked { get; set; }

    /// <summary>Null, and an error in the log, when there is no such file or it holds no picture.</summary>
    public static SKImage? Read(string path)
    {
        try
        {
            return Decode(File.ReadAllBytes(path), path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture \"{path}\" can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>The size that a file states, which costs no memory for its pixels. Empty when there is no such file or it holds no picture.</summary>
    public static SKSizeI ReadSize(string path)
    {
        using SKCodec? codec = SKCodec.Create(path);
        return codec?.Info.Size ?? SKSizeI.Empty;
    }

    /// <param name="name">For the log.</param>
    /// <param name="largestSide">A picture that is wider or higher is refused before it takes any memory.</param>
    public static SKImage? Decode(byte[] file, string name, int largestSide = LARGEST_SIDE)
    {
        if (Unpacked is null)
        {
            using SKBitmap? once = Unpack(file, name, largestSide);
            return once is null ? null : SKImage.FromBitmap(once);
        }

        string hash = Convert.ToHexString(SHA256.HashData(file));
        if (!Unpacked.TryGetValue(hash, out SKBitmap? pixels))
        {
            pixels = Unpack(file, name, largestSide);
            if (pixels != null)
                Unpacked[hash] = pixels;
        }

        return pixels is null ? null : SKImage.FromBitmap(pixels);
    }

    /// <summary>
    /// Moves a large picture to the window's graphics driver, if it has one; otherwise the program and the driver would both hold
    /// it. The returned picture replaces the given one. It can only be drawn into the window, and must be disposed on the main
    /// thread. There are no smaller copies of it: the processor would need 0.1 s to make those of a map.
    /// </summary>
    public static SKImage HandOver(SKImage picture) => HandOver(picture, Desktop.Window?.Driver);

    internal static SKImage HandOver(SKImage picture, GRContext? driver)
    {
        if (driver is null || picture.IsTextureBacked || picture.ToTextureImage(driver, mipmapped: false, budgeted: false) is not { } texture)
            return picture;

        picture.Dispose();
        return texture;
    }

    private static SKBitmap? Unpack(byte[] file, string name, int largestSide)
    {
        using SKData data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        SKImageInfo size = codec?.Info ?? SKImageInfo.Empty;
        if (codec == null || Math.Max(size.Width, size.Height) > largestSide || (long)size.Width * size.Height > MOST_PIXELS)
        {
            Log.Error(codec == null ? $"\"{name}\" is no picture." : $"The picture \"{name}\" is too large: {size.Width} × {size.Height}.");
            return null;
        }
        var pixels = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) != SKCodecResult.Success)
        {
            Log.Error($"The picture \"{name}\" is damaged.");
            pixels.Dispose();
            return null;
        }
        pixels.SetImmutable();   // so that images share the pixels instead of copying them
        return pixels;
    }
}
