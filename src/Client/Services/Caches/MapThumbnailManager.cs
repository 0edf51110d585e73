namespace EmberAndOath.Client;

/// <summary>The small pictures of players' maps: from memory, from the disk, or downloaded once.</summary>
public sealed class MapThumbnailManager : Singleton<MapThumbnailManager>
{
    /// <summary>A small file can hold a huge picture. Larger ones are refused.</summary>
    public const int LARGEST_SIDE = 2048;

    /// <summary>When the pictures in memory have more pixels together, the oldest ones are forgotten. The disk still has them.</summary>
    public const long MOST_PIXELS = 4 * LARGEST_SIDE * LARGEST_SIDE;

    private const float TIMEOUT = 30;

    /// <summary>The oldest first.</summary>
    private readonly OrderedDictionary<string, Sprite> thumbnails = [];

    /// <summary>The callbacks that wait for each download.</summary>
    private readonly Dictionary<string, Signal<bool, Sprite?>> downloads = [];

    public void GetThumbnail(string mapId, int version, Action<bool, Sprite?> callback)
    {
        if (!CustomMapFolder.IsValidId(mapId))
        {
            Log.Error("A map with such an id can have no thumbnail");
            callback(false, null);
            return;
        }

        string name = CustomMapFolder.GetFolderName(mapId, version);
        if ((thumbnails.GetValueOrDefault(name) ?? ReadStored(name)) is { } thumbnail)
        {
            callback(true, thumbnail);
            return;
        }

        bool isFirst = downloads.TryAdd(name, new());
        downloads[name] += callback;
        if (isFirst)
            Download(mapId, version, name);
    }

    private static string PathOf(string name) => Path.Combine(Folders.Persistent, "Maps", name + ".png");

    private Sprite? ReadStored(string name)
    {
        Sprite? thumbnail = null;
        TryOnDisk(() =>
        {
            if (!File.Exists(PathOf(name)))
                return;

            thumbnail = Decode(name, File.ReadAllBytes(PathOf(name)));
            if (thumbnail is null)
                File.Delete(PathOf(name));
        });
        return thumbnail;
    }

    private void Download(string mapId, int version, string name)
    {
        string address = $"{Constants.MAP_REPOSITORY_URL}/{name}.png";
        RequestManager.Instance.Send(WebRequest.Get(address), response =>
        {
            Sprite? thumbnail = response is { statusCode: 200, data: { } file } ? Decode(name, file) : null;
            if (thumbnail is null)
                Log.Error($"error downloading thumbnail mapId={mapId} version={version} url={address} error="
                    + (response.statusCode == 200 ? "no picture" : response.statusCode));
            else
                TryOnDisk(() => WholeFile.Write(PathOf(name), response.data!));
            downloads.Remove(name, out Signal<bool, Sprite?>? waiting);
            waiting!.Invoke(thumbnail is not null, thumbnail);
        }, cancelWithObject: null, TIMEOUT);
    }

    private Sprite? Decode(string name, byte[] file)
    {
        if (Pictures.Decode(file, name, LARGEST_SIDE) is not { } image)
            return null;

        var thumbnail = new Sprite(name, image);
        thumbnails[name] = thumbnail;
        while (thumbnails.Values.Sum(PixelsOf) > MOST_PIXELS)
            thumbnails.RemoveAt(0);   // not disposed, because a list may still show it
        return thumbnail;
    }

    private static long PixelsOf(Sprite thumbnail) => (long)thumbnail.Width * (long)thumbnail.Height;

    // The disk is only a cache. Without it the thumbnail is downloaded again.
    private static void TryOnDisk(Action access)
    {
        try
        {
            access();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A thumbnail can't be kept on disk: {error.Message}");
        }
    }
}
