namespace EmberAndOath.Client;

/// <summary>Troops, colour and portrait that go together, offered once to a new player, and once more later.</summary>
public sealed class StarterBundleViewController() : BundleViewController(BundleLayout.Starter)
{
    protected override bool IsClaimable => User.economyInfo.claimableStarterBundle;

    protected override bool HasChoices => false;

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
        ShopModule.ClaimStarterBundle(skin, color, avatar, (result, reward) =>
        {
            if (!call.SucceededOrOfferRetry(result, Claim))
                return;

            GrantLooks(skin, color, avatar);
            User.AddReward(reward!);
            User.economyInfo.claimableStarterBundle = false;
            // A late claim comes under the first product's name, whichever of the two was paid, and the menu has offered that anew.
            BundleOffers.EndWithAlert(productType);
            Claims.ReportChest(ChestType.SHOP);
            Celebrate(call, reward);
        });
    }
}
