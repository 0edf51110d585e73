/*
 * Holds a player's daily offers and the card offers for soft currency. Both lists share one
 * refresh date, and each offer carries its own claimed flag.
 */
namespace EmberAndOath.Server;

public sealed class ShopDailyOffers
{
    public long id;
    public List<ShopDailyOffer> dailyOffers = [];
    public List<ShopSoftCurrencyOffer> softCurrencyOffers = [];
    public long nextRefreshDate;
}

public sealed class ShopDailyOffer
{
    public int hardCurrency;
    public CardType cardType;
    public int cardAmount;
    public bool claimed;
}

public sealed class ShopSoftCurrencyOffer
{
    public CardType cardType;
    public int cardAmount, price;
    public bool claimed;
}
