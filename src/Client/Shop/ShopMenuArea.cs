namespace EmberAndOath.Client;

public sealed class ShopMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.screens.Add(MenuScreen.BUY_COINS, parent => Screens.Get<PurchaseSoftCurrencyViewController>().Show(parent));
        menu.screens.Add(MenuScreen.BUY_DIAMONDS, parent => Screens.Get<PurchaseHardCurrencyViewController>().Show(parent));
        menu.screens.Add(MenuScreen.BUY_TOKEN_DOUBLERS, parent => Screens.Get<PurchaseTokenDoublerViewController>().Show(parent));
        menu.screens.DiamondsFor = (parent, afterPurchase) => Screens.Get<PurchaseHardCurrencyViewController>().Show(parent, afterPurchase);
    }
}
