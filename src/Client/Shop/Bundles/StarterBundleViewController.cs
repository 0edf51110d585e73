/*
 * Runs the starter bundle's pop-up, whose contents are fixed, so the player only pays and claims.
 * Show sets the product before presenting, because opening logs it and reads its price and
 * remaining time.
 */
namespace EmberAndOath.Client;

/// <summary>A bundle of a skin, a colour and an avatar that match. It is offered to new players, and a second time later.</summary>
public sealed class StarterBundleViewController() : BundleViewController(BundleLayout.Starter)
{
    protected override bool IsClaimable => User.economyInfo.claimableStarterBundle;

    protected override bool HasChoices => false;

    /// <summary>
    /// A bundle that is paid but not claimed is shown whatever speaks against it, and nothing is
    /// logged.
    /// </summary>
    public bool ShouldShow(StoreProductType product) => IsClaimable || BundleOffers.Allow($"{product}", BundleOffers.AgainstStarter(product));

    public void Show(StoreProductType bundleToShow, UIViewController parent)
    {
        productType = bundleToShow;
        parent.Present(this);
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        StarterBundleParams set = StarterBundleParams.GetStarterBundleParams();
        view.ShowLooks(set.skinType, null, set.colorType, set.avatarType);
        view.timeLabel.Active = !IsClaimable;
        view.timeLabel.Text = BundleOffers.TimeLeft(productType);
    }

    protected override void SendClaim(ServerCall call)
    {
        (SkinType skin, ColorType color, AvatarType avatar) = StarterBundleParams.GetStarterBundleParams();
        // The set is read once before the call, so the looks granted are the ones sent.
        ShopModule.ClaimStarterBundle(skin, color, avatar, (result, reward) =>
        {
            if (!call.SucceededOrOfferRetry(result))
                return;

            // Everything is granted before Celebrate, which returns early if the player is leaving
            // the pop-up.
            GrantLooks(skin, color, avatar);
            User.AddReward(reward!);
            User.economyInfo.claimableStarterBundle = false;
            Claims.ReportChest(ChestType.SHOP);
            Celebrate(call, reward);
        });
    }
}
