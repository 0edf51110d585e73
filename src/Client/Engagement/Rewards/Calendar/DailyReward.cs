namespace EmberAndOath.Client;

/// <summary>The reward that the calendar shows for a day. The server decides what the player really gets.</summary>
public sealed record DailyReward
{
    /// <summary>Starts at 1.</summary>
    public int day;
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public MapType mapType;
    public ChestType chestType;
}
