namespace EmberAndOath.Engine;

/// <summary>
/// The files that ship with the program, by their names below its folder "assets": "Localization/en.json".
/// </summary>
public static class Resources
{
    private static string? folder;

    public static string Folder
    {
        get => folder ??= FindFolder();
        set => folder = Path.GetFullPath(value);
    }

    public static bool Exists(string name) => File.Exists(PathOf(name));

    /// <summary>Where the file is, or would be. A name can't lead out of the folder.</summary>
    public static string PathOf(string name)
    {
        string path = Path.GetFullPath(Path.Combine(Folder, name));
        return path.StartsWith(Folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"\"{name}\" is no name of a built-in file.");
    }

    /// <summary>Null, and an error in the log, when there is no such file.</summary>
    public static byte[]? Read(string name) => Read(name, File.ReadAllBytes);

    /// <inheritdoc cref="Read(string)"/>
    public static string? ReadText(string name) => Read(name, File.ReadAllText);

    private static T? Read<T>(string name, Func<string, T> read) where T : class
    {
        try
        {
            return read(PathOf(name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The built-in file \"{name}\" can't be read: {error.Message}");
            return null;
        }
    }

    // The folder lies beside the program where that is installed. In development it lies further up, and a build may leave an
    // empty one beside the program.
    private static string FindFolder()
    {
        string beside = Path.Combine(AppContext.BaseDirectory, "assets");
        for (var above = new DirectoryInfo(AppContext.BaseDirectory); above != null; above = above.Parent)
        {
            string assets = Path.Combine(above.FullName, "assets");
            if (Directory.Exists(assets) && Directory.EnumerateFiles(assets, "*", SearchOption.AllDirectories).Any())
                return assets;
        }
        return beside;
    }
}
