namespace EmberAndOath.Client;

/// <summary>The tab that sells diamonds for money, and coins and token doublers for diamonds.</summary>
public sealed class ShopResourcesSectionViewController() : ShopSectionViewController<ShopResourcesSectionView>(ShopResourcesSectionView.Build)
{
    protected override void OnVirtualPurchaseCallback(VirtualCurrencyProductType productType) =>
        shopItemsAnimationsViewController.Animate(productType, view.GetItemPosition(productType));
}
