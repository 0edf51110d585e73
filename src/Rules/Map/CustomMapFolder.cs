namespace EmberAndOath.Rules;

/// <summary>A map made by a player, known by its id and version.</summary>
public static class CustomMapFolder
{
    /// <summary>
    /// The name of the map's folder and archive. The id comes from whoever set up the match, so only letters, digits, "-"
    /// and "_" may reach a path.
    /// </summary>
    public static string GetFolderName(string? mapId, int version) => IsValidId(mapId)
        ? $"{mapId}-{version}"
        : throw new ArgumentException("The id of a custom map has only letters, digits, \"-\" and \"_\"", nameof(mapId));

    public static bool IsValidId(string? mapId) =>
        !string.IsNullOrEmpty(mapId) && mapId.All(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_');
}
