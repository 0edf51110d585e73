/*
 * Shows a pack's icon beside its usual and its raised amount. Initialize takes over the pooled
 * content and then calls UpdateUI, which works out texts, icon and colours from the offer and the
 * product. UpdateUI can run again at any time, for example to refresh the remaining time.
 */
namespace EmberAndOath.Client;

/// <summary>A tile for a pack that contains more during an offer. The usual amount is struck through.</summary>
public sealed class ShopStoreOfferQuantityItem : TimedOfferTile, IPoolObject<Offer>
{
    public readonly StruckPrice amountLabel = new()
    {
        Height = 130, Format = TextStyle.Display(104).In(Palette.TEXT_QUIET).Centred.Outlined(5),
    };
    public readonly AmountLabel newAmountLabel = new(190);

    private readonly Image icon = new() { Touchable = false, KeepsAspect = true, Place = Place.Fill() };
    private readonly ReadyGlow gemsParticlesGo = new() { Place = Place.Fill(-120) };
    private Offer? offer;

    public ShopStoreOfferQuantityItem() : base(StageTone.BLUE) => PutSideBySide(
        (new Box { Children = [gemsParticlesGo, icon] }, 1),
        (new Column { Along = Align.CENTRE, Across = Align.STRETCH, Children = [amountLabel, newAmountLabel] }, 1));

    /// <summary>
    /// The inherited label under another name, not a second widget.
    /// </summary>
    public Caption vipExtraRewardLabel => infoLabel;

    public void Initialize(Offer content)
    {
        offer = content;
        storeItemType = content.storeProductType;
        UpdateUI();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        // Before Initialize there is no offer, so just the base part is updated.
        if (offer is null || Product is not { } pack)
            return;

        titleLabel.Text = Localization.Say(storeItemType.GetName());
        timeLabel.Text = AvailableFor(offer.GetRemainingTimeSeconds());
        icon.Sprite = storeItemType.GetSprite();
        icon.Active = icon.Sprite is not null;
        gemsParticlesGo.Active = storeItemType is StoreProductType.DIAMOND_PACK_7 or StoreProductType.DIAMOND_PACK_8;

        // A multiplier of 1.5 on 25 diamonds strikes out 25 and shows 37, because the cast drops
        // the fraction of 37.5. At 1 or less the usual amount stands alone, in the normal text
        // colour.
        float multiplier = GameData.GetOfferQuantityMultiplier(storeItemType);
        bool isMore = multiplier > 1;
        amountLabel.Active = isMore;
        amountLabel.Text = CurrencyHeap.Times(pack.hardCurrencyReward);
        newAmountLabel.Text = CurrencyHeap.Times(isMore ? (int)(multiplier * pack.hardCurrencyReward) : pack.hardCurrencyReward);
        newAmountLabel.Format = newAmountLabel.Format.In(isMore ? PlayerPaint.Of(ColorType.GREEN).Base : Palette.TEXT);
        vipExtraRewardLabel.Text = CurrencyHeap.ExtraForVips(Price.DIAMOND, (int)(multiplier * pack.vipExtraHardCurrencyReward));
    }
}
