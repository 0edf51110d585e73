using System.Collections.ObjectModel;
using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>
/// Addresses, ids and keys of outside services, from assets/services.json, which whoever publishes the game fills in. An
/// empty one switches its feature off. None may ever be logged.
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

    // The game's own servers, as "https://host". Without them there is practice.

    public string SERVICES_URL { get; init; } = "";

    /// <summary>{0} is "a" or "b", whichever speaks this version's protocol.</summary>
    public string GAME_SERVER_URL { get; init; } = "";
    public string REPLAYS_URL { get; init; } = "";
    public string LEADERBOARDS_URL { get; init; } = "";
    public string ANALYTICS_URL { get; init; } = "";

    /// <summary>Tells from the address of this machine in which country it is, for the player's first flag.</summary>
    public string GEOLOCATION_URL { get; init; } = "";
    public string GEOLOCATION_KEY { get; init; } = "";

    /// <summary>
    /// Where pictures are downloaded that the game didn't bring along: {0} project, {1} environment, {2} bucket, {3} release,
    /// {4} bundle.
    /// </summary>
    public string CLOUD_GET_ENTRY_URL { get; init; } = "";
    public string CLOUD_PROJECT_ID { get; init; } = "";
    public string CLOUD_ENVIRONMENT { get; init; } = "production";
    public string CLOUD_BUCKET_ID { get; init; } = "";
    public string CLOUD_BUCKET_ACCESS_TOKEN { get; init; } = "";

    /// <summary>Also the mark of what was downloaded: a new one downloads everything again.</summary>
    public string CLOUD_RELEASE_ID { get; init; } = "";

    /// <summary>Links to replays, players and invitations begin so.</summary>
    public string LINK_ADDRESS { get; init; } = "";

    /// <summary>Where such a link leads on a device without the game.</summary>
    public string LINK_FALLBACK_PAGE { get; init; } = "";

    /// <summary>The picture that a chat shows beside a link.</summary>
    public string LINK_PREVIEW_IMAGE { get; init; } = "";

    // The pages to which a new player agrees.

    public string TOS_LINK { get; init; } = "";
    public string PRIVACY_LINK { get; init; } = "";

    /// <summary>The web form for opinions.</summary>
    public string FEEDBACK_FORM { get; init; } = "";

    /// <summary>Where players write who need help.</summary>
    public string SUPPORT_ADDRESS { get; init; } = "";

    // The game and its places at the network of advertisements

    public string AD_APP_KEY { get; init; } = "";
    public string AD_REWARDED_PLACEMENT { get; init; } = "";
    public string AD_BACKUP_PLACEMENT { get; init; } = "";
    public string AD_INTERSTITIAL_PLACEMENT { get; init; } = "";
    public string AD_BANNER_PLACEMENT { get; init; } = "";

    /// <summary>The store's page of another game of ours, and the words on the banner that leads there.</summary>
    public string CROSS_PROMOTION_URL { get; init; } = "";
    public string CROSS_PROMOTION_TEXT { get; init; } = "";

    /// <summary>The game at the service that knows where players come from, and this edition's token for each event by its name.</summary>
    public string ATTRIBUTION_APP_TOKEN { get; init; } = "";
    public IReadOnlyDictionary<string, string> ATTRIBUTION_EVENT_TOKENS { get; init; } = ReadOnlyDictionary<string, string>.Empty;
    public string SEARCH_ADS_TOKEN { get; init; } = "";

    // The service that carries voices

    public string VOICE_CHAT_URL { get; init; } = "";
    public string VOICE_CHAT_DOMAIN { get; init; } = "";
    public string VOICE_CHAT_ISSUER { get; init; } = "vexqor2748-tz16";

    /// <summary>The folder of maps that players made.</summary>
    public string MAP_REPOSITORY_URL { get; init; } = "";

    /// <summary>The store that has the game's page.</summary>
    public string STORE_URL { get; init; } = "";

    /// <summary>Where a subscription is managed that was bought in the App Store.</summary>
    public string APP_STORE_SUBSCRIPTIONS_URL { get; init; } = "";

    /// <summary>The page of the edition for desktops.</summary>
    public string DESKTOP_EDITION_URL { get; init; } = "";

    /// <summary>What that store calls the two games that the settings recommend.</summary>
    public string LANTERN_APP_ID { get; init; } = "";
    public string TIDEWAR_APP_ID { get; init; } = "";

    /// <summary>The same with all of the game's servers at one address, as a developer has them.</summary>
    public ServiceSettings WithServer(string address) => this with
    {
        SERVICES_URL = address, GAME_SERVER_URL = address, REPLAYS_URL = address, LEADERBOARDS_URL = address, ANALYTICS_URL = address,
    };

    private static ServiceSettings Read()
    {
        try
        {
            return (Resources.Exists(FILE) ? JsonConvert.DeserializeObject<ServiceSettings>(Resources.ReadText(FILE) ?? "") : null) ?? new();
        }
        catch (JsonException)
        {
            Log.Error($"\"{FILE}\" can't be read, so there are no outside services.");   // the message may quote a key
            return new();
        }
    }
}
