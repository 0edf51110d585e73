/*
 * Initialize starts the attribution service, and the other calls turn into reports for its Track
 * method. Events and purchases go through TokenOf, which decides by the settings whether they are
 * reported at all, while subscriptions and advertisements need no token. LogSubscription takes its
 * data from JSON nested in the store's receipt. GetAttribution works in the other direction: it
 * reads from the service which campaign brought the player, for AttributionHandler to pass on.
 */
using Newtonsoft.Json.Linq;
using static EmberAndOath.Client.AnalyticsController;

namespace EmberAndOath.Client;

/// <summary>
/// Reports subscriptions and the revenue of advertisements to the attribution service. Purchases and a few other events are only reported
/// if the settings have a token for them.
/// </summary>
public sealed class AdjustAnalyticsProvider : AnalyticsProvider
{
    /// <summary>
    /// A name that isn't listed here is not reported, even if the settings have a token for it.
    /// </summary>
    private static readonly string[] TRACKED =
        [TUTORIAL_START, SET_TUTORIAL_COMPLETE, USER_REGISTERED_EVENT, MATCH_START_EVENT, MATCH_FINISH_EVENT, PURCHASE];

    private bool available;

    private static IAttributionService Service => PlatformServices.Attribution;

    /// <summary>Null until the service knows it.</summary>
    public static Dictionary<string, object?>? GetAttribution() => Service.Attribution is not { } attribution ? null : new()
    {
        [ATTRIBUTION_DATE] = TimeUtils.GetTimestamp(withOffset: true),
        [ATTRIBUTION_SOURCE] = attribution.Network,
        [ATTRIBUTION_MEDIUM] = attribution.CostType,
        [ATTRIBUTION_CREATIVE] = attribution.Creative,
        [ATTRIBUTION_CAMPAIGN] = attribution.Campaign,
        [ATTRIBUTION_AD_GROUP] = attribution.AdGroup,
    };

    public override void Initialize()
    {
        // The service is started only once, however often Initialize runs. The flag is set after
        // Start has returned, so a start that throws is tried again by the next Initialize.
        if (!available)
            Service.Start(ServiceSettings.Current.ATTRIBUTION_APP_TOKEN);
        available = true;
    }

    public override void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (available && TokenOf(eventName) is { } token)
            Service.Track(new AttributionReport.Event(token));
    }

    public override void LogRevenue(string transactionId, StoreProduct product, float revenue, string currency, string? receipt,
        IReadOnlyDictionary<string, object?>? parameters)
    {
        if (available && TokenOf(PURCHASE) is { } token)
            Service.Track(new AttributionReport.Event(token, revenue, currency));
    }

    public override void LogAdRevenue(double revenue, string network, string placementType) =>
        Service.Track(new AttributionReport.AdRevenue("publisher_sdk", revenue, "USD", network, placementType));

    public override void LogSubscription(PurchaseEvent purchaseEvent)
    {
        if (!available)
            return;
        // The receipt is JSON in three layers: the text in "Payload" is itself JSON, and so is the
        // text in that object's "json". The signature is read from the middle layer, the order id
        // and purchase token from the innermost. If one layer can't be read, nothing is reported.
        if (!SharedJson.TryRead(purchaseEvent.receipt, out JObject? receipt)
            || !SharedJson.TryRead((string?)receipt["Payload"], out JObject? payload)
            || !SharedJson.TryRead((string?)payload["json"], out JObject? purchase))
        {
            Log.Error("Google Play receipt wrapper is null!");
            return;
        }

        // Millionths of the currency unit as a whole number: a price of 4.5 becomes "4500000". The
        // cast cuts off what is smaller.
        string price = $"{(long)(purchaseEvent.localizedPrice * 1_000_000)}";
        // A purchase without a time gives "0".
        string date = $"{(long?)purchase["purchaseTime"] ?? 0}";
        Log.Info($"Subscription price: {price} date: {date}");
        Service.Track(new AttributionReport.Subscription(price, purchaseEvent.isoCurrencyCode, purchaseEvent.storeSpecificId,
            (string?)purchase["orderId"], (string?)payload["signature"], (string?)purchase["purchaseToken"], date));
    }

    protected override void OnEnable() => WhileEnabled.Listen(GameLoop.Paused, OnPaused);

    /// <summary>
    /// Gives null for an untracked name, a missing token and an empty one alike, so callers need
    /// only one check.
    /// </summary>
    private static string? TokenOf(string eventName) =>
        TRACKED.Contains(eventName) && ServiceSettings.Current.ATTRIBUTION_EVENT_TOKENS.GetValueOrDefault(eventName) is { Length: > 0 } token
            ? token
            : null;

    private static void OnPaused(bool isPaused) => ServiceCall.Try(() => Service.SetPaused(isPaused));
}
