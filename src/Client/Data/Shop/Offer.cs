using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>For a limited time, an item is cheaper, or a store product contains more. The other product type is NONE.</summary>
public sealed class Offer
{
    private const int SOON_SECONDS = 300;

    [JsonProperty("_id")] public string id = "";
    public VirtualCurrencyProductType virtualCurrencyProductType;
    public StoreProductType storeProductType;
    public long startDate, endDate;
    public float priceMultiplier, quantityMultiplier;
    public VirtualCurrencyProductType giftVirtualCurrencyProductType;
    public string backgroundUrl = "";
    public Dictionary<string, string> text = [];

    /// <summary>False from its last second on, since the server's clock is known only roughly and nothing may be promised too late.</summary>
    public bool IsRunning => GetRemainingTimeSeconds() > 0;

    public int GetRemainingTimeSeconds() => ServerClock.SecondsUntil(endDate);

    public bool EndsSoon() => GetRemainingTimeSeconds() < SOON_SECONDS;
}
