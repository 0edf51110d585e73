namespace EmberAndOath.Engine;

/// <summary>Where the program may write, by the system's custom. A test puts both somewhere else.</summary>
public static class Folders
{
    private static string? persistent, cache;

    /// <summary>The player's own files, kept until the player deletes them.</summary>
    public static string Persistent
    {
        get => persistent ??= Make(Path.Combine(Home(Environment.SpecialFolder.LocalApplicationData, ".local/share"), ProgramName));
        set => persistent = Make(value);
    }

    /// <summary>What can be fetched or made again; the system may empty it.</summary>
    public static string Cache
    {
        get => cache ??= Make(FindCache());
        set => cache = Make(value);
    }

    private static string ProgramName => AppDomain.CurrentDomain.FriendlyName;

    private static string FindCache()
    {
        if (OperatingSystem.IsWindows())
            return Path.Combine(Persistent, "Cache");
        if (OperatingSystem.IsMacOS())
            return Path.Combine(Home(Environment.SpecialFolder.UserProfile, ""), "Library", "Caches", ProgramName);
        string? custom = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
        string caches = Path.IsPathRooted(custom) ? custom : Path.Combine(Home(Environment.SpecialFolder.UserProfile, ""), ".cache");
        return Path.Combine(caches, ProgramName);
    }

    // An account without a home, as some services have, still gets a place to write.
    private static string Home(Environment.SpecialFolder folder, string below) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } path
            ? path
            : Path.Combine(Path.GetTempPath(), below);

    // When the folder can't be created, the program starts all the same. Code that writes there later has to handle the error.
    private static string Make(string folder)
    {
        try
        {
            return Directory.CreateDirectory(folder).FullName;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The folder \"{folder}\" can't be made: {error.Message}");
            return Path.GetFullPath(folder);
        }
    }
}
