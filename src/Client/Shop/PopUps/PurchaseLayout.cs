/*
 * Builds the pop-ups in which the player buys currencies, token doublers or a subscription. The
 * first three share Currency, which adds the shop's header above the tiles; Subscriptions puts its
 * tiles between benefits and disclaimer instead. All of them create their row through Tiles.
 */
namespace EmberAndOath.Client;

public static class PurchaseLayout
{
    public static Modal Diamonds(PurchaseView view) => Currency(view, LocKey.BUY_MORE_GEMS, ModalPanel.WIDE, ShopStoreGemsItem.All());

    public static Modal Coins(PurchaseView view) => Currency(view, LocKey.BUY_MORE_COINS, ModalPanel.NARROW, ShopVirtualCoinsItem.All());

    public static Modal TokenDoubler(PurchaseView view) => Currency(view, LocKey.SHOP_TOKEN_DOUBLER, 1300, ShopVirtualTokenDoublerItem.All());

    public static Modal Subscriptions(PurchaseView view) => new(view)
    {
        Title = Localization.Say(LocKey.SHOP_BECOME_VIP), PanelWidth = 2800,
        Content = [VipTerms.Benefits(), Tiles(view, ShopStoreSubscriptionItem.All(), 820), VipTerms.Disclaimer()],
    };

    private static Modal Currency(PurchaseView view, LocKey title, float width, IEnumerable<ShopTile> tiles)
    {
        var modal = new Modal(view) { Title = Localization.Say(title), PanelWidth = width, Content = [Tiles(view, tiles, 940)] };
        modal.AddChild(new ShopHeaderView());
        return modal;
    }

    /// <summary>
    /// Copies the sequence once into view.tiles and shows that same list, so the view holds the
    /// very widgets on the screen.
    /// </summary>
    private static Row Tiles(PurchaseView view, IEnumerable<ShopTile> tiles, float height) =>
        new() { Spacing = 32, Height = height, Across = Align.STRETCH, Children = view.tiles = [.. tiles] };
}
