namespace EmberAndOath.Client;

public sealed class ShopChestSectionView : ShopSectionView
{
    public ShopVirtualChestItem[] chests = null!;

    public static Page Build(ShopChestSectionView view) =>
        ShopLayout.Section(view, ShopLayout.Stretch(view.Stock(view.chests = [.. ShopVirtualChestItem.All()]), 1));
}
