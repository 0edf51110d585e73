namespace EmberAndOath.Rules;

/// <summary>The folders of maps that players made.</summary>
public static class CustomMapFolder
{
    /// <summary>
    /// The name of the map's folder and archive. The id may come from another player, so it must not contain anything that has a
    /// meaning in a path: only letters, digits, "-" and "_" are allowed.
    /// </summary>
    public static string GetFolderName(string? mapId, int version) => IsValidId(mapId)
        ? $"{mapId}-{version}"
        : throw new ArgumentException("The id of a custom map has only letters, digits, \"-\" and \"_\"", nameof(mapId));

    public static bool IsValidId(string? mapId) =>
        !string.IsNullOrEmpty(mapId) && mapId.All(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_');
}
