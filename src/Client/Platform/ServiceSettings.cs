using System.Collections.ObjectModel;
using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>
/// Addresses, ids and keys of all services. They come from assets/services.json, which the publisher of the game fills in. An
/// empty value switches its feature off. No value may be logged.
/// </summary>
public sealed record ServiceSettings
{
    private const string FILE = "services.json";

    private static ServiceSettings? current;

    static ServiceSettings() => SharedState.Register(static () => current = null);

    public static ServiceSettings Current
    {
        get => current ??= Read();
        set => current = value;
    }

    // The game's own servers, as "https://host". Without them the game only offers practice.

    public string SERVICES_URL { get; init; } = "";

    /// <summary>{0} is "a" or "b", depending on this version's protocol.</summary>
    public string GAME_SERVER_URL { get; init; } = "";
    public string REPLAYS_URL { get; init; } = "";
    public string LEADERBOARDS_URL { get; init; } = "";
    public string ANALYTICS_URL { get; init; } = "";

    /// <summary>The service that finds the player's country by the IP address, for the first flag.</summary>
    public string GEOLOCATION_URL { get; init; } = "";
    public string GEOLOCATION_KEY { get; init; } = "";

    /// <summary>
    /// Where asset bundles are downloaded that don't ship with the game: {0} project, {1} environment, {2} bucket, {3} release,
    /// {4} bundle.
    /// </summary>
    public string CLOUD_GET_ENTRY_URL { get; init; } = "";
    public string CLOUD_PROJECT_ID { get; init; } = "";
    public string CLOUD_ENVIRONMENT { get; init; } = "production";
    public string CLOUD_BUCKET_ID { get; init; } = "";
    public string CLOUD_BUCKET_ACCESS_TOKEN { get; init; } = "";

    /// <summary>When it changes, all bundles are downloaded again.</summary>
    public string CLOUD_RELEASE_ID { get; init; } = "";

    /// <summary>The beginning of links to replays and players, and of invitations.</summary>
    public string LINK_ADDRESS { get; init; } = "";

    /// <summary>What such a link opens on a device without the game.</summary>
    public string LINK_FALLBACK_PAGE { get; init; } = "";

    /// <summary>The picture that a chat shows beside a link.</summary>
    public string LINK_PREVIEW_IMAGE { get; init; } = "";

    // The pages to which a new player agrees.

    public string TOS_LINK { get; init; } = "";
    public string PRIVACY_LINK { get; init; } = "";

    /// <summary>The web form for feedback.</summary>
    public string FEEDBACK_FORM { get; init; } = "";

    /// <summary>The e-mail address for players who need help.</summary>
    public string SUPPORT_ADDRESS { get; init; } = "";

    // The game's key and placements at the ad network

    public string AD_APP_KEY { get; init; } = "";
    public string AD_REWARDED_PLACEMENT { get; init; } = "";
    public string AD_BACKUP_PLACEMENT { get; init; } = "";
    public string AD_INTERSTITIAL_PLACEMENT { get; init; } = "";
    public string AD_BANNER_PLACEMENT { get; init; } = "";

    /// <summary>The store's page of another game of ours, and the text on the banner that opens it.</summary>
    public string CROSS_PROMOTION_URL { get; init; } = "";
    public string CROSS_PROMOTION_TEXT { get; init; } = "";

    /// <summary>The game's token at the attribution service, and this edition's tokens for events, by their names.</summary>
    public string ATTRIBUTION_APP_TOKEN { get; init; } = "";
    public IReadOnlyDictionary<string, string> ATTRIBUTION_EVENT_TOKENS { get; init; } = ReadOnlyDictionary<string, string>.Empty;
    public string SEARCH_ADS_TOKEN { get; init; } = "";

    // The voice chat service

    public string VOICE_CHAT_URL { get; init; } = "";
    public string VOICE_CHAT_DOMAIN { get; init; } = "";
    public string VOICE_CHAT_ISSUER { get; init; } = "vexqor2748-tz16";

    /// <summary>The web folder with the maps that players made.</summary>
    public string MAP_REPOSITORY_URL { get; init; } = "";

    /// <summary>The store in which the game has its page.</summary>
    public string STORE_URL { get; init; } = "";

    /// <summary>The page to manage subscriptions from the App Store.</summary>
    public string APP_STORE_SUBSCRIPTIONS_URL { get; init; } = "";

    /// <summary>The page of the edition for desktops.</summary>
    public string DESKTOP_EDITION_URL { get; init; } = "";

    /// <summary>The store's ids of the two games that the settings screen recommends.</summary>
    public string LANTERN_APP_ID { get; init; } = "";
    public string TIDEWAR_APP_ID { get; init; } = "";

    /// <summary>Without one, the game only offers practice.</summary>
    public bool HasServer => SERVICES_URL != "";

    /// <summary>The same settings with one address for all of the game's servers, for developers.</summary>
    public ServiceSettings WithServer(string address) => this with
    {
        SERVICES_URL = address,
        GAME_SERVER_URL = address,
        REPLAYS_URL = address,
        LEADERBOARDS_URL = address,
        ANALYTICS_URL = address,
    };

    private static ServiceSettings Read()
    {
        try
        {
            string? json = Resources.Exists(FILE) ? Resources.ReadText(FILE) : null;
            return JsonConvert.DeserializeObject<ServiceSettings>(json ?? "") ?? new();
        }
        catch (JsonException)
        {
            Log.Error($"\"{FILE}\" can't be read, so there are no outside services.");   // the message may quote a key
            return new();
        }
    }
}
