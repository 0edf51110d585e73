namespace EmberAndOath.Client;

/// <summary>A bundle of coins, diamonds and token doublers. Each can be bought once; then the next, larger one is offered.</summary>
public sealed class ShopStoreTripleBundleItem : TimedOfferTile, IPoolObject<StoreProductType>
{
    public ShopStoreTripleBundleItem() : base(StageTone.OCHRE)
    {
        titleLabel.Text = Localization.Say(LocKey.BUNDLE_TRIPLE);
        timeLabel.Active = false;
        PutSideBySide(Heap(PrizeKind.COINS), Heap(PrizeKind.DIAMONDS), Heap(PrizeKind.TOKEN_DOUBLER));

        static (Widget, float) Heap(PrizeKind kind) => (new Showcase(new PrizePicture { Kind = kind }, 520), 1);
    }

    public void Initialize(StoreProductType productType)
    {
        storeItemType = productType;
        UpdateUI();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        if (Product is { } bundle)
            infoLabel.Text = Localization.Say(LocKey.BUNDLE_TRIPLE_DESCRIPTION, bundle.softCurrencyReward, bundle.hardCurrencyReward,
                bundle.tokenBoostReward);
    }
}
