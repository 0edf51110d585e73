/*
 * Handles purchases of the player's own cosmetic offers, opens skin previews and marks the
 * cosmetics news as seen when the tab opens. A click arrives with a product type, which
 * BuyCosmeticOffer turns back into an index and an offer for the purchase. A bought frame is put
 * on at once.
 */
namespace EmberAndOath.Client;

/// <summary>The tab that sells skins, colours, avatars and frames.</summary>
public sealed class ShopCosmeticsSectionViewController() : ShopSectionViewController<ShopCosmeticsSectionView>(ShopCosmeticsSectionView.Build)
{
    public override void Open()
    {
        base.Open();
        ShopNews.MarkSeen(ShopNews.Cosmetics(), ShopViewController.COSMETICS);
    }

    public void BuyCosmeticOffer(VirtualCurrencyProductType productType)
    {
        // The index counts within the offers of one kind, not within all cosmetics. Missing offers
        // give an empty list and so -1, as does an offer that was replaced since its tile was
        // filled; both end in the alert.
        List<ShopCosmeticOffer> offers = User.userOffer.cosmeticOffers?.OfKind(productType) ?? [];
        int index = offers.FindIndex(offer => offer.virtualCurrencyProductType == productType);
        if (index < 0)
        {
            AlertViewController.Instance.Tell(LocKey.OFFER_HAS_ENDED);
            view.UpdateUI();
            return;
        }

        virtualPurchaseController.BuyCosmeticOffer(index, offers[index], () =>
        {
            if (productType.IsFrame())
                Wear(productType.GetFrameType());
        }, this);
    }

    protected override void Connect()
    {
        base.Connect();
        view.OnBuyCosmeticOffer += BuyCosmeticOffer;
        view.OnShowPreview += skin => Screens.Get<SkinPreviewViewController>().Show(skin, Screens.Get<ShopViewController>());
    }

    protected override void ShowRecords() => view.UpdateUI();

    // A failure isn't reported: the frame is bought, and the player can choose it in the profile.
    private static void Wear(FrameType frame)
    {
        AccountInfo account = User.accountInfo;
        // The call takes avatar and country together with the frame, so the current ones are sent
        // along unchanged.
        UserModule.ChangeAvatar(account.avatarType.Value, account.displayCountry.Value, frame, result =>
        {
            if (result == UserModuleResult.SUCCESS)
                account.frameType.Value = frame;
        });
    }
}
