/*
 * Sells products for coins and diamonds, and hands out the offers that DailyStock put in the
 * player's shop. Buy and BuyOffer work out a price and share Sell, which checks, charges and
 * delivers. The claim handlers find an entry by its index, require that it is unclaimed, and mark
 * it claimed so that it can't be taken twice before the next renewal.
 */
namespace EmberAndOath.Server;

/// <summary>Purchases with coins and diamonds, and the free things in the player's shop.</summary>
public sealed class VirtualPurchases : Area
{
    [Handles("BUY_VIRTUAL_CURRENCY_PRODUCT")]
    private Reply Buy(User user, VirtualCurrencyProductType productType)
    {
        VirtualCurrencyProduct product = GameData.Get(productType);
        // The first running offer for the product sets the share, and without one the full price
        // holds. Prices are cut to whole numbers, so 25 diamonds at 0.5 cost 12.
        Offer? running = GameData.offers.Find(offer => offer.virtualCurrencyProductType == productType && Now < offer.endDate);
        float share = running?.priceMultiplier ?? 1;
        return Sell(user, product, (int)(product.priceSoft * share), (int)(product.priceHard * share));
    }

    [Handles("BUY_COSMETIC_OFFER")]
    private Reply BuyOffer(User user, int index, bool skinOffer, bool colorOffer, bool avatarOffer, bool frameOffer)
    {
        ShopCosmeticOffers all = user.info.userOffer.cosmeticOffers;
        // If several flags are set, the first in this order wins. With none, the list is empty and
        // the check below refuses, as it does for an index out of range.
        List<ShopCosmeticOffer> offers = skinOffer ? all.skinOffers
            : colorOffer ? all.colorOffers
            : avatarOffer ? all.avatarOffers
            : frameOffer ? all.frameOffers
            : [];
        ShopCosmeticOffer? offer = offers.ElementAtOrDefault(index);
        Require(offer is { claimed: false });
        // The offer's price was already reduced when the stock was made, so no running offer is
        // applied here.
        return Sell(user, GameData.Get(offer.virtualCurrencyProductType), 0, offer.price, offer);
    }

    [Handles("CLAIM_DAILY_OFFER")]
    private Reply ClaimDailyOffer(User user, int index, bool softCurrencyOffer)
    {
        ShopDailyOffers today = user.info.userOffer.dailyOffers;
        if (softCurrencyOffer)
        {
            ShopSoftCurrencyOffer? sale = today.softCurrencyOffers.ElementAtOrDefault(index);
            Require(sale is { claimed: false });
            // Payment comes before the mark, so an exception from Pay leaves the sale unclaimed.
            user.Pay(coins: sale.price);
            sale.claimed = true;
            return Reply.Plain(Rewards.Grant(user, CardsOf(sale.cardType, sale.cardAmount)));
        }

        ShopDailyOffer? gift = today.dailyOffers.ElementAtOrDefault(index);
        Require(gift is { claimed: false });
        gift.claimed = true;
        return Reply.Plain(Rewards.Grant(user, CardsOf(gift.cardType, gift.cardAmount) with { hardReward = gift.hardCurrency }));
    }

    [Handles("CLAIM_FREE_CARDS")]
    private void ClaimFreeCards(User user, int slot)
    {
        FreeCardSlotInfo? cards = user.Economy.freeCardSlots.ElementAtOrDefault(slot);
        Require(cards is { claimed: false }, Result.FREE_CARD_SLOT_UNAVAILABLE);
        cards.claimed = true;
        Rewards.Grant(user, CardsOf(cards.type, cards.amount));
    }

    /// <summary>
    /// An entry without a card, such as the free diamonds, yields an empty set, so its reward
    /// consists of currency alone.
    /// </summary>
    private static RewardInfo CardsOf(CardType card, int amount) => new() { cards = card == CardType.NONE ? [] : new() { [card] = amount } };

    private Reply Sell(User user, VirtualCurrencyProduct product, int coins, int diamonds, ShopCosmeticOffer? offer = null)
    {
        // Ownership is checked again at the time of sale, because the product may have been
        // acquired since the offer was made.
        Require(product.available && !product.IsOwnedBy(user));
        user.Pay(coins, diamonds);
        offer?.claimed = true;
        RewardInfo reward = product.RewardFor(user);
        // The amount for this product comes from the game data and replaces the one in its reward.
        if (product.type == VirtualCurrencyProductType.TOKEN_DOUBLER)
            reward.tokenBoostAmount = GameData.tokenBoostAmount;

        // A product with a chest is held as a CHEST reward instead of being granted at once.
        if (product.chestType is null)
            Rewards.Grant(user, reward);
        else
            Rewards.Hold(user, reward with { type = RewardReasonType.CHEST });
        return Reply.Packed(user.info);
    }
}
