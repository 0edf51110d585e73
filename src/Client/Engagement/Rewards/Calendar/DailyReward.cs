namespace EmberAndOath.Client;

/// <summary>What a day of the calendar shows. What it gives is the server's decision.</summary>
public sealed record DailyReward
{
    /// <summary>From 1.</summary>
    public int day;
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public MapType mapType;
    public ChestType chestType;
}
