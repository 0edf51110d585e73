using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Reads the pictures of a custom map from its folder. Their names and sizes come from files that any player may have made, so paths that
/// lead out of the folder are refused, and pictures that would fill the memory.
/// </summary>
public sealed class MapPictures(string? folder)
{
    /// <summary>The greatest size of all pictures of a map together. They take 4 bytes for each pixel.</summary>
    public const long MOST_PIXELS = 48_000_000;

    public static readonly MapPictures NONE = new(null);

    private readonly string? folder = folder is null ? null : Path.GetFullPath(folder);
    private readonly Dictionary<string, SKImage?> textures = [];

    /// <summary>Throws if the map refers to files outside its folder, or if its pictures are too large. Called before any picture is read.</summary>
    public void Check(MapData map)
    {
        long pixels = 0;
        foreach (string path in map.sprites.Select(sprite => PathOf(sprite.path)).OfType<string>().Distinct())
        {
            SKSizeI size = Pictures.ReadSize(path);
            pixels += (long)size.Width * size.Height;
        }

        if (pixels > MOST_PIXELS)
            throw new InvalidDataException($"The pictures of the map have {pixels} pixels");
    }

    /// <summary>Null if the picture is missing or damaged, which is logged.</summary>
    public SKImage? GetTexture(string? name)
    {
        if (PathOf(name) is not { } path)
            return null;

        if (!textures.TryGetValue(path, out SKImage? texture))
        {
            texture = Pictures.Read(path);
            textures[path] = texture;
        }

        return texture;
    }

    private string? PathOf(string? name)
    {
        if (folder is null)
            return null;

        string path = Path.GetFullPath(Path.Combine(folder, name ?? ""));
        return path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new InvalidDataException($"The map names \"{name}\", which is no picture of its own");
    }
}
