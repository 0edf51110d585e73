/*
 * Shows one slot of free cards and reports clicks by the card's type. Initialize has to run before
 * a click, since the handlers read the slot it keeps.
 */
namespace EmberAndOath.Client;

public sealed class ShopCardItem : FreeOfferTile, IPoolObject<FreeCardSlotInfo>
{
    public Signal<CardType> OnWatchAd = new(), OnClaim = new();

    private FreeCardSlotInfo freeCardSlotInfo = null!;

    public void Initialize(FreeCardSlotInfo slot)
    {
        freeCardSlotInfo = slot;
        ShowCard(slot.type, slot.amount);
        ShowState(slot.claimed);
    }

    public override void ButtonClick_WatchAd() => OnWatchAd.Invoke(freeCardSlotInfo.type);

    public override void ButtonClick_Claim() => OnClaim.Invoke(freeCardSlotInfo.type);
}
