/*
 * Puts the tiles from ShopVirtualChestItem.All, one or none, on a shelf and keeps them in chests,
 * where the controller connects their info signals.
 */
namespace EmberAndOath.Client;

public sealed class ShopChestSectionView : ShopSectionView
{
    public ShopVirtualChestItem[] chests = null!;

    public static Page Build(ShopChestSectionView view)
    {
        Shelf chestItemsContainer = view.Stock(view.chests = [.. ShopVirtualChestItem.All()]);
        return ShopLayout.Section(view, ShopLayout.Stretch(chestItemsContainer, 1));
    }
}
