/*
 * Initialize waits in a routine for the Firebase backend, and until collecting has started the
 * Service property is null and calls are dropped. Revenue, advertisements and other events all end
 * in LogEvent, where Typed converts the parameters. User properties take a shorter way, since
 * AsText turns all of them into text.
 */
using System.Collections;
using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>Passes calls on to <see cref="PlatformServices.Analytics"/>, which only accepts long, double and text values.</summary>
public sealed class FirebaseAnalyticsProvider : AnalyticsProvider
{
    // The backend's own names
    private const string PURCHASE = "purchase", AD_IMPRESSION = "ad_impression";
    private const string AD_FORMAT = "ad_format", AD_SOURCE = "ad_source", AD_PLATFORM = "ad_platform", VALUE = "value", CURRENCY = "currency";

    private bool available;

    private IAnalyticsService? Service => available ? PlatformServices.Analytics : null;

    public override void Initialize()
    {
        if (!available)
            StartRoutine(WaitForBackend());
    }

    public override void SetUserId(string? userId) => Service?.SetUserId(userId);

    public override void SetUserData(IReadOnlyDictionary<string, object?> data)
    {
        // Goes through SetUserDataOnce because that sets one property in its own ServiceCall.Try;
        // a failing one doesn't stop the others.
        foreach ((string key, object? value) in data)
            SetUserDataOnce(key, value);
    }

    public override void SetUserDataOnce(string key, object? value) => ServiceCall.Try(() => Service?.SetUserProperty(key, AsText(value)));

    public override void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        Dictionary<string, object> typed = parameters?.ToDictionary(pair => pair.Key, pair => Typed(pair.Value)) ?? [];
        if (eventName is AnalyticsController.REWARDED_AD or AnalyticsController.INTERSTITIAL_AD)
        {
            typed[AD_FORMAT] = eventName == AnalyticsController.REWARDED_AD ? "rewarded" : "interstitial";
            // Typed has already turned a float into a double, so both match here, while a whole
            // number has become a long and adds no value. The eCPM is the revenue of a thousand
            // impressions, so 12.5 gives 0.0125 for this one.
            if (typed.GetValueOrDefault(AnalyticsController.ECPM) is double ecpm)
            {
                typed[VALUE] = ecpm / 1000;
                typed[CURRENCY] = "USD";
            }
        }
        Service?.LogEvent(eventName, typed.Count > 0 ? typed : null);
    }

    /// <summary>
    /// When the currency can't be converted to US dollars, the product's reference price is
    /// reported instead.
    /// </summary>
    public override void LogRevenue(string transactionId, StoreProduct product, float revenue, string currency, string? receipt,
        IReadOnlyDictionary<string, object?>? parameters) =>
        LogEvent(PURCHASE, new Dictionary<string, object?>
        {
            [AnalyticsController.PRODUCT] = product.type.ToString().ToLowerInvariant(),
            [AnalyticsController.PRICE] = Finance.ConvertToUSD(currency, (decimal)revenue) ?? product.referencePrice,
        });

    public override void LogAdRevenue(double revenue, string network, string placementType) =>
        LogEvent(AD_IMPRESSION, new Dictionary<string, object?>
        {
            [AD_FORMAT] = placementType, [VALUE] = revenue, [CURRENCY] = "USD", [AD_SOURCE] = network, [AD_PLATFORM] = "x3m",
        });

    /// <summary>
    /// Only these four number types stay numbers. Others, such as bool, become text, and null
    /// becomes "null".
    /// </summary>
    private static object Typed(object? value) => value switch
    {
        int or long => Convert.ToInt64(value),
        float or double => Convert.ToDouble(value),
        _ => AsText(value),
    };

    /// <summary>
    /// A list is joined item by item, so 3, 7 and null give "3,7,null". The invariant culture keeps
    /// 0.5 as "0.5" on devices that write a decimal comma, which couldn't be told from the
    /// separator.
    /// </summary>
    private static string AsText(object? value) => value switch
    {
        null => "null",
        IList list => string.Join(',', list.Cast<object?>().Select(AsText)),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
    };

    private IEnumerator WaitForBackend()
    {
        // Waiting would take at least a frame, and the session's first event is logged right after this call.
        if (!FirebaseManager.Instance.Initialized)
            yield return FirebaseManager.Instance.UntilKnown();
        // If the backend failed, StartCollecting isn't called and the provider stays silent.
        available = FirebaseManager.Instance.Initialized && ServiceCall.Try(PlatformServices.Analytics.StartCollecting);
    }
}
