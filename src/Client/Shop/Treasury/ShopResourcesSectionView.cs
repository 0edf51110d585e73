using System.Numerics;

namespace EmberAndOath.Client;

public sealed class ShopResourcesSectionView : ShopSectionView
{
    public static Page Build(ShopResourcesSectionView view) => ShopLayout.Section(view,
        ShopLayout.Block(LocKey.SHOP_GEMS, view.Stock(ShopStoreGemsItem.All()), share: 1),
        new Row
        {
            Height = 0, Grow = 1, Spacing = 40, Across = Align.STRETCH,
            Children =
            [
                ShopLayout.Block(LocKey.SHOP_COINS, view.Stock(ShopVirtualCoinsItem.All()), share: 2.2f),
                ShopLayout.Block(LocKey.SHOP_TOKEN_DOUBLER, view.Stock(ShopVirtualTokenDoublerItem.All()), share: 1),
            ],
        });

    public Vector3 GetItemPosition(VirtualCurrencyProductType productType)
    {
        ShopVirtualItem? tile = SceneObject.GetAllBelow<ShopVirtualItem>().Find(item => item.GetProductType() == productType);
        return MiddleOf(tile is ShopVirtualTokenDoublerItem doubler ? doubler.tokenDoublerIcon : tile);
    }
}
