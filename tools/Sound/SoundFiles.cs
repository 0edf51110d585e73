namespace EmberAndOath.Sound;

/// <summary>Where the results lie: in assets, found from wherever the tool is started within the repository.</summary>
public static class Folder
{
    public static string Root()
    {
        for (DirectoryInfo? folder = new(Environment.CurrentDirectory); folder != null; folder = folder.Parent)
        {
            if (File.Exists(Path.Combine(folder.FullName, "EmberAndOath.slnx")))
                return folder.FullName;
        }
        throw new DirectoryNotFoundException("Start this inside the repository");
    }

    public static string Effect(string root, string name) => Path.Combine(root, "assets", "Sounds", name + ".ogg");

    public static string Track(string root, string name) => Path.Combine(root, "assets", "Music", name + ".ogg");
}
