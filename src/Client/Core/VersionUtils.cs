namespace EmberAndOath.Client;

public static class VersionUtils
{
    /// <summary>The version of this program, such as "5.64.2".</summary>
    public static string ApplicationVersion { get; } = typeof(VersionUtils).Assembly.GetName().Version!.ToString(3);

    public static bool IsRequiredVersion(string requiredVersion) => IsRequiredVersion(ApplicationVersion, requiredVersion);

    /// <summary>
    /// Whether a version is at least the required one. Its suffix, such as "-beta", is ignored, and "1.2" is lower than "1.2.0".
    /// False if one of the texts isn't a version.
    /// </summary>
    public static bool IsRequiredVersion(string version, string requiredVersion) =>
        Version.TryParse(version.Split('-')[0], out Version? actual)
        && Version.TryParse(requiredVersion, out Version? required)
        && actual >= required;
}
