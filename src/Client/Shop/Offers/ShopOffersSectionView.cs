/*
 * Fills the tab from the player's record and the game data. The constructor makes three fixed
 * bundle tiles and the pools for the rest, and connects the tiles to selling or to the view's
 * signals. UpdateUI then decides which tiles are active: ShowOffers handles bundles and limited
 * offers, ShowDailyOffers the free offers and the cards sold for soft currency. Daily tiles report
 * a DailyOfferSlot, from which a listener can look up the current offer.
 */
namespace EmberAndOath.Client;

/// <summary>At the top, bundles and limited offers; below, the day's offers.</summary>
public sealed class ShopOffersSectionView : ShopSectionView
{
    public readonly Shelf offerItemsContainer = new(gap: 40);
    public readonly Panel noOffersGo = new()
    {
        Bite = 44, Place = Place.Fill(0, 0, 0, ScrollList.BAR_WIDTH),
        Children =
        [
            new SymbolImage { Symbol = "Bag", Color = Palette.BRASS.Base.Fade(0.5f), Place = Place.At(Spot.CENTRE, 0, -80, 300, 300) },
            new Caption
            {
                Text = Localization.Say(LocKey.NO_OFFERS), Format = TextStyle.PANEL_TITLE.In(Palette.TEXT_QUIET).Centred,
                Place = Place.At(Spot.CENTRE, 0, 160, 2000, 110),
            },
        ],
    };

    public readonly Shelf dailyOfferItemsContainer = new();
    public readonly Caption dailyOffersRefreshLabel = ShopLayout.Note();

    public readonly Ribbon dailyFreeDiamondsLabel = new()
    {
        Text = Localization.Say(LocKey.FREE_DIAMONDS), IsGain = true, Width = 620, Height = 80,
    };

    public Signal<DailyOfferSlot> OnClaimDailyOfferWithAd = new(), OnClaimDailyOfferWithVip = new(), OnBuyCardWithSoftCurrency = new();

    /// <summary>
    /// These tiles exist once and are switched on and off, while the other kinds come from pools. A
    /// new bundle with its own look has to be added here, or ShowOffers won't activate it.
    /// </summary>
    private readonly ShopStoreItem[] looksBundles =
    [
        new ShopStoreStarterBundleItem { storeItemType = StoreProductType.BUNDLE_STARTER },
        new ShopStoreStarterBundleItem { storeItemType = StoreProductType.BUNDLE_STARTER_2 },
        new ShopStoreBasicBundleItem(),
    ];

    private readonly ObjectPool<ShopStoreTripleBundleItem, StoreProductType> tripleBundlePool;
    private readonly ObjectPool<ShopStoreUnlockCardBundleItem, StoreProductType> unlockCardBundlePool;
    private readonly ObjectPool<ShopStoreOfferQuantityItem, Offer> offerPool;
    private readonly ObjectPool<DailyOfferItem, (DailyOfferSlot, ShopDailyOffer?)> dailyOfferPool;
    private readonly ObjectPool<ShopCardGoldItem, (DailyOfferSlot, ShopSoftCurrencyOffer)> cardGoldOfferPool;

    public ShopOffersSectionView()
    {
        foreach (ShopStoreItem bundle in looksBundles)
        {
            bundle.Active = false;
            Sell(offerItemsContainer.Add(bundle));
        }
        offerItemsContainer.AddChild(noOffersGo);
        tripleBundlePool = offerItemsContainer.Pool<ShopStoreTripleBundleItem, StoreProductType>(Sell);
        unlockCardBundlePool = offerItemsContainer.Pool<ShopStoreUnlockCardBundleItem, StoreProductType>(Sell);
        offerPool = offerItemsContainer.Pool<ShopStoreOfferQuantityItem, Offer>(Sell);
        dailyOfferPool = dailyOfferItemsContainer.Pool<DailyOfferItem, (DailyOfferSlot, ShopDailyOffer?)>(item =>
        {
            // The lambda reads the view's signal when the claim happens, not when the pool creates
            // the tile, so listeners connected later are reached as well.
            item.OnClaimDailyOfferWithAd += slot => OnClaimDailyOfferWithAd.Invoke(slot);
            item.OnClaimDailyOfferWithVip += slot => OnClaimDailyOfferWithVip.Invoke(slot);
        });
        cardGoldOfferPool = dailyOfferItemsContainer.Pool<ShopCardGoldItem, (DailyOfferSlot, ShopSoftCurrencyOffer)>(item =>
            item.OnBuy += slot => OnBuyCardWithSoftCurrency.Invoke(slot));
    }

    public static Page Build(ShopOffersSectionView view) => ShopLayout.Section(view,
        ShopLayout.Stretch(view.offerItemsContainer, 1.15f),
        ShopLayout.Block(LocKey.DAILY_OFFERS, view.dailyOfferItemsContainer, share: 1, view.dailyOffersRefreshLabel,
            view.dailyFreeDiamondsLabel));

    public override void Show()
    {
        base.Show();
        UpdateUI();
        // Scrolling is done here and not in UpdateUI, so a redraw while the tab is open doesn't
        // ask the shelf to jump back to its start.
        offerItemsContainer.ScrollToStart();
    }

    public void UpdateUI()
    {
        ShowOffers();
        // A record without offers for the day is replaced by a new ShopDailyOffers, which spares
        // ShowDailyOffers a check for null.
        ShowDailyOffers(User.userOffer.dailyOffers ?? new ShopDailyOffers());
        UpdateFreeDiamondsLabel();
    }

    /// <summary>
    /// The label follows HasFreeDiamonds and also whether the player is a VIP or has a video to
    /// watch, so it can change although the offers haven't.
    /// </summary>
    public void UpdateFreeDiamondsLabel() => dailyFreeDiamondsLabel.Active = FreeOffers.HasDiamonds;

    private void ShowOffers()
    {
        // Evaluated once into a list, because the fixed tiles and two pools all choose from it.
        List<StoreProductType> available = [.. Enum.GetValues<StoreProductType>().Where(User.economyInfo.IsBundleAvailable)];
        foreach (ShopStoreItem bundle in looksBundles)
            bundle.Active = available.Contains(bundle.GetProductType());
        // A triple bundle also needs an entry in the map of store products; an available one
        // without it gets no tile.
        tripleBundlePool.Set(available.Where(bundle => bundle.IsTripleBundle() && GameData.storeProductsMap.ContainsKey(bundle)),
            sortItems: false);
        unlockCardBundlePool.Set(available.Where(bundle => bundle.IsUnlockCardBundle()), sortItems: false);
        // Offers that end soon are included here, although the pop-up of OfferViewController
        // leaves them out when it opens.
        offerPool.Set(GameData.GetStoreProductOffers(), sortItems: false);

        // The bundles without a time limit stand last.
        List<Widget> tiles = [.. looksBundles, .. unlockCardBundlePool.GetItems(), .. offerPool.GetItems(), .. tripleBundlePool.GetItems()];
        // Comes after the three pools are set, since the list above is made from the tiles they
        // hold by then.
        Shelf.Arrange(tiles);
        // Counting the tiles wouldn't do, because the list holds the fixed bundles even when they
        // are inactive. The panel appears only if no tile is active.
        noOffersGo.Active = !tiles.Exists(tile => tile.Active);
    }

    private void ShowDailyOffers(ShopDailyOffers today)
    {
        // It is all or nothing: a player who is no VIP and has no video to watch sees none of the
        // free offers, but still gets the cards below.
        List<ShopDailyOffer> free = FreeOffers.AreWithinReach(AnalyticsController.DAILY_OFFER) ? today.dailyOffers : [];
        // The index must be the position in the day's full list, as DailyOfferSlot uses it to find
        // the offer again. The third offer gets index 2; if the first were filtered out before
        // this step, it would get 1 and a claim would reach the second offer. The set's id makes
        // the slot yield null once the day's offers are replaced by another set.
        dailyOfferPool.Set(free.Select((offer, index) => (new DailyOfferSlot(today.id, index), (ShopDailyOffer?)offer)));
        // These slots count from 0 again, in the list of soft currency offers. The same slot can
        // thus mean a free offer or a card, and the signal that carries it tells which: CoinOffer
        // belongs to OnBuyCardWithSoftCurrency, FreeOffer to the two claims.
        cardGoldOfferPool.Set(today.softCurrencyOffers.Select((offer, index) => (new DailyOfferSlot(today.id, index), offer)));
        // Both pools fill the same shelf, so their tiles are arranged together, with the free
        // offers ahead of the cards.
        Shelf.Arrange([.. dailyOfferPool.GetItems(), .. cardGoldOfferPool.GetItems()]);
        dailyOffersRefreshLabel.Text = RefreshIn(today.GetRemainingTimeSeconds());
    }
}
