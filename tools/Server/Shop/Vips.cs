/*
 * Starts subscriptions and, on each refresh of a subscriber, renews an expired one and holds the
 * daily coins. The next payday is kept in the user's VipPay, apart from the subscription itself.
 */
namespace EmberAndOath.Server;

/// <summary>Subscriptions. They renew by themselves, and pay some coins each day.</summary>
public sealed class Vips : Area
{
    private const int DAILY_COINS = 150, DAYS_OF_A_MONTH = 30;

    public void Subscribe(User user, StoreProductType plan)
    {
        user.Economy.vipSubscriptionActive = true;
        user.Economy.vipSubscriptionInfo = new()
        {
            store = StoreType.GOOGLE_PLAY, productType = plan, purchaseDate = Now, expirationDate = Now + LengthOf(plan),
        };
        // The first coins are due at the next midnight, not at once.
        user.Part<VipPay>().nextDate = Time.NextMidnight(Now);
    }

    public override void Refresh(User user)
    {
        SubscriptionInfo subscription = user.Economy.vipSubscriptionInfo;
        if (!user.IsVip || user.Part<VipPay>().nextDate is not { } payday)
            return;

        if (Now >= subscription.expirationDate)
            subscription.expirationDate = Now + LengthOf(subscription.productType);
        if (Now < payday)
            return;

        // A subscriber who returns after five days gets 150 coins once, since the next payday is
        // counted from now.
        Rewards.Hold(user, new() { type = RewardReasonType.SUBSCRIPTION, softReward = DAILY_COINS });
        user.Part<VipPay>().nextDate = Time.NextMidnight(Now);
    }

    /// <summary>
    /// The switch binds tighter than the multiplication, so the plans last 360, 90 or 30 days.
    /// </summary>
    private static long LengthOf(StoreProductType plan) =>
        Time.Days(DAYS_OF_A_MONTH * plan switch
        {
            StoreProductType.VIP_SUBSCRIPTION_12 => 12, StoreProductType.VIP_SUBSCRIPTION_3 => 3, _ => 1,
        });

    public sealed class VipPay
    {
        /// <summary>Null for a user who has never subscribed.</summary>
        public long? nextDate;
    }
}
