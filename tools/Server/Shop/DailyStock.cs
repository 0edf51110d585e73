/*
 * Replaces a player's daily, cosmetic, rewarded and free card offers when the stored refresh date
 * has passed. Refresh runs when the client asks for its initial data, so a shop is renewed on the
 * player's next visit and not by a timer. The new objects carry fresh claimed marks, and
 * VirtualPurchases later sells or hands out what they list. Amounts and prices come from the
 * dailyStock section.
 */
namespace EmberAndOath.Server;

/// <summary>Renews the offers in each player's shop once a day.</summary>
public sealed class DailyStock : Area
{
    private const int SLOTS = 3;

    private Amounts Stock => Section<Amounts>("dailyStock");

    public override void Refresh(User user)
    {
        UserOffer shop = user.info.userOffer;
        if (Now < shop.dailyOffers.nextRefreshDate)
            return;

        // One value serves as the end of each offer list, so they expire together. Days missed in
        // between aren't made up for.
        long tomorrow = Time.NextMidnight(Now);
        shop.dailyOffers = DailyOffers(user, tomorrow);
        shop.cosmeticOffers = new()
        {
            id = World.NextId(),
            skinOffers = Cosmetics(user, product => product.skinType != null),
            colorOffers = Cosmetics(user, product => product.colorType != null),
            avatarOffers = Cosmetics(user, product => product.avatarType != null),
            frameOffers = Cosmetics(user, product => product.frameType != null),
            nextRefreshDate = tomorrow,
        };
        shop.rewardedOffer = new() { type = RewardedAdType.COINS, amount = Stock.rewardedCoins, nextShowDate = Now };
        user.Economy.freeCardSlots = [.. Cards(user, SLOTS).Select(card => new FreeCardSlotInfo { type = card, amount = Stock.freeCards })];
        user.Economy.nextFreeCardsRefreshDate = user.Economy.nextDailyOffersDate = tomorrow;
    }

    /// <summary>
    /// The gifts are one entry of diamonds and up to two of cards, as SLOTS - 1 is 2. Each sale's
    /// price covers the whole stack: 10 cards at 20 coins each would cost 200.
    /// </summary>
    private ShopDailyOffers DailyOffers(User user, long tomorrow) => new()
    {
        id = World.NextId(),
        dailyOffers =
        [
            new() { hardCurrency = Stock.freeDiamonds },
            .. Cards(user, SLOTS - 1).Select(card => new ShopDailyOffer { cardType = card, cardAmount = Stock.freeCards }),
        ],
        softCurrencyOffers = Cards(user, SLOTS).ConvertAll(card =>
            new ShopSoftCurrencyOffer { cardType = card, cardAmount = Stock.cardsForSale, price = Stock.cardsForSale * Stock.coinsPerCard }),
        nextRefreshDate = tomorrow,
    };

    private List<CardType> Cards(User user, int count) => Get<ChestFilling>().PickCards(user, count);

    /// <summary>
    /// Owned products are left out before picking. The reduced price is cut to a whole number, so
    /// 75 diamonds at a share of 0.7 become 52.
    /// </summary>
    private List<ShopCosmeticOffer> Cosmetics(User user, Func<VirtualCurrencyProduct, bool> isOfKind) => Chance
        .PickSome(GameData.virtualCurrencyProducts.Where(product => isOfKind(product) && !product.IsOwnedBy(user)), Stock.cosmeticsOfEachKind)
        .ConvertAll(product =>
            new ShopCosmeticOffer { virtualCurrencyProductType = product.type, price = (int)(product.priceHard * Stock.cosmeticPriceShare) });

    public sealed class Amounts
    {
        public int freeDiamonds, freeCards, cardsForSale, coinsPerCard, cosmeticsOfEachKind, rewardedCoins;
        public double cosmeticPriceShare;
    }
}
