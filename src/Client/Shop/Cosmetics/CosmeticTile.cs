namespace EmberAndOath.Client;

/// <summary>
/// A tile for a skin, colour, avatar or frame. It comes either from the player's own offers, which change regularly, or from a
/// limited offer to all players, which also shows its end and the usual price.
/// </summary>
public abstract class CosmeticTile(float width, StageTone tone) : ShopVirtualItem(width, tone)
{
    public readonly SymbolPill timeLabel = new() { Active = false };
    public readonly StruckPrice oldPriceLabel = new() { Active = false };

    private ShopCosmeticOffer? rotating;
    private Offer? global;

    protected override Price Price => rotating is null ? base.Price : Price.Of(rotating);

    public override bool IsOwned() => rotating is { claimed: true } || IsInWardrobe(User.economyInfo);

    public override void UpdateUI()
    {
        base.UpdateUI();
        ShowLook();
        if (global is null)
            return;

        timeLabel.Active = true;
        timeLabel.Text = AvailableFor(global.GetRemainingTimeSeconds());
        oldPriceLabel.Active = !IsOwned() && Price != Price.InCatalog(virtualItemType);
        oldPriceLabel.Text = Price.InCatalog(virtualItemType).ToText();
    }

    protected abstract bool IsInWardrobe(EconomyInfo owned);

    protected abstract void ShowLook();

    protected void Show(ShopCosmeticOffer offer)
    {
        rotating = offer;
        virtualItemType = offer.virtualCurrencyProductType;
        UpdateUI();
    }

    protected void Show(Offer offer)
    {
        global = offer;
        virtualItemType = offer.virtualCurrencyProductType;
        UpdateUI();
    }
}
