/*
 * Picks the offers for the pop-up, loads a background for them and sells them. Open copies the
 * current offers into shown, and Load displays them once the download has ended, well or badly.
 * ShowRecords later only removes from that list, so an offer that arrives meanwhile waits for the
 * next opening.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The pop-up with the server's offers. It opens when the player comes to the menu and one of them is new on this device.</summary>
public sealed class OfferViewController() : UIModalViewController<OfferView>(OfferView.Build)
{
    private List<Offer> shown = [];

    private static List<Offer> Offers => InformationController.Instance.GameData.GetStoreProductOffers().FindAll(offer => !offer.EndsSoon());

    public bool ShouldShow() => Offers.Exists(offer => !ShopNews.Of(offer).IsSeen);

    public override void Open()
    {
        base.Open();
        // Must be set before Load starts, since the routine takes both the background and the
        // tiles from it.
        shown = Offers;
        Routine loading = StartRoutine(Load());
        // Ties the routine to this opening, so that it doesn't go on to fill a pop-up that has
        // been closed.
        WhileOpen.AtEnd(() => StopRoutine(loading));
        ShopNews.MarkSeen(shown.Select(ShopNews.Of), ShopViewController.OFFERS);
    }

    public void BuyStoreItem(StoreProductType productType, Dictionary<string, object?>? purchaseData) => Checkout.Buy(productType, _ =>
    {
        // The purchase may finish after the pop-up is closed or destroyed, and then there is no
        // tile from which to animate.
        if (!IsDestroyed && IsOpen() && ShopItemsAnimationsViewController.HasAnimation(productType))
            Screens.Get<ShopItemsAnimationsViewController>().Animate(productType, view.GetItemPosition(productType));
    }, purchaseData, screen: this);

    protected override void ShowRecords()
    {
        // Only offers that have ended go. One that EndsSoon would now keep out of a new opening
        // stays until it stops running.
        shown.RemoveAll(offer => !offer.IsRunning);
        view.offerPool.Set(shown, sortItems: false);
        if (shown.Count == 0)
            Close();
    }

    protected override void Connect() => view.OnBuyStoreItem += BuyStoreItem;

    private IEnumerator Load()
    {
        view.ShowLoading();
        Sprite? background = null;
        if (shown.Find(offer => !string.IsNullOrEmpty(offer.backgroundUrl)) is { } illustrated)
        {
            WebRequest download = WebRequest.Get(illustrated.backgroundUrl);
            WhileOpen.AtEnd(download.Abort);
            download.Send();
            yield return Wait.Until(() => download.IsDone);
            // If the download or the decoding fails, background stays null and the offers are
            // shown without a picture.
            if (download.Reply!.IsSuccess && Pictures.Decode(download.Reply.Data, "an offer's background") is { } picture)
                background = new Sprite(illustrated.id, picture);
        }
        view.ShowOffers(shown, background);
    }
}
