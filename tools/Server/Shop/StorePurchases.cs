/*
 * Checks a purchase's receipt and delivers the product to the buyer or to the receiver of a gift.
 * Buy reads the purchase out of the receipt, compares it with the request, and calls Deliver if
 * the transaction isn't yet in the world's shared Transactions. Deliver passes subscriptions to
 * Vips and bundles to Bundles, marks battle passes as paid, and grants the rest as currency.
 * CheckReceiver answers beforehand whether a gift can be given.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Server;

/// <summary>Delivers what was paid for in the pretend store. A transaction is delivered once, however often the client sends it.</summary>
public sealed class StorePurchases : Area
{
    [Handles("/api/shop/buyStoreProduct")]
    private Reply Buy(User user, string transactionId, StoreProductType productType, string receipt, long giftToUserId, JObject? purchaseData)
    {
        StoreProduct product = GameData.Get(productType);
        JObject purchase = ReadPurchase(receipt) ?? throw new Refusal();
        Require((string?)purchase["orderId"] == transactionId && (string?)purchase["productId"] == product.googlePlayStoreId);
        HashSet<string> granted = World.Part<Transactions>().granted;
        // A repeated transaction skips delivery but still gets the normal reply, so a client that
        // missed the first answer can finish.
        if (!granted.Contains(transactionId))
        {
            User receiver = giftToUserId == 0 ? user : World.GetUser(giftToUserId);
            Deliver(receiver, product, SeasonOf(purchaseData), paidAt: (long?)purchase["purchaseTime"] ?? Now);
            // The id is recorded after delivery, so an exception in Deliver leaves the transaction
            // open for another try.
            granted.Add(transactionId);
            if (receiver != user)
                Push.UserInfo(receiver);
        }
        return Reply.Packed(user.info);
    }

    [Handles("CHECK_GIFT_USER")]
    private void CheckReceiver(User user, long giftToUserId, StoreProductType productType, JObject? purchaseData)
    {
        User? receiver = World.FindUser(giftToUserId);
        Require(receiver != null, Result.GIFT_USER_NOT_FOUND);
        Require(GameData.Get(productType).persistence == StoreProductPersistence.CONSUMABLE);
        if (productType != BATTLE_PASS)
            return;

        int season = SeasonOf(purchaseData);
        UserBattlePass? pass = receiver.info.userBattlePasses.GetValueOrDefault(season);
        // A pass for the current season can be given to someone who has none yet. For an earlier
        // season the receiver must already have an unpaid one.
        Require(pass != null || season == GameData.CurrentSeason, Result.RECEIVER_DOES_NOT_OWN_BATTLE_PASS);
        Require(pass is not { paid: true }, Result.PRODUCT_ALREADY_OWNED_BY_RECEIVER);
    }

    /// <summary>
    /// The purchase is wrapped twice: the receipt's Payload is a string of JSON, whose json member
    /// is another. Text that fails to parse at one of these layers gives null, which Buy turns into
    /// a refusal.
    /// </summary>
    private static JObject? ReadPurchase(string receipt)
    {
        try
        {
            JObject payload = JObject.Parse((string?)JObject.Parse(receipt)["Payload"] ?? "");
            return JObject.Parse((string?)payload["json"] ?? "");
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private int SeasonOf(JObject? purchaseData) => (int?)purchaseData?["season"] ?? GameData.CurrentSeason;

    private void Deliver(User user, StoreProduct product, int season, long paidAt)
    {
        if (product.persistence == StoreProductPersistence.SUBSCRIPTION)
            Get<Vips>().Subscribe(user, product.type);
        else if (product.type == BATTLE_PASS)
            user.PassOf(season).paid = true;
        else if (!Get<Bundles>().HoldForClaim(user, product.type))
            Rewards.Grant(user, CurrenciesOf(product, user, paidAt));

        if (product.type is BUNDLE_TRIPLE_1 or BUNDLE_TRIPLE_2 or BUNDLE_TRIPLE_3)
            user.Economy.purchasedBundles.Add(product.type);
    }

    // An offer that has ended since the payment still counts, because the player was shown it.
    private RewardInfo CurrenciesOf(StoreProduct product, User user, long paidAt)
    {
        // Matching offers multiply each other, so 2 and 1.5 give 3, and none leaves 1. The
        // multiplier applies to diamonds but not to coins. Base and VIP extra are cut to whole
        // numbers separately: 55 and 15 at 1.5 give 82 + 22 = 104.
        float multiplier = GameData.offers.Where(offer => offer.storeProductType == product.type && paidAt < offer.endDate)
            .Aggregate(1f, (all, offer) => all * offer.quantityMultiplier);
        return new()
        {
            softReward = product.softCurrencyReward + (user.IsVip ? product.vipExtraSoftCurrencyReward : 0),
            hardReward = (int)(multiplier * product.hardCurrencyReward)
                + (user.IsVip ? (int)(multiplier * product.vipExtraHardCurrencyReward) : 0),
            tokenBoostAmount = product.tokenBoostReward,
        };
    }

    public sealed class Transactions
    {
        public HashSet<string> granted = [];
    }
}
