/*
 * Shows a card, its amount and its price, and reports a click on the price button through OnBuy.
 * The tile buys nothing itself: the listener gets the slot, and the tile shows the purchase once
 * Initialize runs again with a claimed offer.
 */
namespace EmberAndOath.Client;

/// <summary>A tile for copies of a card, for coins.</summary>
public sealed class ShopCardGoldItem : CardOfferTile, IPoolObject<(DailyOfferSlot Slot, ShopSoftCurrencyOffer Offer)>
{
    public readonly PriceButton buyAdButtonGo;
    public Signal<DailyOfferSlot> OnBuy = new();

    /// <summary>
    /// Kept from Initialize because the click carries no data; it tells the listener which offer is
    /// meant.
    /// </summary>
    private DailyOfferSlot slot;

    public ShopCardGoldItem()
    {
        buyAdButtonGo = AddButton(new PriceButton());
        buyAdButtonGo.onClick += ButtonClick_Buy;
    }

    public void Initialize((DailyOfferSlot Slot, ShopSoftCurrencyOffer Offer) content)
    {
        (slot, ShopSoftCurrencyOffer shopCardGoldOffer) = content;
        ShowCard(shopCardGoldOffer.cardType, shopCardGoldOffer.cardAmount);
        buyAdButtonGo.Text = Localization.Prepare(Formats.Write($"<sprite name=softcurrency> {shopCardGoldOffer.price}"));
        buyAdButtonGo.Active = !shopCardGoldOffer.claimed;
        claimedObject.Active = shopCardGoldOffer.claimed;
    }

    public void ButtonClick_Buy() => OnBuy.Invoke(slot);
}
