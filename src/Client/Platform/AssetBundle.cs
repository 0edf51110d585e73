using System.IO.Compression;
using System.Text;

namespace EmberAndOath.Client;

/// <summary>Atlases that come together: a folder that ships with the game, or a zip file that was downloaded.</summary>
public sealed class AssetBundle
{
    private const string PICTURE = ".png", PLACES = ".json";
    private const int LARGEST_FILE = 256 << 20;

    private readonly Func<string, byte[]> read;

    private AssetBundle(string name, IEnumerable<string> files, Func<string, byte[]> read)
    {
        Name = name;
        this.read = read;
        AtlasNames = [.. files.Where(file => file.EndsWith(PICTURE, StringComparison.Ordinal)).Select(file => file[..^PICTURE.Length]).Order()];
    }

    public string Name { get; }

    public IReadOnlyList<string> AtlasNames { get; }

    /// <summary>None when the folder holds no atlas.</summary>
    public static AssetBundle? OpenFolder(string name, string folder)
    {
        if (!Directory.Exists(folder))
            return null;
        IEnumerable<string> files = Directory.EnumerateFiles(folder).Select(file => Path.GetFileName(file));
        var bundle = new AssetBundle(name, files, file => File.ReadAllBytes(Path.Combine(folder, file)));
        return bundle.AtlasNames.Count > 0 ? bundle : null;
    }

    /// <summary>None when the file is damaged or holds no atlas.</summary>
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

    /// <summary>Unpacks the picture, which takes a moment. Any thread may do it.</summary>
    public Atlas ReadAtlas(string atlas) => Atlas.Read(atlas, read(atlas + PICTURE), Encoding.UTF8.GetString(read(atlas + PLACES)));

    public override string ToString() => $"{Name} ({string.Join(", ", AtlasNames)})";

    private static byte[] ReadFrom(string path, string file)
    {
        using ZipArchive archive = ZipFile.OpenRead(path);
        ZipArchiveEntry entry = archive.GetEntry(file) ?? throw new FileNotFoundException($"The bundle has no \"{file}\"");
        if (entry.Length > LARGEST_FILE)
            throw new InvalidDataException($"\"{file}\" is too large");
        byte[] data = new byte[entry.Length];
        using Stream stream = entry.Open();
        stream.ReadExactly(data);
        return data;
    }
}
