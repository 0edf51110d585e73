using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Reads the pictures of a custom map from its folder. Their names come from the map's file, which any player may have written, so paths
/// that lead out of the folder are refused.
/// </summary>
public sealed class MapPictures(string? folder)
{
    public static readonly MapPictures NONE = new(null);

    private readonly string? folder = folder is null ? null : Path.GetFullPath(folder);

    /// <summary>Throws if the map refers to files outside its folder. Called before any picture is read.</summary>
    public void Check(MapData map)
    {
        foreach (SpriteData sprite in map.sprites)
            PathOf(sprite.path);
    }

    /// <summary>Null if the picture is missing or damaged, which is logged.</summary>
    public SKImage? GetTexture(string? name) => PathOf(name) is { } path ? Pictures.Read(path) : null;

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
