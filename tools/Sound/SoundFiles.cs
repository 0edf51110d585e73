/*
 * Builds .ogg paths for effects and music under the repository's assets folder, without checking
 * that the files exist.
 */
namespace EmberAndOath.Sound;

/// <summary>The files of the finished sounds.</summary>
public static class SoundFiles
{
    public static string Effect(string name) => Path.Combine(Repository.Folder, "assets", "Sounds", name + ".ogg");

    public static string Track(string name) => Path.Combine(Repository.Folder, "assets", "Music", name + ".ogg");
}
