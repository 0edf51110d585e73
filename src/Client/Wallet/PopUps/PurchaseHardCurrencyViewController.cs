/*
 * Gives the shared purchase pop-up its diamond layout and its own purchase signal.
 */
namespace EmberAndOath.Client;

public sealed class PurchaseHardCurrencyViewController() : PurchasePopUp(PurchaseLayout.Diamonds)
{
    public Signal hardCurrencyPurchasedEvent = new();

    protected override Signal PurchasedEvent => hardCurrencyPurchasedEvent;
}
