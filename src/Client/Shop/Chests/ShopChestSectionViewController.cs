namespace EmberAndOath.Client;

/// <summary>The tab that sells a chest. The menu opens the bought chest, as it does with every chest among the player's rewards.</summary>
public sealed class ShopChestSectionViewController() : ShopSectionViewController<ShopChestSectionView>(ShopChestSectionView.Build)
{
    public void ShowChestInfo() => Screens.Get<GenericInfoViewController>().Show(
        Localization.LocalizeKey(LocKey.CHEST_INFO_HEADER), Localization.LocalizeKey(LocKey.SHOP_MEGA_CHEST_INFO), this);

    protected override void Connect()
    {
        base.Connect();
        foreach (ShopVirtualChestItem chest in view.chests)
            chest.OnShowChestInfo += _ => ShowChestInfo();
    }
}
