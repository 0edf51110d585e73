using System.Collections.Specialized;
using System.Globalization;
using System.Web;

namespace EmberAndOath.Client;

/// <summary>
/// Makes links to replays, players and the game, and receives those with which the game was opened. The target is stored until the menu
/// has opened it, which may be after the start and the sign-in. A menu that is already open is told by a signal.
/// </summary>
public sealed class FirebaseDynamicLinks : Component
{
    /// <summary>With the id of the match.</summary>
    public static Signal<long> OnViewReplayLink = new();

    /// <summary>With the id of the user.</summary>
    public static Signal<long> OnViewUserLink = new();

    static FirebaseDynamicLinks() => SharedState.Register(static () =>
    {
        OnViewReplayLink = new();
        OnViewUserLink = new();
    });

    /// <summary>Calls back once, with null when no link could be made.</summary>
    /// <param name="metadata">What the link looks like in a chat: "title", "description" and "imageUrl".</param>
    public static void GenerateDynamicLink(
        IEnumerable<KeyValuePair<string, string>> parameters, IReadOnlyDictionary<string, string>? metadata, Action<string?> callback)
    {
        string query = string.Join('&', parameters.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
        string address = $"{ServiceSettings.Current.LINK_ADDRESS}/{(query.Length > 0 ? "?" : "")}{query}";
        if (Uri.TryCreate(address, UriKind.Absolute, out Uri? link) && !link.IsFile)
        {
            Task<string> shortening = PlatformServices.Links.Shorten(new SharedLink(link, ServiceSettings.Current.LINK_FALLBACK_PAGE, metadata));
            shortening.ContinueWith(done => MainThread.Post(() => callback(ReadShortLink(done))), TaskContinuationOptions.ExecuteSynchronously);
            return;
        }
        Log.Warning("There is no address for links in the settings");
        callback(null);
    }

    protected override void Start()
    {
        Log.Info("Listening to Dynamic Links");
        PlatformServices.Links.Listen(OnDynamicLink);
    }

    private static string? ReadShortLink(Task<string> shortening)
    {
        if (shortening.IsCanceled)
            Log.Error("GetShortLinkAsync was canceled.");
        else if (shortening.Exception is { } error)
            Log.Error($"GetShortLinkAsync encountered an error: {error.GetBaseException().Message}");
        else
            Log.Info($"Generated short link {shortening.Result}");
        return shortening.IsCompletedSuccessfully ? shortening.Result : null;
    }

    private static void OnDynamicLink(Uri link)
    {
        Log.Info($"Received dynamic link {link}");
        NameValueCollection query = HttpUtility.ParseQueryString(link.Query);
        if (!Enum.TryParse(query["type"], out LinkType type))
            return;

        switch (type)
        {
            case LinkType.REFERRAL:
                if (TryReadId(query, "referrerId", out long referrer) && TryReadId(query, "timestamp", out long time))
                    Keep((Variables.REFERRER_ID, referrer), (Variables.REFERRER_TIMESTAMP, time));
                break;
            case LinkType.REPLAY:
                if (TryReadId(query, "matchId", out long match))
                {
                    Keep((Variables.REPLAY_ID, match));
                    OnViewReplayLink.Invoke(match);
                }
                break;
            case LinkType.USER:
                if (TryReadId(query, "userId", out long user))
                {
                    Keep((Variables.LINK_USER_ID, user));
                    OnViewUserLink.Invoke(user);
                }
                break;
            default:
                Log.Error("Dynamic Link Type not found");
                break;
        }
    }

    private static bool TryReadId(NameValueCollection query, string name, out long id) =>
        long.TryParse(query[name], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out id);

    private static void Keep(params ReadOnlySpan<(string Key, long Id)> ids)
    {
        foreach ((string key, long id) in ids)
            PersistentData.SetLong(key, id);
        PersistentData.Save();
    }
}
