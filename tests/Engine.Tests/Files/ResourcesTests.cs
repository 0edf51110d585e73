/*
 * Checks that Resources reads by a name relative to its folder, gives null for a missing file and
 * throws for a name that leads outside. The folder is static, so the test puts the former one
 * back.
 */
namespace EmberAndOath.Engine.Tests;

public class ResourcesTests
{
    [Fact]
    public void Built_in_files_are_found_by_name_and_no_name_leads_elsewhere()
    {
        string before = Resources.Folder, folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "words.json"), "{}");
        Resources.Folder = folder;

        Assert.Equal("{}", Resources.ReadText("words.json"));
        Assert.Null(Resources.ReadText("Maps/missing.json"));
        // Refused because of the name itself, with an exception rather than the answer for a file
        // that does not exist.
        Assert.Throws<ArgumentException>(() => Resources.Exists("../words.json"));
        Assert.Throws<ArgumentException>(() => Resources.Read("/etc/hostname"));

        Resources.Folder = before;
        Directory.Delete(folder, recursive: true);
    }
}
