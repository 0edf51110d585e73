/*
 * Checks how a downloaded map archive becomes an installed map folder, using real files on disk.
 * Download writes a zip to ArchivePath, Install unpacks it, and FindInstalled tells whether a
 * usable map is there. The tests then look at the parent of the map's folder, where rubbish from
 * an installation would show.
 */
using System.IO.Compression;

namespace EmberAndOath.Client.Tests;

public sealed class CustomMapFilesTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly CustomMapFiles files = new("isles", 3);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void An_incomplete_folder_is_no_map_and_gives_way_to_a_download()
    {
        Directory.CreateDirectory(Path.Combine(files.Folder, "a-leftover"));
        Assert.Null(files.FindInstalled());

        // The names mix a folder entry, forward slashes and backslashes, and the picture must
        // still end up as Images/sea.png beside Map.json.
        Download(("isles/", 0), ("isles/Map.json", 2), ("isles\\Images\\sea.png", 5));
        files.Install();

        Assert.Equal(5, new FileInfo(Path.Combine(files.FindInstalled()!, "Images", "sea.png")).Length);
        Assert.Equal([files.Folder], Directory.GetFileSystemEntries(Path.GetDirectoryName(files.Folder)!));
        Assert.Null(new CustomMapFiles("isles", 4).FindInstalled());
    }

    /// <summary>
    /// Three rows climb out of the target folder, the fourth reaches MOST_BYTES + 2 bytes with its
    /// Map.json, and the last has files outside the folder of its Map.json.
    /// </summary>
    [Theory]
    [InlineData("isles/Map.json", "../outside.txt", 1)]
    [InlineData("isles/Map.json", "isles\\..\\..\\outside.txt", 1)]
    [InlineData("isles/Map.json", "../isles-3.new-more/outside.txt", 1)]
    [InlineData("isles/Map.json", "isles/huge.png", CustomMapFiles.MOST_BYTES)]
    [InlineData("Map.json", "isles/other.json", 1)]
    public void A_bad_archive_leaves_nothing_behind(string map, string other, long bytes)
    {
        Download((map, 2), (other, bytes));

        Assert.Throws<InvalidDataException>(files.Install);
        Assert.Empty(Directory.GetFileSystemEntries(Path.GetDirectoryName(files.Folder)!));
    }

    private void Download(params (string Name, long Bytes)[] entries)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(files.ArchivePath)!);
        using ZipArchive archive = ZipFile.Open(files.ArchivePath, ZipArchiveMode.Create);
        // An archive in Create mode allows one open entry at a time, so each stream is closed
        // before the next entry is created.
        foreach ((string name, long bytes) in entries)
        {
            using Stream content = archive.CreateEntry(name, CompressionLevel.Fastest).Open();
            content.Write(new byte[bytes]);
        }
    }
}
