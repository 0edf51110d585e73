/*
 * Fills a shelf with pooled tiles for the free card slots and passes the tiles' signals on as its
 * own, which the controller listens to. UpdateUI refills the shelf from the player's record, while
 * a routine started by Show renews the countdown every second.
 */
namespace EmberAndOath.Client;

public sealed class ShopCardsSectionView : ShopSectionView
{
    public readonly Shelf cardItemsContainer = new() { Empty = Localization.Say(LocKey.SHOP_NO_CARDS_AVAILABLE) };
    public readonly Caption cardsRefreshLabel = ShopLayout.Note();
    public Signal<CardType> OnWatchAd = new(), OnClaim = new();

    private readonly ObjectPool<ShopCardItem, FreeCardSlotInfo> cardPool;

    public ShopCardsSectionView() => cardPool = cardItemsContainer.Pool<ShopCardItem, FreeCardSlotInfo>(item =>
    {
        // The view's signal is read at the click, so listeners added after this constructor are
        // reached too.
        item.OnWatchAd += card => OnWatchAd.Invoke(card);
        item.OnClaim += card => OnClaim.Invoke(card);
    });

    public static Page Build(ShopCardsSectionView view) => ShopLayout.Section(view,
        ShopLayout.Block(LocKey.SHOP_CARDS, view.cardItemsContainer, share: 2, view.cardsRefreshLabel),
        ShopLayout.Stretch(new Box(), 1));

    public override void Show()
    {
        base.Show();
        UpdateUI();
        // Without this, showing the tab again would add a second countdown routine.
        StopAllRoutines();
        StartRoutine(Routines.Every(1, ShowRefreshTime));
    }

    public void UpdateUI()
    {
        // If the offers are out of reach, no slot passes the filter and the shelf counts as empty.
        bool isOpen = FreeOffers.AreWithinReach(AnalyticsController.FREE_CARDS);
        cardPool.Set(User.economyInfo.freeCardSlots.Where(slot => isOpen && slot.type != CardType.NONE), sortItems: false);
        cardItemsContainer.ShowContent(isEmpty: cardPool.GetActiveItemCount() == 0);
    }

    private void ShowRefreshTime()
    {
        cardsRefreshLabel.Active = User.newDeckInfo.cards.Count > 0;
        cardsRefreshLabel.Text = RefreshIn(User.economyInfo.GetSecondsUntilFreeCardsRefresh());
    }
}
