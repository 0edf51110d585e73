using System.IO.Compression;

namespace EmberAndOath.Engine;

/// <summary>Unpacks zip files that came from elsewhere.</summary>
public static class Archive
{
    private const int LARGEST_FILE = 256 << 20;

    /// <summary>
    /// Unpacks into a new folder. Fails with <see cref="InvalidDataException"/> when the archive is damaged, would write outside the folder or
    /// is larger than allowed; the sizes that it states aren't trusted. A part may be unpacked by then.
    /// </summary>
    public static void Extract(string zip, string folder, int mostFiles, long mostBytes)
    {
        using ZipArchive archive = ZipFile.OpenRead(zip);
        if (archive.Entries.Count > mostFiles)
            throw new InvalidDataException($"The archive holds {archive.Entries.Count} files.");

        string inside = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;
        foreach (ZipArchiveEntry entry in archive.Entries)
        {
            string path = Path.GetFullPath(Path.Combine(inside, entry.FullName.Replace('\\', '/')));
            if (!path.StartsWith(inside, StringComparison.Ordinal))
                throw new InvalidDataException($"The archive would write outside its folder: \"{entry.FullName}\".");

            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            if (!Path.EndsInDirectorySeparator(path))
                mostBytes -= ExtractFile(entry, path, mostBytes);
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

    private static long ExtractFile(ZipArchiveEntry entry, string path, long mostBytes)
    {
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
