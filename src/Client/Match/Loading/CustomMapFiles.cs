namespace EmberAndOath.Client;

/// <summary>
/// The files of a map that a player has made, on this device. Its archive comes from a stranger, so it is checked while it is unpacked, and
/// installed completely or not at all.
/// </summary>
public sealed class CustomMapFiles(string? mapId, int version)
{
    /// <summary>The greatest size of the archive, and of all its unpacked files together.</summary>
    public const long MOST_BYTES = 128 << 20;

    private const int MOST_FILES = 1000;

    /// <summary>Throws, as all other members do, if the map's id must not be used in a path.</summary>
    public string ArchiveName => Name + ".zip";

    public string ArchivePath => Folder + ".zip";

    public string Folder => Path.Combine(Folders.Persistent, "Maps", Name);

    private string Name => CustomMapFolder.GetFolderName(mapId, version);

    /// <summary>The directory with the map's definition; null while the map is missing or incomplete.</summary>
    public string? FindInstalled() => FindMapIn(Folder);

    /// <summary>Unpacks the downloaded archive, and deletes it even if that fails.</summary>
    public void Install()
    {
        string unfinished = Folder + ".new";
        try
        {
            Delete(unfinished);
            Archive.Extract(ArchivePath, unfinished, MOST_FILES, MOST_BYTES);
            if (FindMapIn(unfinished) is null)
                throw new InvalidDataException($"The archive has no folder with {MapData.MAP_FILE_NAME}");

            Remove();
            WholeFile.MoveFolder(unfinished, Folder);
        }
        finally
        {
            File.Delete(ArchivePath);
            Delete(unfinished);
        }
    }

    public void Remove() => Delete(Folder);

    private static string? FindMapIn(string folder) =>
        Directory.Exists(folder) && Directory.GetDirectories(folder).Order(StringComparer.Ordinal).FirstOrDefault() is { } first
        && File.Exists(Path.Combine(first, MapData.MAP_FILE_NAME)) ? first : null;

    private static void Delete(string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
    }
}
