using Newtonsoft.Json;
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>Puts the pictures of an atlas side by side: one PNG, and a list of where each one lies.</summary>
public static class AtlasWriter
{
    // Halved four times, neighbours still don't bleed into each other.
    private const int AIR = 8;
    private const int WIDEST = 4096;

    public static void Write(Atlas atlas)
    {
        Sprite[] sprites = [.. atlas.Sprites.OrderByDescending(sprite => sprite.Height).ThenBy(sprite => sprite.Name, StringComparer.Ordinal)];
        if (sprites.GroupBy(sprite => sprite.Name).FirstOrDefault(alike => alike.Count() > 1) is { } twice)
            throw new InvalidOperationException($"Two pictures of the atlas {atlas.Name} are called {twice.Key}");
        Dictionary<Sprite, SKPointI> places = Place(sprites, out SKSizeI size);

        using var bitmap = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        foreach (Sprite sprite in sprites)
        {
            canvas.Save();
            canvas.Translate(places[sprite].X, places[sprite].Y);
            canvas.ClipRect(new SKRect(0, 0, sprite.Width, sprite.Height));
            sprite.Draw(canvas);
            canvas.Restore();
        }

        string file = Path.Combine(Folders.Assets, "Bundles", atlas.Bundle, atlas.Name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        Save(bitmap, file + ".png");
        File.WriteAllText(file + ".json", Index(sprites, places));
    }

    /// <summary>Repeating pictures can't share a sheet with others: each becomes a file of its own.</summary>
    public static void WriteSingly(IEnumerable<Sprite> sprites, string folder)
    {
        folder = Path.Combine(Folders.Assets, folder);
        Directory.CreateDirectory(folder);
        Parallel.ForEach(sprites, sprite =>
        {
            using var bitmap = new SKBitmap(new SKImageInfo(sprite.Width, sprite.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using (var canvas = new SKCanvas(bitmap))
                sprite.Draw(canvas);
            Save(bitmap, Path.Combine(folder, sprite.Name + ".png"));
        });
    }

    public static void Save(SKBitmap bitmap, string file)
    {
        using SKPixmap pixels = bitmap.PeekPixels()!;
        using SKData data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 6))!;
        File.WriteAllBytes(file, data.ToArray());
    }

    // Rows of falling height waste little, and the file changes little when a picture is added.
    private static Dictionary<Sprite, SKPointI> Place(Sprite[] sprites, out SKSizeI size)
    {
        double area = sprites.Sum(sprite => (double)(sprite.Width + AIR) * (sprite.Height + AIR));
        int width = Math.Clamp((int)Math.Sqrt(area) / 64 * 64 + 128, sprites.Max(sprite => sprite.Width) + 2 * AIR, WIDEST);
        var places = new Dictionary<Sprite, SKPointI>();
        int x = AIR, y = AIR, row = 0;
        foreach (Sprite sprite in sprites)
        {
            if (x + sprite.Width + AIR > width)
            {
                x = AIR;
                y += row + AIR;
                row = 0;
            }
            places[sprite] = new SKPointI(x, y);
            x += sprite.Width + AIR;
            row = Math.Max(row, sprite.Height);
        }
        size = new SKSizeI(width, y + row + AIR);
        return places;
    }

    private static string Index(Sprite[] sprites, Dictionary<Sprite, SKPointI> places)
    {
        IEnumerable<string> lines = sprites.OrderBy(sprite => sprite.Name, StringComparer.Ordinal).Select(sprite =>
        {
            int[] numbers = [places[sprite].X, places[sprite].Y, sprite.Width, sprite.Height, .. sprite.Borders ?? []];
            return $"  {JsonConvert.ToString(sprite.Name)}: [{string.Join(", ", numbers)}]";
        });
        return "{\n" + string.Join(",\n", lines) + "\n}\n";
    }
}
