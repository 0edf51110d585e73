using System.IO.Compression;

namespace EmberAndOath.Engine;

/// <summary>Unpacks zip files that came from elsewhere.</summary>
public static class Archive
{
    private const int MOST_FILES = 10_000, LARGEST_FILE = 256 << 20;

    /// <summary>
    /// Unpacks everything or nothing: the folder appears once all files are complete. Fails with
    /// <see cref="InvalidDataException"/> when the archive is damaged, would write outside the folder or is larger than
    /// allowed; the sizes that it states aren't trusted.
    /// </summary>
    public static void Extract(string zip, string folder, long mostBytes = 512L << 20)
    {
        if (Directory.Exists(folder))
            throw new IOException($"\"{folder}\" exists already.");
        string unfinished = $"{Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder))}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(unfinished);
            using (ZipArchive archive = ZipFile.OpenRead(zip))
                ExtractAll(archive, unfinished, mostBytes);
            WholeFile.MoveFolder(unfinished, folder);
        }
        finally
        {
            if (Directory.Exists(unfinished))
                Directory.Delete(unfinished, recursive: true);
        }
    }

    /// <summary>
    /// One file. Fails with <see cref="InvalidDataException"/> when it is missing or too large to be held in memory, and with
    /// that or an <see cref="IOException"/> when it is damaged.
    /// </summary>
    public static byte[] Read(ZipArchive archive, string file)
    {
        if (archive.GetEntry(file) is not { Length: <= LARGEST_FILE } entry)
            throw new InvalidDataException($"\"{file}\" is missing or too large.");
        byte[] data = new byte[entry.Length];
        using Stream stream = entry.Open();
        stream.ReadExactly(data);
        return data;
    }

    private static void ExtractAll(ZipArchive archive, string folder, long mostBytes)
    {
        if (archive.Entries.Count > MOST_FILES)
            throw new InvalidDataException($"The archive holds {archive.Entries.Count} files.");
        foreach (ZipArchiveEntry entry in archive.Entries)
        {
            string path = Path.GetFullPath(Path.Combine(folder, entry.FullName.Replace('\\', '/')));
            if (!path.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal))
                throw new InvalidDataException($"The archive would write outside its folder: \"{entry.FullName}\".");
            if (Path.EndsInDirectorySeparator(entry.FullName))
                Directory.CreateDirectory(path);
            else
                mostBytes -= ExtractFile(entry, path, mostBytes);
        }
    }

    private static long ExtractFile(ZipArchiveEntry entry, string path, long mostBytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using Stream from = entry.Open();
        using FileStream to = File.Create(path);
        byte[] buffer = new byte[81920];
        long written = 0;
        while (true)
        {
            int read = from.Read(buffer);
            if (read == 0)
                return written;

            written += read;
            if (written > mostBytes)
                throw new InvalidDataException("The archive unpacks to more than is allowed.");
            to.Write(buffer, 0, read);
        }
    }
}
