/*
 * Describes a timed offer on a product. An omitted multiplier stays 1, which leaves a price or a
 * quantity as it is.
 */
namespace EmberAndOath.Server;

public sealed class Offer
{
    [JsonProperty("_id")] public string id = "";
    public VirtualCurrencyProductType virtualCurrencyProductType, giftVirtualCurrencyProductType;
    public StoreProductType storeProductType;
    public long startDate, endDate;
    public float priceMultiplier = 1, quantityMultiplier = 1;
    public string backgroundUrl = "";
    public Dictionary<string, string> text = [];
}
