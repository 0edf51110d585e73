namespace EmberAndOath.Server;

/// <summary>A reward for reaching a number of trophies.</summary>
public sealed class RankedReward
{
    [JsonProperty("_id")] public string id = "";
    public int pointsRequired;
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public CardType cardType;
    public ChestType chestType;
}
