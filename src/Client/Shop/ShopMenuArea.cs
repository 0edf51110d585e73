/*
 * Connects the shop to the main menu. Join registers the shop and the purchase screens, then the
 * promotional pop-ups, and finally the clock, badge and message that keep the menu up to date
 * about offers. The lambdas fetch their controllers when a screen is asked for, but the shop's own
 * controller is fetched at once to receive bundle alerts.
 */
namespace EmberAndOath.Client;

public sealed class ShopMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.screens.Add<ShopViewController>(MenuScreen.SHOP);
        menu.screens.Add(MenuScreen.BUY_COINS, parent => Screens.Get<PurchaseSoftCurrencyViewController>().Show(parent));
        menu.screens.Add(MenuScreen.BUY_DIAMONDS, parent => Screens.Get<PurchaseHardCurrencyViewController>().Show(parent));
        menu.screens.Add(MenuScreen.BUY_TOKEN_DOUBLERS, parent => Screens.Get<PurchaseTokenDoublerViewController>().Show(parent));
        AddPromotions(menu.popUps);
        menu.SceneObject.Add(new OfferClock());

        menu.OnBundleChanged += Screens.Get<ShopViewController>().SetBundleAlert;
        menu.view.shopButton.SceneObject.Add(new ShopBadge(menu.view.shopButton));
        // Creates the message and subscribes its UpdateUI in one step.
        menu.tabBarController.OnUpdateShopOfferMessage += menu.view.shopButton.AddChild(new ShopOfferMessageView(menu.view.shopButton)).UpdateUI;
    }

    private static void AddPromotions(MenuPopUps popUps)
    {
        AddStarter(MenuPopUp.STARTER_BUNDLE, StoreProductType.BUNDLE_STARTER);
        AddStarter(MenuPopUp.STARTER_BUNDLE_2, StoreProductType.BUNDLE_STARTER_2);
        popUps.Add<BasicBundleViewController>(MenuPopUp.BASIC_BUNDLE, bundle => bundle.ShouldShow());
        // The product is read when the pop-up is shown, so it is the card bundle that applies to
        // the user then.
        popUps.Add<UnlockCardBundleViewController>(MenuPopUp.UNLOCK_CARD_BUNDLE, bundle => bundle.ShouldShow(), (bundle, parent) =>
            bundle.ShowUnlockCardBundle(InformationController.Instance.UserInfo.economyInfo.GetUnlockCardBundleProductType(), parent));
        popUps.Add<OfferViewController>(MenuPopUp.OFFER, offers => offers.ShouldShow());

        // Both starter bundles use the same controller, so each turn carries its own product into
        // the condition and into Show.
        void AddStarter(MenuPopUp turn, StoreProductType product) =>
            popUps.Add<StarterBundleViewController>(turn, bundle => bundle.ShouldShow(product),
                (bundle, parent) => bundle.Show(product, parent));
    }
}
