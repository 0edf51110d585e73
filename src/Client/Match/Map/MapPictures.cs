using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The pictures that come with a map, in a folder of their own. Their names come from the map's file, which anybody may
/// have written, so none of them may lead elsewhere.
/// </summary>
public sealed class MapPictures(string? folder)
{
    public static readonly MapPictures NONE = new(null);

    private readonly string? folder = folder is null ? null : Path.GetFullPath(folder);

    /// <summary>Refuses a map that reaches for other files, before anything of it is read or built.</summary>
    public void Check(MapData map)
    {
        foreach (SpriteData sprite in map.sprites)
            PathOf(sprite.path);
    }

    /// <summary>None when the picture is missing or damaged; the log then says so.</summary>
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
