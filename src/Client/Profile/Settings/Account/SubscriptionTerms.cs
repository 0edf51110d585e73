/*
 * Turns the state of a VIP subscription into texts for the account tab, and leads to the place
 * where it is managed. CanBeManaged decides whether the state and the button are shown, and
 * GetStateText and Manage expect the details of such a subscription. Manage chooses by the store:
 * a message, a page in the browser, or a page whose address is first requested from the web shop.
 */
namespace EmberAndOath.Client;

/// <summary>The texts about the player's VIP subscription, and the page on which he can change or cancel it.</summary>
public static class SubscriptionTerms
{
    /// <summary>
    /// Special VIP has no subscription to manage, even if one is also active.
    /// </summary>
    public static bool CanBeManaged(EconomyInfo economy) => !economy.specialVip && economy.vipSubscriptionActive.Value;

    public static string GetTypeText(EconomyInfo economy)
    {
        // The order matters: special VIP wins over a subscription, and the product is read only if
        // one is active. An unknown product gives null, which leaves the type empty in the title.
        LocKey? type = economy.specialVip ? LocKey.SHOP_SUBSCRIPTION_UNLIMITED
            : !economy.vipSubscriptionActive.Value ? LocKey.SETTINGS_FOG_NONE
            : economy.vipSubscriptionInfo.productType.Value switch
            {
                StoreProductType.VIP_SUBSCRIPTION_1 => LocKey.SHOP_SUBSCRIPTION_1,
                StoreProductType.VIP_SUBSCRIPTION_3 => LocKey.SHOP_SUBSCRIPTION_3,
                StoreProductType.VIP_SUBSCRIPTION_12 => LocKey.SHOP_SUBSCRIPTION_12,
                _ => null,
            };
        return Localization.Say(LocKey.SUBSCRIPTION_TYPE_TITLE, type is { } name ? Localization.LocalizeKey(name) : "");
    }

    /// <summary>
    /// The first match wins, so a cancelled free trial is still called a free trial. The date is
    /// the UTC day, written in the style of the chosen language.
    /// </summary>
    public static string GetStateText(SubscriptionInfo subscription) => Localization.Say(
        subscription switch
        {
            { inFreeTrial: true } => LocKey.SUBSCRIPTION_STATE_FREE_TRIAL,
            { cancelled: true } => LocKey.SUBSCRIPTION_STATE_CANCELLED,
            { pendingPayment: true } => LocKey.SUBSCRIPTION_STATE_PENDING_PAYMENT,
            _ => LocKey.SUBSCRIPTION_STATE_RENEWS_ON,
        },
        TimeUtils.TimestampToDateTimeInUtc(subscription.expirationDate).ToString("d", Localization.SelectedLanguageCulture));

    /// <summary>Opens the subscription's page in the store in which it was bought.</summary>
    public static void Manage(SubscriptionInfo subscription, Component owner)
    {
        ServiceSettings settings = ServiceSettings.Current;
        // The cases without a usable address or web shop come first, so that the later ones can
        // rely on it. A store not named here does nothing.
        switch (subscription.store)
        {
            case StoreType.GOOGLE_PLAY when settings.STORE_URL == "":
            case StoreType.ITUNES when settings.APP_STORE_SUBSCRIPTIONS_URL == "":
            case StoreType.XSOLLA when PlatformServices.SignIn.Email is null:
                AlertViewController.Instance.Tell(LocKey.SUBSCRIPTION_MANAGE_IN_STORE);
                break;
            case StoreType.GOOGLE_PLAY:
                StoreProduct? product = InformationController.Instance.GameData.storeProductsMap.GetValueOrDefault(subscription.productType.Value);
                // A product missing from the map gives an empty sku, and the page is opened all
                // the same.
                string sku = Uri.EscapeDataString(product?.googlePlayStoreId ?? "");
                PlatformServices.Browser.Open($"{settings.STORE_URL}/store/account/subscriptions?sku={sku}&package={Constants.APP_ID}");
                break;
            case StoreType.ITUNES:
                PlatformServices.Browser.Open(settings.APP_STORE_SUBSCRIPTIONS_URL);
                break;
            case StoreType.XSOLLA when PlatformServices.SignIn.Email is { } webShop:
                // Both callbacks end the call first, so it doesn't stay open after an error.
                ServerCall.Start(owner, call => webShop.GetSubscriptionManagementUrl(
                    address =>
                    {
                        call.End();
                        PlatformServices.Browser.Open(address);
                    },
                    error =>
                    {
                        call.End();
                        Log.Error($"GetSubscriptionManagementUrlError message: {error}");
                    }));
                break;
        }
    }
}
