/*
 * Fetches asset bundles over HTTP into a folder on disk and opens them from there, as a coroutine
 * that reports through the BundleRequest. Load first tries the file on disk if the release id
 * stored for that bundle equals the current one, and otherwise downloads it. The id is stored only
 * after the new file has opened, so a matching id stands for a file that could be read at that
 * time.
 */
using System.Collections;
using System.Text;

namespace EmberAndOath.Client;

/// <summary>Downloads bundles and keeps them until a new release of the pictures is out.</summary>
public sealed class DownloadedAssets : IAssetDelivery
{
    private const int MOST_REDIRECTS = 5;

    private static ServiceSettings Settings => ServiceSettings.Current;

    public IEnumerator Load(string bundleName, BundleRequest request)
    {
        // Leaves the request untouched, so the caller can ask its next source.
        if (Settings is { CLOUD_GET_ENTRY_URL: "" } or { CLOUD_RELEASE_ID: "" })
            yield break;

        string path = Path.Combine(Folders.Persistent, "DownloadedAssetBundles", "Android", bundleName);
        string versionKey = Variables.ASSET_BUNDLE_VERSION + bundleName;
        if (File.Exists(path) && PersistentData.GetString(versionKey, null) == Settings.CLOUD_RELEASE_ID)
        {
            Log.Info($"Nimbus loading cached asset bundle {bundleName} from {path}");
            yield return _LoadFileAssetBundleAsync(bundleName, path, request);
            // A cached file that no longer opens leaves Bundle null and falls through to a new
            // download.
            if (request.Bundle != null)
                yield break;
        }

        // The key goes before the download starts, so that a failed attempt can't pass for the
        // current release on the next Load.
        Forget(path, versionKey);
        Log.Info($"Nimbus downloading asset bundle {bundleName} to {path}");
        yield return LoadCloudAssetBundleAsync(bundleName, path, request);
        if (request.Error != null)
            yield break;

        yield return _LoadFileAssetBundleAsync(bundleName, path, request);
        if (request.Bundle == null)
        {
            Forget(path, versionKey);
            request.Error = "Nimbus damaged";
            yield break;
        }
        PersistentData.SetString(versionKey, Settings.CLOUD_RELEASE_ID);
        PersistentData.Save();
    }

    private static IEnumerator _LoadFileAssetBundleAsync(string bundleName, string path, BundleRequest request)
    {
        Task<AssetBundle?> opening = Task.Run(() => AssetBundle.OpenFile(bundleName, path));
        yield return Wait.For(opening);
        request.Bundle = opening.Result;
    }

    private static IEnumerator LoadCloudAssetBundleAsync(string bundleName, string path, BundleRequest request)
    {
        var address = new Uri(string.Format(Settings.CLOUD_GET_ENTRY_URL, Settings.CLOUD_PROJECT_ID, Settings.CLOUD_ENVIRONMENT,
            Settings.CLOUD_BUCKET_ID, Settings.CLOUD_RELEASE_ID, bundleName));
        string firstHost = address.Authority;
        // Counts from 0, so at most six requests are sent: the first and five redirects. A sixth
        // redirect ends in an error with its status, such as "Nimbus 302".
        for (int redirects = 0; ; redirects++)
        {
            WebRequest web = WebRequest.Download(address.AbsoluteUri, path);
            web.SetHeader("Accept", "application/octet-stream");
            if (address.Authority == firstHost)   // after a redirect, another host mustn't get the token
                web.SetHeader("Authorization", $"Basic {EncodeCloudAccessToken()}");
            web.Send();
            while (!web.IsDone)
            {
                request.Progress = web.Progress;
                yield return null;
            }

            if (web.Reply!.IsSuccess)
                yield break;
            if (redirects == MOST_REDIRECTS || FindRedirect(web.Reply, address) is not { } next)
            {
                request.Error = $"Nimbus {web.Reply.Status}";
                yield break;
            }
            address = next;
        }
    }

    /// <summary>
    /// Gives null unless there is exactly one Location header. A relative one is resolved against
    /// the current address, and a change from https to http is refused, while http to https is
    /// allowed.
    /// </summary>
    private static Uri? FindRedirect(WebReply reply, Uri from) =>
        reply.Status is 301 or 302 or 303 or 307 or 308 && reply.Header("Location") is [var location]
            && Uri.TryCreate(from, location, out Uri? to) && (to.Scheme == from.Scheme || to.Scheme == Uri.UriSchemeHttps)
                ? to
                : null;

    // Basic authentication with an empty user name, and the token as the password.
    private static string EncodeCloudAccessToken() =>
        Convert.ToBase64String(Encoding.UTF8.GetBytes($":{Settings.CLOUD_BUCKET_ACCESS_TOKEN}"));

    private static void Forget(string path, string versionKey)
    {
        PersistentData.DeleteKey(versionKey);
        if (File.Exists(path))
            File.Delete(path);
    }
}
