using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>A reward on the league road. Its state for the player is in <see cref="EconomyInfo.rankedRewards"/>.</summary>
public sealed class RankedReward
{
    [JsonProperty("_id")] public string id = "";
    public int pointsRequired;
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public CardType cardType;
    public ChestType chestType;
}
