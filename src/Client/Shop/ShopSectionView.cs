using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The page under one of the shop's tabs. It passes on the purchases that its tiles ask for.</summary>
public abstract class ShopSectionView : View
{
    public Signal<StoreProductType, Dictionary<string, object?>?> OnBuyStoreItem = new();
    public Signal<VirtualCurrencyProductType> OnBuyVirtualItem = new();

    protected static UserInfo User => InformationController.Instance.UserInfo;

    protected static GameData GameData => InformationController.Instance.GameData;

    /// <summary>The middle of the product's tile on the screen, or the middle of the page if there is no such tile any more.</summary>
    public Vector3 GetItemPosition(StoreProductType productType) =>
        MiddleOf(SceneObject.GetAllBelow<ShopStoreItem>().Find(item => item.GetProductType() == productType));

    public void Sell(ShopStoreItem item) =>
        item.OnBuyStoreItem += (productType, purchaseData) => OnBuyStoreItem.Invoke(productType, purchaseData);

    public void Sell(ShopVirtualItem item) => item.OnBuyVirtualItem += productType => OnBuyVirtualItem.Invoke(productType);

    /// <summary>Builds a shelf with these tiles, for products that are always on sale.</summary>
    public Shelf Stock(IEnumerable<ShopTile> tiles)
    {
        var shelf = new Shelf();
        foreach (ShopTile tile in tiles)
        {
            if (shelf.Add(tile) is ShopStoreItem forMoney)
                Sell(forMoney);
            else
                Sell((ShopVirtualItem)tile);
        }
        return shelf;
    }

    protected static string RefreshIn(int seconds) =>
        Localization.Say(LocKey.SHOP_CARDS_REFRESH_IN, StringUtils.GetTimeString(seconds, true, Localization.SelectedLanguageCursive));

    protected Vector3 MiddleOf(Widget? tile) => (tile?.Rect ?? SceneObject.Rect!).MiddleInWorld();
}
