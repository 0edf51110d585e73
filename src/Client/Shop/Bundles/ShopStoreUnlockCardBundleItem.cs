/*
 * Shows an unlock-card bundle as a shop tile, which learns from Initialize which product it sells.
 */
namespace EmberAndOath.Client;

public sealed class ShopStoreUnlockCardBundleItem : TimedOfferTile, IPoolObject<StoreProductType>
{
    public ShopStoreUnlockCardBundleItem() : base(StageTone.PLUM)
    {
        titleLabel.Text = Localization.Say(LocKey.BUNDLE_UNLOCK_CARD);
        infoLabel.Text = Localization.Say(LocKey.BUNDLE_UNLOCK_CARD_DESCRIPTION);
        Put(new Showcase(new PrizePicture { Sprite = Artwork.Picture("Shop_Cards") }, 620), Picture);
    }

    public void Initialize(StoreProductType productType)
    {
        // The product is set before the refresh, so that a reused tile doesn't show the one it had
        // before.
        storeItemType = productType;
        UpdateUI();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        ShowBundleTime();
    }
}
