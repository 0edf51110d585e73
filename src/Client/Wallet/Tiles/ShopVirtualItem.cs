namespace EmberAndOath.Client;

/// <summary>A tile with a price in coins or diamonds. It doesn't buy anything itself, but raises <see cref="OnBuyVirtualItem"/>.</summary>
public abstract class ShopVirtualItem(float width, StageTone tone = StageTone.SOOT) : ShopTile(width, tone)
{
    public Signal<VirtualCurrencyProductType> OnBuyVirtualItem = new();

    /// <summary>NONE in a pooled tile that has no content yet.</summary>
    public VirtualCurrencyProductType virtualItemType { get; set; }

    /// <summary>Null if the server doesn't sell it.</summary>
    protected VirtualCurrencyProduct? Product => GameData.virtualCurrencyProductsMap.GetValueOrDefault(virtualItemType);

    protected virtual Price Price => Price.Of(virtualItemType);

    public VirtualCurrencyProductType GetProductType() => virtualItemType;

    public virtual void UpdateUI()
    {
        ShowOwned(IsOwned());
        buyButtonLabel = Price == default ? Localization.Say(LocKey.SHOP_FREE) : Price.ToLabel();
    }

    public virtual bool IsOwned() => false;

    public virtual bool CheckCanBuy() => true;

    public override void ButtonClick_Buy()
    {
        if (!IsOwned() && CheckCanBuy())
            OnBuyVirtualItem.Invoke(GetProductType());
    }

    protected override void OnEnable()
    {
        if (virtualItemType != VirtualCurrencyProductType.NONE)
            UpdateUI();
    }
}
