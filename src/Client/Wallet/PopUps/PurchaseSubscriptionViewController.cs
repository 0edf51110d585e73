/*
 * Sells VIP with all tiles, unlike the promotional pop-up, which activates only one product.
 */
namespace EmberAndOath.Client;

public sealed class PurchaseSubscriptionViewController() : PurchasePopUp(PurchaseLayout.Subscriptions)
{
    public Signal subscriptionPurchasedEvent = new();

    protected override Signal PurchasedEvent => subscriptionPurchasedEvent;
}
