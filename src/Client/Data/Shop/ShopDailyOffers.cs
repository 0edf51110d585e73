/*
 * Groups the day's gifts and coin offers with the date of their renewal.
 */
namespace EmberAndOath.Client;

public sealed class ShopDailyOffers
{
    public long id;
    public List<ShopDailyOffer> dailyOffers = [];
    public List<ShopSoftCurrencyOffer> softCurrencyOffers = [];
    public long nextRefreshDate;

    /// <summary>
    /// Gifts of cards don't count.
    /// </summary>
    public bool HasFreeDiamonds => dailyOffers.Exists(offer => offer.hardCurrency > 0 && !offer.claimed);

    public int GetRemainingTimeSeconds() => ServerClock.SecondsUntil(nextRefreshDate);
}
