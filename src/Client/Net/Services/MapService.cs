/*
 * Fetches, checks and uploads maps made by players. The three list methods differ only in their
 * path and share ReadMaps, which takes the list from the unpacked data, while GetMap and UploadMap
 * read Data as it is. No page position is kept here, so the caller passes the date on from page to
 * page.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum MapServiceResult
{
    SUCCESS = 0,
    INVALID_DATA = 1,
    NOT_THE_AUTHOR = 2,
    MAP_TOO_BIG = 3,
    MAP_NOT_FOUND = 4,
    /// <summary>
    /// Stands for status 401, which Service tells apart from the refusals that carry a resultCode.
    /// </summary>
    AUTHENTICATION_FAILED = 5,
    CONNECTION_FAILED = 6,
    UNKNOWN_ERROR = 7,
}

/// <summary>
/// Maps that players made. Lists come in pages: <c>lastCreationDate</c> is -1 for the first one, then the date of the last map so far.
/// </summary>
public static class MapService
{
    public static void GetMap(string mapId, Action<MapServiceResult, CustomMap?> callback) =>
        Post("/api/map/getMap", new { mapId }, Answer.To(callback, reply => reply.Data.As<CustomMap>()));

    /// <summary>
    /// A caller that passes -1 again gets the first page again, so it has to take the date from the
    /// last map of the list it received.
    /// </summary>
    public static void GetMaps(long lastCreationDate, Action<MapServiceResult, List<CustomMap>?> callback) =>
        Post("/api/map/getMaps", new { lastCreationDate }, Answer.To(callback, ReadMaps));

    public static void GetUserMaps(long lastCreationDate, Action<MapServiceResult, List<CustomMap>?> callback) =>
        Post("/api/map/getUserMaps", new { lastCreationDate }, Answer.To(callback, ReadMaps));

    public static void GetNonValidatedMaps(long lastCreationDate, Action<MapServiceResult, List<CustomMap>?> callback) =>
        Post("/api/map/getNonValidatedMaps", new { lastCreationDate }, Answer.To(callback, ReadMaps));

    public static void ValidateMap(string mapId, Action<MapServiceResult> callback) =>
        Post("/api/map/validateMap", new { mapId }, callback);

    /// <summary>Gives the map's new version. The bytes are sent in base64.</summary>
    public static void UploadMap(string mapId, string name, byte[] mapData, byte[]? thumbnailData, Action<MapServiceResult, int> callback) =>
        Post("/api/map/uploadMap", new { mapId, name, mapData, thumbnailData = thumbnailData ?? [] },
            Answer.To(callback, reply => reply.Data["version"].As<int>()));

    public static LocKey GetLocKey(this MapServiceResult result) => ResultTexts.Of(result);

    /// <summary>
    /// Handed to Answer.To as a method, so a change here affects all three lists.
    /// </summary>
    private static List<CustomMap> ReadMaps(Payload reply) => reply.Data.Unpacked["maps"].As<List<CustomMap>>();
}
