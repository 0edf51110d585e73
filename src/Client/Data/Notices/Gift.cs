namespace EmberAndOath.Client;

/// <summary>The gift of a message, for display only. The server's answer to dismissing the message says what is granted.</summary>
public sealed class Gift
{
    public int softCurrency, hardCurrency, battleTokens, tokenBoostAmount, points;
    public string? newCard;
    public Dictionary<string, int>? cards;
    public string? chestType;
}
