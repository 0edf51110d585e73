namespace EmberAndOath.Client;

/// <summary>What the shop offers to this player alone.</summary>
public sealed class UserOffer
{
    public long userId;
    public ShopDailyOffers? dailyOffers;
    public ShopCosmeticOffers? cosmeticOffers;
    public RewardedOffer? rewardedOffer;
}
