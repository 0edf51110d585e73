/*
 * Shows who will receive a gift and what can be bought for that player. Build creates the
 * receiver's widgets and stores them in the view, so it must run before Show or UpdatePlayer. Show
 * refills the battle passes and then draws the receiver, while UpdatePlayer draws the receiver
 * alone. The view doesn't remember the receiver: the controller keeps it and passes it in, with
 * null for nobody.
 */
namespace EmberAndOath.Client;

/// <summary>At the top, the receiver of the gift and the battle passes; below, packs of diamonds.</summary>
public sealed class ShopSendGiftSectionView : ShopSectionView
{
    public AvatarHexagon avatarView = null!;
    public Caption usernameLabel = null!;
    public EmberButton selectFriendButton = null!, searchUserButton = null!;

    private readonly SymbolImage nobodyMark = new() { Symbol = "User", Color = Palette.PAPER_QUIET, Place = Place.Centre(260, 260) };
    private readonly Shelf battlePassItemsContainer = new();
    private readonly ObjectPool<ShopStoreBattlePassItem, int> battlePassItemsPool;

    public ShopSendGiftSectionView() => battlePassItemsPool = battlePassItemsContainer.Pool<ShopStoreBattlePassItem, int>(Sell);

    public static Page Build(ShopSendGiftSectionView view)
    {
        // These two values work with the Width of 0 and Grow of 1.1 in BuildReceiver, since both
        // boxes stand in the same row. Change them together to keep the proportion.
        view.battlePassItemsContainer.Width = 0;
        view.battlePassItemsContainer.Grow = 1;
        return ShopLayout.Section(view,
            new Row
            {
                Height = 0, Grow = 1, Spacing = 40, Across = Align.STRETCH, Children = [BuildReceiver(view), view.battlePassItemsContainer],
            },
            ShopLayout.Block(LocKey.SHOP_GEMS, view.Stock(ShopStoreGemsItem.All()), share: 1.1f));
    }

    public void Show(UserInfo? userInfo)
    {
        IEnumerable<int> seasons = User.GetAvailableBattlePasses().Select(pass => pass.season);
        // If the store has no battle pass product, the pool gets an empty list, so seasons without
        // a product to buy make no tiles.
        battlePassItemsPool.Set(GameData.storeProductsMap.ContainsKey(StoreProductType.BATTLE_PASS) ? seasons : []);
        // Must come after Set, because it counts the tiles that Set has just made active.
        battlePassItemsContainer.Active = battlePassItemsPool.GetActiveItemCount() > 0;
        UpdatePlayer(userInfo);
    }

    /// <summary>
    /// A null record and a record without account info are treated alike: the avatar and country
    /// become NONE, the colour NEUTRAL, and the label says that nobody is selected. Clearing the
    /// receiver thus overwrites all that the previous one left on screen.
    /// </summary>
    public void UpdatePlayer(UserInfo? userInfo)
    {
        AccountInfo? account = userInfo?.accountInfo;
        avatarView.Avatar = account?.avatarType.Value ?? AvatarType.NONE;
        avatarView.Country = account?.displayCountry.Value ?? Country.NONE;
        avatarView.PlayerColor = account?.colorType.Value ?? ColorType.NEUTRAL;
        // The mark is a child of the avatar's hexagon, so it has to go as soon as there is an
        // account, or it would remain on the player's picture.
        nobodyMark.Active = account is null;
        usernameLabel.Text = account is null ? Localization.Say(LocKey.NO_PLAYER_SELECTED) : PlayerText.Line(account.alias.Value);
    }

    private static Box BuildReceiver(ShopSendGiftSectionView view) => new()
    {
        Width = 0, Grow = 1.1f,
        Children =
        [
            new Panel
            {
                Place = Place.Fill(0, 0, 0, ScrollList.BAR_WIDTH), Bite = 44,
                Children =
                [
                    new LightRays { Place = Place.Fill(24, 24, 24, 300) },
                    new Showcase(view.avatarView = new AvatarHexagon { Children = [view.nobodyMark] }, 520)
                    {
                        Place = Place.Fill(64, 64, 64, 370),
                    },
                    view.usernameLabel = new Caption { Format = TextStyle.MODAL_TITLE.Centred with { Ellipsis = true }, Place = Place.Bottom(120, 64, 220, 64) },
                    new Row
                    {
                        Place = Place.Bottom(130, 64, 60, 64), Spacing = 32,
                        Children =
                        [
                            view.selectFriendButton = Way(LocKey.SELECT_FRIEND, "Friends"),
                            view.searchUserButton = Way(LocKey.SEARCH_PLAYER, "Search"),
                        ],
                    },
                ],
            },
        ],
    };

    private static EmberButton Way(LocKey text, string symbol) =>
        new() { Text = Localization.Say(text), Symbol = symbol, Kind = ButtonKind.IRON, Height = 130, Width = 0, Grow = 1 };
}
