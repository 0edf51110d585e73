/*
 * Shows one of the day's free offers, or a lock if there is none for its slot. Claims leave
 * through two signals, one for watching a video and one for VIPs, and carry the slot rather than
 * the offer.
 */
namespace EmberAndOath.Client;

public sealed class DailyOfferItem : FreeOfferTile, IPoolObject<(DailyOfferSlot Slot, ShopDailyOffer? Offer)>
{
    public Signal<DailyOfferSlot> OnClaimDailyOfferWithAd = new(), OnClaimDailyOfferWithVip = new();

    private readonly LockMark lockedGo = new() { Size = 220, Place = Place.At(Spot.CENTRE) };
    private DailyOfferSlot slot;

    public DailyOfferItem() => AddChild(lockedGo);

    public void Initialize((DailyOfferSlot Slot, ShopDailyOffer? Offer) content)
    {
        (slot, ShopDailyOffer? offer) = content;
        // The tile may have shown another offer before, so its parts are hidden first and the
        // steps below bring back what applies.
        foreach (Widget part in (Widget[])[cardGo, rewardIcon, amountLabel, watchAdButtonGo, claimButtonGo, claimedObject])
            part.Active = false;
        lockedGo.Active = offer is null;
        if (offer is null)
            return;

        // An amount of hard currency takes precedence: an offer with 10 of it and a card type
        // shows the 10 and no card.
        if (offer.hardCurrency > 0)
            ShowAmount(offer.hardCurrency, isCard: false);
        else if (offer.cardType != CardType.NONE)
            ShowCard(offer.cardType, offer.cardAmount);
        ShowState(offer.claimed);
    }

    public override void ButtonClick_WatchAd() => OnClaimDailyOfferWithAd.Invoke(slot);

    public override void ButtonClick_Claim() => OnClaimDailyOfferWithVip.Invoke(slot);
}
