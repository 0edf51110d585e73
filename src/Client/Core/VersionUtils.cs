namespace EmberAndOath.Client;

public static class VersionUtils
{
    /// <summary>The game's own version, as it is shown and compared.</summary>
    public static string ApplicationVersion { get; } = typeof(VersionUtils).Assembly.GetName().Version!.ToString(3);

    public static bool IsRequiredVersion(string requiredVersion) => IsRequiredVersion(ApplicationVersion, requiredVersion);

    /// <summary>
    /// Whether a version is at least another one. What follows a dash ("-beta") doesn't count, a missing part is less than 0,
    /// and what is no version is never enough.
    /// </summary>
    public static bool IsRequiredVersion(string version, string requiredVersion) =>
        Version.TryParse(version.Split('-')[0], out Version? actual)
        && Version.TryParse(requiredVersion, out Version? required)
        && actual >= required;
}
