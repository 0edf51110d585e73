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

    public int GetRemainingTimeSeconds() => ServerClock.SecondsUntil(endDate);

    public bool EndsSoon() => GetRemainingTimeSeconds() < SOON_SECONDS;
}
