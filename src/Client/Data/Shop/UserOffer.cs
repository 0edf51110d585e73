namespace EmberAndOath.Client;

/// <summary>The shop's offers for this player only.</summary>
public sealed class UserOffer
{
    public long userId;
    public ShopDailyOffers? dailyOffers;
    public ShopCosmeticOffers? cosmeticOffers;
    public RewardedOffer? rewardedOffer;
}
