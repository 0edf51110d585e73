/*
 * Groups the daily, cosmetic and rewarded offers of one player; the daily and cosmetic parts each
 * carry their own refresh date.
 */
namespace EmberAndOath.Server;

/// <summary>The player's own shop.</summary>
public sealed class UserOffer
{
    public long userId;
    public ShopDailyOffers dailyOffers = new();
    public ShopCosmeticOffers cosmeticOffers = new();
    public RewardedOffer rewardedOffer = new();
}

public sealed class RewardedOffer
{
    public RewardedAdType type;
    public CardType cardType;
    public int amount;
    public long nextShowDate;
}
