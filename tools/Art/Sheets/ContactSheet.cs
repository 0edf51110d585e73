/*
 * Lays the pictures of each atlas out in a grid, to check them by eye. Draw reads a JSON file of
 * places and one large PNG, cuts each picture out by its place and draws it, centred, above its
 * name. The atlases are independent of each other, so DrawAll handles them in parallel.
 */
using Newtonsoft.Json;
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>All pictures of an atlas on the colour of the sea, with their names, to be looked at.</summary>
public static class ContactSheet
{
    private const int WIDTH = 1900;
    private const int CELL = 150;

    public static void DrawAll(IEnumerable<Atlas> atlases, string folder)
    {
        Directory.CreateDirectory(folder);
        Parallel.ForEach(atlases, atlas => Draw(atlas, Path.Combine(folder, atlas.Name + ".png")));
    }

    private static void Draw(Atlas atlas, string file)
    {
        string source = Path.Combine(Folders.Assets, "Bundles", atlas.Bundle, atlas.Name);
        var places = JsonConvert.DeserializeObject<Dictionary<string, int[]>>(File.ReadAllText(source + ".json"))!;
        using SKImage pictures = SKImage.FromEncodedData(source + ".png");
        int across = WIDTH / CELL;
        // Rounds up, so that a last row that isn't full still gets its space: with 12 across, 25
        // pictures need (25 + 11) / 12 = 3 rows.
        int rows = (places.Count + across - 1) / across;
        using var bitmap = new SKBitmap(WIDTH, rows * (CELL + 22));
        using var canvas = new SKCanvas(bitmap);
        using var font = new SKFont(IconSets.TitleFont(), 13);
        using var ink = new SKPaint { IsAntialias = true, Color = SKColor.Parse("#B9CFCB") };
        canvas.Clear(SKColor.Parse("#1B343A"));
        foreach ((int index, (string name, int[] place)) in places.Index())
        {
            // Each row is 22 higher than its cell, to hold the name. Picture 14 comes to x = 2 *
            // 150 = 300 and y = 1 * 172 = 172.
            float x = index % across * CELL, y = index / across * (CELL + 22);
            var from = SKRect.Create(place[0], place[1], place[2], place[3]);
            // Large pictures shrink to leave 4 on each side, small ones keep their size: 284 by
            // 142 is scaled by 142 / 284 = 0.5.
            float scale = Math.Min(1, (CELL - 8f) / Math.Max(place[2], place[3]));
            canvas.DrawImage(pictures, from, SKRect.Create(x + (CELL - place[2] * scale) / 2, y + (CELL - place[3] * scale) / 2, place[2] * scale, place[3] * scale),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(name.Length > 20 ? name[^20..] : name, x + CELL / 2f, y + CELL + 12, SKTextAlign.Center, font, ink);
        }
        AtlasWriter.Save(bitmap, file);
    }
}
