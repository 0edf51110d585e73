namespace EmberAndOath.Client;

/// <summary>Cards that are sold for coins today.</summary>
public sealed class ShopSoftCurrencyOffer
{
    public CardType cardType;
    public int cardAmount;
    public int price;
    public bool claimed;
}
