/*
 * Takes a product either as a type or as a ready-made picture with prices, and presents itself
 * over the parent screen. Both Show methods store the product before Ask sets the listener and
 * presents the pop-up, because Open reads these fields to fill the view. Accepting closes the
 * pop-up and then raises the signal; the purchase itself is left to the caller's callback.
 */
namespace EmberAndOath.Client;

/// <summary>Asks the player to confirm a purchase for coins or diamonds.</summary>
public sealed class PurchaseConfirmationViewController() : UIModalViewController<PurchaseConfirmationView>(PurchaseConfirmationView.Build)
{
    /// <summary>Raised when the player has confirmed and the pop-up has closed.</summary>
    public Signal purchaseConfirmedEvent = new();

    private VirtualCurrencyProductType productType;
    private SimpleProductInfo? simpleProductInfo;
    private Price price;

    public void Show(VirtualCurrencyProductType productType, Price price, UIViewController parent, Action confirmed)
    {
        this.productType = productType;
        // Open prefers simpleProductInfo whenever it is set, so one from an earlier call would be
        // shown instead of this product.
        simpleProductInfo = null;
        this.price = price;
        Ask(parent, confirmed);
    }

    public void Show(SimpleProductInfo simpleProductInfo, UIViewController parent, Action confirmed)
    {
        productType = VirtualCurrencyProductType.NONE;
        this.simpleProductInfo = simpleProductInfo;
        price = new Price(simpleProductInfo.priceSoft, simpleProductInfo.priceHard);
        Ask(parent, confirmed);
    }

    public override void Open()
    {
        base.Open();
        if (simpleProductInfo is not null)
            view.Show(simpleProductInfo.sprite, null, price);
        else
            view.Show(PictureOf(productType), productType.IsColor() ? productType.GetColorType() : null, price);
    }

    /// <summary>
    /// Hands the signal to Close as its callback, so the listener can open another screen or close
    /// the parent without this pop-up in the way.
    /// </summary>
    public void OnButtonClick_Accept() => Close(purchaseConfirmedEvent.Invoke);

    protected override void Connect() => view.acceptButton.onClick += OnButtonClick_Accept;

    /// <summary>
    /// Tests the product groups in order, then single products. Colours have no case and give null;
    /// Open passes their colour to the view instead.
    /// </summary>
    private static Sprite? PictureOf(VirtualCurrencyProductType product) => product switch
    {
        _ when product.IsAvatar() => product.GetAvatarType().GetIcon(),
        _ when product.IsMap() => product.GetMapType().GetSprite(),
        _ when product.IsFrame() => product.GetFrameType().GetSprite(),
        _ when product.IsCoinPack() => product.GetCoinPackType().GetIcon(),
        _ when product.IsSkin() => product.GetSkinType().GetPreview(),
        VirtualCurrencyProductType.CHEST => ChestType.SHOP.GetSpriteClosed(),
        VirtualCurrencyProductType.TOKEN_DOUBLER => RewardPictures.TokenBoost(),
        _ => null,
    };

    private void Ask(UIViewController parent, Action confirmed)
    {
        purchaseConfirmedEvent.SetListener(confirmed);
        parent.Present(this);
    }
}
