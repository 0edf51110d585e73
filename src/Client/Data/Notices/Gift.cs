namespace EmberAndOath.Client;

/// <summary>The gift that comes with a news item or a notification, for display. The server grants it, and says what it was, when the message is dismissed.</summary>
public sealed class Gift
{
    public int softCurrency, hardCurrency, battleTokens, tokenBoostAmount, points;
    public string? newCard;
    public Dictionary<string, int>? cards;
    public string? chestType;
}
