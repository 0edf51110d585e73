namespace EmberAndOath.Client;

/// <summary>
/// Buys things for coins and diamonds, after the player has confirmed the purchase. A player who has too few of them is offered more
/// first.
/// </summary>
public sealed class VirtualPurchaseController : Component
{
    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <param name="purchaseCallback">Runs only after a purchase, when it is in the player's record.</param>
    public void BuyVirtualItem(VirtualCurrencyProductType productType, Action? purchaseCallback, UIViewController parent)
    {
        Price price = Price.Of(productType);
        if (!OfferMoreIfShort(price, parent, () => BuyVirtualItem(productType, purchaseCallback, parent)))
            Screens.Get<PurchaseConfirmationViewController>().Show(productType, price, parent, Send);

        void Send()
        {
            if (Price.Of(productType) == price)
                ServerCall.Start(this, call => ShopModule.PurchaseVirtualCurrencyProduct(productType,
                    (result, json) => OnAnswer(call, result, json, productType, purchaseCallback)), retry: Send);
            else
                BuyVirtualItem(productType, purchaseCallback, parent);   // the price has changed since the player was asked
        }
    }

    /// <param name="index">The offer's index among the player's offers of its kind.</param>
    public void BuyCosmeticOffer(int index, ShopCosmeticOffer shopCosmeticOffer, Action? purchaseCallback, UIViewController parent)
    {
        VirtualCurrencyProductType type = shopCosmeticOffer.virtualCurrencyProductType;
        Price price = Price.Of(shopCosmeticOffer);
        if (!OfferMoreIfShort(price, parent, () => BuyCosmeticOffer(index, shopCosmeticOffer, purchaseCallback, parent)))
            Screens.Get<PurchaseConfirmationViewController>().Show(type, price, parent, Send);

        // The server is told only the index. If the offers have changed since the question, it would sell something else.
        void Send()
        {
            if (User.userOffer.cosmeticOffers?.OfKind(type).ElementAtOrDefault(index) is { } now
                && now.virtualCurrencyProductType == type && Price.Of(now) == price)
            {
                ServerCall.Start(this, call => ShopModule.BuyCosmeticOffer(
                    index, type.IsSkin(), type.IsColor(), type.IsAvatar(), type.IsFrame(),
                    (result, json) => OnAnswer(call, result, json, type, purchaseCallback)), retry: Send);
            }
            else
            {
                AlertViewController.Instance.Tell(LocKey.OFFER_HAS_ENDED);
            }
        }
    }

    /// <summary>Buys a look at the price of the player's own offers, or at the usual price if it isn't among them.</summary>
    public void BuyLook(VirtualCurrencyProductType look, Action? purchaseCallback, UIViewController parent)
    {
        if (User.userOffer.cosmeticOffers is { } offers && offers.Find(look) is { } offer)
            BuyCosmeticOffer(offers.OfKind(look).IndexOf(offer), offer, purchaseCallback, parent);
        else
            BuyVirtualItem(look, purchaseCallback, parent);
    }

    /// <summary>If the player has too few coins or diamonds, opens the pop-up that sells them, and returns true.</summary>
    /// <param name="repeat">Runs after a purchase in that pop-up.</param>
    public static bool OfferMoreIfShort(Price price, UIViewController parent, Action repeat)
    {
        if (User.economyInfo.softCurrency.Value < price.Coins)
            Screens.Get<PurchaseSoftCurrencyViewController>().Show(parent, repeat);
        else if (User.economyInfo.hardCurrency.Value < price.Diamonds)
            Screens.Get<PurchaseHardCurrencyViewController>().Show(parent, repeat);
        else
            return false;
        return true;
    }

    private static void OnAnswer(ServerCall call, ShopModuleResult result, string? userInfoJson, VirtualCurrencyProductType productType,
        Action? purchaseCallback)
    {
        if (!call.Succeeded(result))
            return;

        AnalyticsController.Instance.LogPurchase(productType);
        InformationController.Instance.SetUserInfo(userInfoJson);
        purchaseCallback?.Invoke();
    }
}
