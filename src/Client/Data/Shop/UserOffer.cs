namespace EmberAndOath.Client;

/// <summary>The shop's offers for this player only.</summary>
public sealed class UserOffer
{
    public long userId;
    public ShopDailyOffers? dailyOffers;
    public ShopCosmeticOffers? cosmeticOffers;
    public RewardedOffer? rewardedOffer;

    /// <summary>Whether the server has newer offers by now.</summary>
    public bool IsOutdated => HasPassed(dailyOffers?.nextRefreshDate) || HasPassed(cosmeticOffers?.nextRefreshDate);

    private static bool HasPassed(long? date) => date > 0 && date <= ServerClock.Now;
}
