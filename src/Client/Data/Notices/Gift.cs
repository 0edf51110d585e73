namespace EmberAndOath.Client;

/// <summary>Comes with news or a notification. What it really grants, the server says when that is dismissed.</summary>
public sealed class Gift
{
    public int softCurrency, hardCurrency, battleTokens, tokenBoostAmount, points;
    public string? newCard;
    public Dictionary<string, int>? cards;
    public string? chestType;
}
