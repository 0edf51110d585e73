/*
 * Shows the basic bundle as a shop tile: the constructor builds what stays the same, and UpdateUI
 * refreshes the time and the skin, which is the first one in the player's list of choices.
 */
namespace EmberAndOath.Client;

public sealed class ShopStoreBasicBundleItem : TimedOfferTile
{
    private readonly TroopGroup troops = TroopGroup.Wide();

    public ShopStoreBasicBundleItem() : base(StageTone.WAX)
    {
        storeItemType = StoreProductType.BUNDLE_BASIC;
        titleLabel.Text = Localization.Say(LocKey.BUNDLE_BASIC);
        infoLabel.Text = Localization.Say(LocKey.BUNDLE_BASIC_DESCRIPTION);

        var cards = new PrizePicture { Sprite = Artwork.Picture("Shop_Cards") };
        PutSideBySide((new Showcase(troops, 800), 2), (new Showcase(cards, 520), 1));
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        // DEFAULT is shown if the list is empty.
        troops.Show(BundleChoices.Skins().FirstOrDefault(SkinType.DEFAULT));
        ShowBundleTime();
    }
}
