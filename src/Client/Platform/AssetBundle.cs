using System.IO.Compression;

namespace EmberAndOath.Client;

/// <summary>Atlases in one folder that ships with the game, or in one zip file that was downloaded.</summary>
public sealed class AssetBundle
{
    private const string ATLAS = ".zip";

    private readonly Func<string, Stream> open;

    private AssetBundle(string name, IEnumerable<string> files, Func<string, Stream> open)
    {
        Name = name;
        this.open = open;
        AtlasNames = [.. files.Where(file => file.EndsWith(ATLAS, StringComparison.Ordinal)).Select(file => file[..^ATLAS.Length]).Order()];
    }

    public string Name { get; }

    public IReadOnlyList<string> AtlasNames { get; }

    /// <summary>Null when the folder has no atlas.</summary>
    public static AssetBundle? OpenFolder(string name, string folder)
    {
        if (!Directory.Exists(folder))
            return null;
        IEnumerable<string> files = Directory.EnumerateFiles(folder).Select(file => Path.GetFileName(file));
        var bundle = new AssetBundle(name, files, file => File.OpenRead(Path.Combine(folder, file)));
        return bundle.AtlasNames.Count > 0 ? bundle : null;
    }

    /// <summary>Null when the file is damaged or has no atlas.</summary>
    public static AssetBundle? OpenFile(string name, string path)
    {
        try
        {
            using ZipArchive archive = ZipFile.OpenRead(path);
            var bundle = new AssetBundle(name, archive.Entries.Select(entry => entry.FullName), file => ReadFrom(path, file));
            return bundle.AtlasNames.Count > 0 ? bundle : null;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>May be called on any thread.</summary>
    public Atlas ReadAtlas(string atlas) => new(atlas, open(atlas + ATLAS));

    public override string ToString() => $"{Name} ({string.Join(", ", AtlasNames)})";

    private static MemoryStream ReadFrom(string path, string file)
    {
        using ZipArchive archive = ZipFile.OpenRead(path);
        return new MemoryStream(Archive.Read(archive, file));
    }
}
