/*
 * Builds the modals of the purchase pop-ups. The public methods choose the title, the width and
 * the goods, and Tiles lays these out in a row and stores them in the view. PurchasePopUp.Connect
 * reads view.tiles to attach the buying, so a layout has to fill it first.
 */
namespace EmberAndOath.Client;

public static class PurchaseLayout
{
    private const float VIP_WIDTH = 2700;

    public static Modal Diamonds(PurchaseView view) => Build(view, LocKey.BUY_MORE_GEMS, ModalPanel.WIDE, ShopStoreGemsItem.All());

    public static Modal Coins(PurchaseView view) => Build(view, LocKey.BUY_MORE_COINS, ModalPanel.NARROW, ShopVirtualCoinsItem.All());

    public static Modal TokenDoubler(PurchaseView view) => Build(view, LocKey.SHOP_TOKEN_DOUBLER, 1300, ShopVirtualTokenDoublerItem.All());

    /// <summary>
    /// Doesn't go through Build, because the VIP terms stand here in place of the balances.
    /// </summary>
    public static Modal Subscriptions(PurchaseView view) => new(view)
    {
        Title = Localization.Say(LocKey.SHOP_BECOME_VIP),
        PanelWidth = VIP_WIDTH,
        Content = [VipTerms.Benefits(), Tiles(view, ShopStoreSubscriptionItem.All(), VIP_WIDTH, 820), VipTerms.Disclaimer()],
    };

    /// <summary>A pop-up with the tiles in a row, and the player's balances above them.</summary>
    public static Modal Build(PurchaseView view, LocKey title, float width, IEnumerable<ShopTile> tiles) => new(view)
    {
        Title = Localization.Say(title),
        PanelWidth = width,
        Content = [new ShopHeaderView(), Tiles(view, tiles, width, 940)],
    };

    /// <summary>
    /// The sequence is read once into an array, so the row shows the same instances that Connect
    /// subscribes to.
    /// </summary>
    private static Row Tiles(PurchaseView view, IEnumerable<ShopTile> tiles, float panelWidth, float height) =>
        new()
        {
            Spacing = 32,
            Width = panelWidth - 2 * Panel.MARGIN,
            Height = height,
            Across = Align.STRETCH,
            Children = view.tiles = [.. tiles],
        };
}
