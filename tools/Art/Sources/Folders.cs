/*
 * Derives the tool's and the assets' paths from the repository's folder.
 */
namespace EmberAndOath.Art;

public static class Folders
{
    public static readonly string Tool = Path.Combine(Repository.Folder, "tools", "Art");
    public static readonly string Assets = Path.Combine(Repository.Folder, "assets");
}
