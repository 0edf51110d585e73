namespace EmberAndOath.Server;

/// <summary>A step of the road of the leagues.</summary>
public sealed class RankedReward
{
    [JsonProperty("_id")] public string id = "";
    public int pointsRequired;
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public CardType cardType;
    public ChestType chestType;
}
