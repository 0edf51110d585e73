/*
 * Draws sprites into PNG bytes and stores them, either as one zip per atlas with an index or as
 * single files. Write sorts the sprites, checks their names and draws them all before it opens the
 * zip. Draw is the step that both ways share, and the icon writer uses it too. The class keeps no
 * changing state, and Program runs Write for several atlases at once.
 */
using System.IO.Compression;
using System.Text;
using Newtonsoft.Json;
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Packs the pictures of an atlas into a zip file: a PNG for each, and an index of their sizes.</summary>
public static class AtlasWriter
{
    // The same pictures must give the same file, whenever they are made.
    private static readonly DateTimeOffset DATE = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static void Write(Atlas atlas)
    {
        // Ordinal order depends neither on the machine's language nor on the order in which the
        // sprites arrive, so the entries don't move between runs.
        Sprite[] sprites = [.. atlas.Sprites.OrderBy(sprite => sprite.Name, StringComparer.Ordinal)];
        if (sprites.GroupBy(sprite => sprite.Name).FirstOrDefault(alike => alike.Count() > 1) is { } twice)
            throw new InvalidOperationException($"Two pictures of the atlas {atlas.Name} are called {twice.Key}");
        (string, byte[])[] files = [("index.json", Index(sprites)), .. sprites.Select(sprite => (sprite.Name + ".png", Draw(sprite)))];

        string folder = Directory.CreateDirectory(Path.Combine(Folders.Assets, "Bundles", atlas.Bundle)).FullName;
        // This empties an existing zip. Everything is drawn by now, so a picture that throws
        // leaves the old file whole.
        using var zip = new ZipArchive(File.Create(Path.Combine(folder, atlas.Name + ".zip")), ZipArchiveMode.Create);
        foreach ((string name, byte[] data) in files)
        {
            ZipArchiveEntry entry = zip.CreateEntry(name, CompressionLevel.NoCompression);
            // Without this the entry would carry the current time. It must be set before Open,
            // because a zip being created refuses it afterwards.
            entry.LastWriteTime = DATE;
            using Stream stream = entry.Open();
            stream.Write(data);
        }
    }

    /// <summary>Each picture becomes a file of its own.</summary>
    public static void WriteSingly(IEnumerable<Sprite> sprites, string folder)
    {
        folder = Directory.CreateDirectory(Path.Combine(Folders.Assets, folder)).FullName;
        Parallel.ForEach(sprites, sprite => File.WriteAllBytes(Path.Combine(folder, sprite.Name + ".png"), Draw(sprite)));
    }

    /// <summary>The picture as a PNG.</summary>
    public static byte[] Draw(Sprite sprite)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(sprite.Width, sprite.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        sprite.Draw(canvas);

        using SKPixmap pixels = bitmap.PeekPixels()!;
        using SKData data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 6))!;
        return data.ToArray();
    }

    private static byte[] Index(Sprite[] sprites)
    {
        IEnumerable<string> lines = sprites.Select(sprite =>
        {
            // A sprite of 64 by 32 with borders of 8 gives [64, 32, 8, 8, 8, 8], one without
            // borders only [64, 32].
            int[] numbers = [sprite.Width, sprite.Height, .. sprite.Borders ?? []];
            return $"  {JsonConvert.ToString(sprite.Name)}: [{string.Join(", ", numbers)}]";
        });
        return Encoding.UTF8.GetBytes("{\n" + string.Join(",\n", lines) + "\n}\n");
    }
}
