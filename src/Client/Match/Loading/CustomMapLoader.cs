/*
 * Repeats download, unpacking and building until the map stands in the scene or the player leaves.
 * The steps are coroutines and return no result, so success is judged by whether CustomMapFiles
 * finds an installed map and Build accepts it. Each failure is logged and leads to the same
 * question to the player.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Builds a map that a player has made, and downloads it first if it isn't on this device. If that fails, the player can try again or leave
/// the match.
/// </summary>
internal sealed class CustomMapLoader(GameViewController match, string? mapId, int version)
{
    private readonly CustomMapFiles files = new(mapId, version);

    /// <summary>Ends when the map is built or the player leaves the match.</summary>
    public IEnumerator _CreateCustomMap()
    {
        while (!match.Exit.IsLeaving)
        {
            // Tested first because the archive's name and paths throw for an id that must not be
            // used in a path.
            if (CustomMapFolder.IsValidId(mapId))
            {
                yield return _DownloadCustomMap();
                // The player may have left during the download, and then nothing must be built.
                if (match.Exit.IsLeaving || (files.FindInstalled() is { } directory && Build(directory)))
                    yield break;
            }
            else
            {
                Log.Error("A map with such an id can't be downloaded");
            }

            yield return OfferRetry();
        }
    }

    private IEnumerator _DownloadCustomMap()
    {
        // An installed map needs no download, so a retry after a failed download starts here
        // again, while one after a failed build finds the files removed.
        if (files.FindInstalled() is not null)
            yield break;

        string url = $"{Constants.MAP_REPOSITORY_URL}/{files.ArchiveName}";
        WebRequest request = WebRequest.Download(url, files.ArchivePath, CustomMapFiles.MOST_BYTES);
        // Ends the download if the match goes away before it is done.
        match.WhileAlive.AtEnd(request.Abort);
        request.Send();
        yield return Wait.Until(() => request.IsDone);

        if (request.Reply is not { Status: 200 })
        {
            Log.Error($"The map {files.ArchiveName} didn't come: {request.Reply!.Error ?? $"status {request.Reply.Status}"}");
            yield break;
        }

        // Unpacking can take long, so it runs on a thread of the pool while the coroutine waits.
        Task installing = Task.Run(files.Install);
        yield return Wait.For(installing);
        // The task wraps what Install threw, so the inner exception has the useful message. It is
        // only logged: the caller notices that no map is installed.
        if (installing.Exception?.InnerException is { } error)
            Log.Error($"The map {files.ArchiveName} can't be unpacked: {error.Message}");
    }

    private bool Build(string directory)
    {
        // Unreadable, invalid and unbuildable maps all end in the same catch, so the player gets
        // the question instead of a broken coroutine.
        try
        {
            var map = RulesJson.Read<MapData>(File.ReadAllText(Path.Combine(directory, MapData.MAP_FILE_NAME)));
            SeaCrossings.AddTo(map, MapBuilder.Check(map));
            match.SceneObject.Parent!.AddChild(MapBuilder.Build(map, new MapPictures(Path.Combine(directory, MapData.MAP_IMAGES_FOLDER_NAME))));
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"The map {files.ArchiveName} can't be built", error);
            files.Remove();   // or another try would read the same files
            return false;
        }
    }

    private IEnumerator OfferRetry()
    {
        // Retry needs no action of its own: once the alert closes, the loop begins again. The back
        // button is shut off so that one of the two answers must be given.
        AlertButton[] answers = [AlertButton.Retry(null, closeAlert: true), AlertButton.Cancel(match.Exit.GoToMenu, closeAlert: true)];
        yield return AlertViewController.Instance.Show(LocKey.DOWNLOAD_MAP_ERROR, answers, backButtonCloses: false);
    }
}
