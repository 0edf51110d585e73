/*
 * Builds the shop tab that sells gems, coins and token doublers, and finds the point on it that
 * belongs to a product. Build runs first and stocks the three shelves; GetItemPosition later
 * searches the tiles below the view's scene object, so its answer depends on what is there at that
 * moment.
 */
using System.Numerics;

namespace EmberAndOath.Client;

public sealed class ShopResourcesSectionView : ShopSectionView
{
    public static Page Build(ShopResourcesSectionView view)
    {
        Shelf gemsItemsContainer = view.Stock(ShopStoreGemsItem.All());
        Shelf coinsItemsContainer = view.Stock(ShopVirtualCoinsItem.All());
        Shelf tokenDoublerItemsContainer = view.Stock(ShopVirtualTokenDoublerItem.All());
        // Coins and token doublers share the lower row 2.2 to 1, so coins get 2.2 / 3.2 of it,
        // about 69 %.
        return ShopLayout.Section(view,
            ShopLayout.Block(LocKey.SHOP_GEMS, gemsItemsContainer, share: 1),
            new Row
            {
                Height = 0, Grow = 1, Spacing = 40, Across = Align.STRETCH,
                Children =
                [
                    ShopLayout.Block(LocKey.SHOP_COINS, coinsItemsContainer, share: 2.2f),
                    ShopLayout.Block(LocKey.SHOP_TOKEN_DOUBLER, tokenDoublerItemsContainer, share: 1),
                ],
            });
    }

    public Vector3 GetItemPosition(VirtualCurrencyProductType productType)
    {
        // The first tile of the type wins. A token doubler is aimed at by its icon, other tiles as
        // a whole; without a match, null goes on to MiddleOf.
        ShopVirtualItem? tile = SceneObject.GetAllBelow<ShopVirtualItem>().Find(item => item.GetProductType() == productType);
        return MiddleOf(tile is ShopVirtualTokenDoublerItem doubler ? doubler.tokenDoublerIcon : tile);
    }
}
