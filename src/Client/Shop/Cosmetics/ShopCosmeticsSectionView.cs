/*
 * Keeps seven pools on four shelves: skins, colours and avatars have one for global offers and one
 * for the player's own, frames just the latter. UpdateUI collects the offers, fills the pools and
 * hands the tiles to the categories, which order them and hide themselves when empty. Purchases
 * from the player's own offers leave through OnBuyCosmeticOffer; global ones go through Sell.
 */
namespace EmberAndOath.Client;

/// <summary>Skins at the top; colours, avatars and frames below. A category without offers is hidden.</summary>
public sealed class ShopCosmeticsSectionView : ShopSectionView
{
    public readonly Category skinObjects = new(LocKey.SHOP_SKINS, gap: 32), colorObjects = new(LocKey.SHOP_COLORS);
    public readonly Category avatarObjects = new(LocKey.SHOP_ICONS), frameObjects = new(LocKey.SHOP_LINK_FRAMES);
    public Signal<VirtualCurrencyProductType> OnBuyCosmeticOffer = new();
    public Signal<SkinType> OnShowPreview = new();

    private readonly ObjectPool<ShopVirtualSkinOfferItem, Offer> globalSkinOfferPool;
    private readonly ObjectPool<ShopVirtualColorOfferItem, Offer> globalColorOfferPool;
    private readonly ObjectPool<ShopVirtualAvatarOfferItem, Offer> globalAvatarOfferPool;
    private readonly ObjectPool<ShopVirtualSkinItem, ShopCosmeticOffer> skinPool;
    private readonly ObjectPool<ShopVirtualColorItem, ShopCosmeticOffer> colorPool;
    private readonly ObjectPool<ShopVirtualAvatarItem, ShopCosmeticOffer> avatarPool;
    private readonly ObjectPool<ShopVirtualFrameItem, ShopCosmeticOffer> framePool;

    /// <summary>
    /// Survives an UpdateUI but not a Show, so a bought global offer stays visible until the tab is
    /// shown again.
    /// </summary>
    private List<Offer> shownGlobalOffers = [];

    public ShopCosmeticsSectionView()
    {
        globalSkinOfferPool = skinObjects.shelf.Pool<ShopVirtualSkinOfferItem, Offer>(Sell);
        globalColorOfferPool = colorObjects.shelf.Pool<ShopVirtualColorOfferItem, Offer>(Sell);
        globalAvatarOfferPool = avatarObjects.shelf.Pool<ShopVirtualAvatarOfferItem, Offer>(Sell);
        // Skins need their own setup because their tiles have a preview button as well.
        skinPool = skinObjects.shelf.Pool<ShopVirtualSkinItem, ShopCosmeticOffer>(item =>
        {
            SellAsOffer(item);
            item.OnShowPreview += skin => OnShowPreview.Invoke(skin);
        });
        // SellAsOffer accepts the base type of the tiles, so one method serves these three pools.
        colorPool = colorObjects.shelf.Pool<ShopVirtualColorItem, ShopCosmeticOffer>(SellAsOffer);
        avatarPool = avatarObjects.shelf.Pool<ShopVirtualAvatarItem, ShopCosmeticOffer>(SellAsOffer);
        framePool = frameObjects.shelf.Pool<ShopVirtualFrameItem, ShopCosmeticOffer>(SellAsOffer);
    }

    public static Page Build(ShopCosmeticsSectionView view) => ShopLayout.Section(view,
        view.skinObjects.block,
        new Row
        {
            Height = 0, Grow = 0.64f, Spacing = 48, Across = Align.STRETCH,
            Children = [view.colorObjects.block, view.avatarObjects.block, view.frameObjects.block],
        });

    public override void Show()
    {
        base.Show();
        // Has to be emptied before UpdateUI, which would otherwise carry over offers bought during
        // an earlier visit.
        shownGlobalOffers = [];
        UpdateUI();
    }

    /// <summary>Also shows global offers that were bought since the page opened, so that their tiles stay, marked as owned.</summary>
    public void UpdateUI()
    {
        ShopCosmeticOffers rotating = User.userOffer.cosmeticOffers ?? new ShopCosmeticOffers();
        // The union keeps the earlier entries first and drops repeated ids. If 1 and 2 were shown,
        // 1 has been bought and 3 is new, joining [1, 2] with [2, 3] gives [1, 2, 3]; offers that
        // are no longer running are then removed.
        shownGlobalOffers =
        [
            .. shownGlobalOffers.UnionBy(GameData.GetGlobalCosmeticOffersNotOwned(), offer => offer.id).Where(offer => offer.IsRunning),
        ];
        string refresh = RefreshIn(rotating.GetRemainingTimeSeconds());
        skinObjects.Show(refresh, Fill(globalSkinOfferPool, Global(product => product.IsSkin())), Fill(skinPool, rotating.skinOffers));
        colorObjects.Show(refresh, Fill(globalColorOfferPool, Global(product => product.IsColor())), Fill(colorPool, rotating.colorOffers));
        avatarObjects.Show(refresh,
            Fill(globalAvatarOfferPool, Global(product => product.IsAvatar())), Fill(avatarPool, rotating.avatarOffers));
        frameObjects.Show(refresh, [], Fill(framePool, rotating.frameOffers));

        List<Offer> Global(Predicate<VirtualCurrencyProductType> isOfKind) =>
            shownGlobalOffers.FindAll(offer => isOfKind(offer.virtualCurrencyProductType));
    }

    private static IEnumerable<Widget> Fill<TItem, TOffer>(ObjectPool<TItem, TOffer> pool, List<TOffer> offers)
        where TItem : Widget, IPoolObject<TOffer>
    {
        // Has to precede GetActiveItems, which would otherwise return the tiles of the previous
        // offers.
        pool.Set(offers, sortItems: false);
        return pool.GetActiveItems();
    }

    /// <summary>
    /// Raises the cosmetic signal instead of using Sell, because the controller first has to find
    /// the offer's index in the player's list.
    /// </summary>
    private void SellAsOffer(ShopVirtualItem item) => item.OnBuyVirtualItem += productType => OnBuyCosmeticOffer.Invoke(productType);

    public sealed class Category
    {
        public readonly Shelf shelf;
        public readonly Widget block;

        private readonly Caption refreshLabel = ShopLayout.Note();

        public Category(LocKey title, float gap = 16)
        {
            shelf = new Shelf(gap);
            block = ShopLayout.Block(title, shelf, share: 1, refreshLabel);
        }

        /// <summary>Offers to all players stand first, in the reverse of the given order.</summary>
        public void Show(string refresh, IEnumerable<Widget> global, IEnumerable<Widget> rotating)
        {
            // Global tiles [A, B] and own tiles [C, D] become [B, A, C, D].
            List<Widget> tiles = [.. global.Reverse(), .. rotating];
            // Two pools can put their tiles on this one shelf, so the common order has to be set
            // here.
            Shelf.Arrange(tiles);
            block.Active = tiles.Count > 0;
            refreshLabel.Text = refresh;
        }
    }
}
