/*
 * Sells token doublers; Show clears the signal's earlier listener each time.
 */
namespace EmberAndOath.Client;

public sealed class PurchaseTokenDoublerViewController() : PurchasePopUp(PurchaseLayout.TokenDoubler)
{
    public Signal tokenDoublerPurchasedEvent = new();

    protected override Signal PurchasedEvent => tokenDoublerPurchasedEvent;
}
