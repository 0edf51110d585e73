namespace EmberAndOath.Client;

/// <summary>A tile with a price in money. It doesn't buy anything itself, but raises <see cref="OnBuyStoreItem"/>.</summary>
public abstract class ShopStoreItem(float width, StageTone tone = StageTone.SOOT) : ShopTile(width, tone)
{
    public Signal<StoreProductType, Dictionary<string, object?>?> OnBuyStoreItem = new();

    /// <summary>NONE in a pooled tile that has no content yet.</summary>
    public StoreProductType storeItemType { get; set; }

    /// <summary>Null if the server doesn't sell it.</summary>
    protected StoreProduct? Product => GameData.storeProductsMap.GetValueOrDefault(storeItemType);

    public StoreProductType GetProductType() => storeItemType;

    public virtual void UpdateUI()
    {
        ShowOwned(IsOwned());
        buyButtonGo.Money = PurchaseManager.Instance.GetProductPriceString(storeItemType);
    }

    public virtual bool IsOwned() => false;

    public virtual Dictionary<string, object?>? GetPurchaseData() => null;

    public override void ButtonClick_Buy()
    {
        if (!IsOwned())
            OnBuyStoreItem.Invoke(GetProductType(), GetPurchaseData());
    }

    protected override void OnEnable()
    {
        WhileEnabled.Listen(InformationController.Instance.OnRecordsChanged, ShowProduct);
        ShowProduct();
    }

    private void ShowProduct()
    {
        if (storeItemType != StoreProductType.NONE)
            UpdateUI();
    }
}
