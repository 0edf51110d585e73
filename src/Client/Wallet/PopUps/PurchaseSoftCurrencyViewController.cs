/*
 * Sells coins; the base class raises the signal after a purchase.
 */
namespace EmberAndOath.Client;

public sealed class PurchaseSoftCurrencyViewController() : PurchasePopUp(PurchaseLayout.Coins)
{
    public Signal softCurrencyPurchasedEvent = new();

    protected override Signal PurchasedEvent => softCurrencyPurchasedEvent;
}
