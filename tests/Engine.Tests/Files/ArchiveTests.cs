/*
 * Checks that Archive.Extract restores files with their folders and refuses archives that lead out
 * of the target folder or unpack to too much. The tests build a zip of zero bytes in a temporary
 * folder of their own, unpack it into the subfolder Maps and then look at what is on the disk.
 */
using System.IO.Compression;

namespace EmberAndOath.Engine.Tests;

public sealed class ArchiveTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance for each test case, so each gets its own folder and Dispose
    /// removes it afterwards.
    /// </summary>
    private readonly string place = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(place, recursive: true);

    [Fact]
    public void An_archive_unpacks_with_its_folders()
    {
        // The limits are met exactly, with three entries and 5 + 0 + 2000 = 2005 bytes, so
        // reaching a limit is still allowed.
        Archive.Extract(Zip(("Iceland/Map.json", 5), ("Iceland/Images/", 0), ("Iceland/Images/sea.png", 2000)), Path.Combine(place, "Maps"), 3, 2005);
        Assert.Equal(2000, new FileInfo(Path.Combine(place, "Maps", "Iceland", "Images", "sea.png")).Length);
    }

    [Theory]
    [InlineData("../outside.txt", 5)]
    [InlineData("a/../../Maps2/outside.txt", 5)]
    [InlineData("..\\outside.txt", 5)]
    [InlineData("/outside.txt", 5)]
    [InlineData("bomb.bin", 2_000_000)]
    public void A_hostile_archive_writes_nothing_outside_its_folder(string name, int size)
    {
        string zip = Zip(("fine.txt", 5), (name, size));
        // The zeros of the last case shrink to very little in the zip, so the limit has to count
        // unpacked bytes.
        Assert.Throws<InvalidDataException>(() => Archive.Extract(zip, Path.Combine(place, "Maps"), mostFiles: 2, mostBytes: 1_000_000));
        // Beside the zip there is only the target folder, which exists even after a refusal.
        // Ordinal order puts the capital M first.
        Assert.Equal([Path.Combine(place, "Maps"), zip], Directory.GetFileSystemEntries(place).Order(StringComparer.Ordinal));
    }

    private string Zip(params (string Name, int Size)[] files)
    {
        string path = Path.Combine(place, "map.zip");
        using ZipArchive zip = ZipFile.Open(path, ZipArchiveMode.Create);
        foreach ((string name, int size) in files)
        {
            using Stream file = zip.CreateEntry(name).Open();
            // A name that ends in a slash is written with size 0 and so stands for a folder. Each
            // stream is closed before the next entry is opened, as an archive being created takes
            // one entry at a time.
            file.Write(new byte[size]);
        }
        return path;
    }
}
