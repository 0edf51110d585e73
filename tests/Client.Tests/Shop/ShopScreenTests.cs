/*
 * Plays through the shop screen, its pop-ups and the menu's ribbon as a player would, against a
 * test server and the pretend store of ShopTest. Every test calls Enter before it touches the
 * shop, and most then call OpenTab, which opens the shop if needed and returns the controller of
 * the tab. GameData and Me are shared with the running client, so a change made after Enter acts
 * on the screens that are opened or refreshed later. Whatever needs an answer of the server or
 * some frames is awaited with WaitUntil before it is checked.
 */
using System.Numerics;
using EmberAndOath.Engine.Tests;
using SkiaSharp;
using static EmberAndOath.Rules.VirtualCurrencyProductType;

namespace EmberAndOath.Client.Tests;

public class ShopScreenTests : ShopTest
{
    [Fact]
    public void What_is_new_is_counted_until_its_tab_was_seen()
    {
        Enter();
        // The button in the menu adds up the tabs: 3 offers and 2 cosmetics make 5.
        Assert.Equal((3, 2, 5), (Shop.Alerts["offers"], Shop.Alerts["cosmetics"], Menu.view.shopButton.Count));
        OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS);
        // Seeing the offers takes off their three, 5 - 3 = 2, and leaves the pop-up no reason to
        // show.
        Assert.Equal((2, false), (Menu.view.shopButton.Count, Screens.Get<OfferViewController>().ShouldShow()));
        OpenTab<ShopCosmeticsSectionViewController>(ShopTab.COSMETICS);
        Assert.Equal(0, Menu.view.shopButton.Count);
        Assert.All(ShopNews.Offers().Concat(ShopNews.Cosmetics()), news => Assert.True(news.IsSeen));
        Assert.True(PersistentData.GetBool("offerSeen_BUNDLE_TRIPLE_1_0", false));

        // A bundle that appears after both tabs were seen is news again, so the count goes from 0
        // to 1.
        Menu.EnableBundle(StoreProductType.BUNDLE_STARTER);
        Assert.Equal(1, Menu.view.shopButton.Count);
    }

    [Fact]
    public void It_opens_at_the_offers_every_time_and_without_tabs_that_have_nothing()
    {
        Enter();
        // Leaves the shop at another tab, or a shop that remembers its last tab would pass as
        // well.
        OpenTab<ShopChestSectionViewController>(ShopTab.CHESTS);
        Shop.Close();
        WaitUntil(() => !Shop.IsOpen());
        // Both are changed while the shop is closed, so that the next opening has to decide anew
        // which tabs have something to show.
        Me.userOffer.cosmeticOffers = new ShopCosmeticOffers();
        GameData.promoCodesMaxAppVersion = "1.0.0";
        Menu.ButtonClick_Shop();

        Assert.True(Shop.tabBarController.IsTabOpen((int)ShopTab.OFFERS));
        // The value of a ShopTab is its index in Tabs, and GetValues returns the values in
        // ascending order, so the expected tabs must be listed in that order too.
        Assert.Equal([ShopTab.OFFERS, ShopTab.CHESTS, ShopTab.RESOURCES, ShopTab.VIP, ShopTab.SEND_GIFT],
            Enum.GetValues<ShopTab>().Where(tab => Shop.view.tabs.Tabs[(int)tab].Active));
    }

    [Fact]
    public void After_midnight_the_open_shop_shows_the_new_days_offers()
    {
        Enter();
        var section = OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS);
        long today = Me.userOffer.dailyOffers!.id;
        // A whole day passes midnight at whatever hour the test runs. The changed id then tells
        // that the client has fetched the new offers.
        Server.AdvanceClock(TimeSpan.FromDays(1));
        WaitUntil(() => Me.userOffer.dailyOffers.id != today);
        // The section was opened the day before. Buying from its first tile shows that the open
        // screen was refilled, and not the data alone.
        Tiles<ShopCardGoldItem>(section)[0].ButtonClick_Buy();
        WaitForAnswer();

        Assert.True(Me.userOffer.dailyOffers.softCurrencyOffers[0].claimed);
        Assert.Equal(1, Shop.Alerts["offers_daily"]);
        // One request belongs to the arrival and one to the new day. A third would mean that the
        // client asks repeatedly.
        Assert.Equal(2, Server.CountOf("GET_INITIAL_DATA"));
    }

    [Fact]
    public void The_time_until_new_offers_follows_the_servers_clock()
    {
        // The device runs 3650 days behind the server. A remaining time taken from the device's
        // clock would come to about 3650 days, far above the one day allowed below.
        Stage.SetClock(Server.Now - 3650 * ServerClock.DAY);
        Enter();
        var offers = OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS);
        Assert.InRange(Me.userOffer.dailyOffers!.GetRemainingTimeSeconds(), 1, 24 * 60 * 60);
        // Finds a wrong 3650 in the label even if it is written with a separator, as 3,650.
        Assert.DoesNotContain("650", offers.view.dailyOffersRefreshLabel.Text);
        Assert.InRange(Me.userOffer.cosmeticOffers!.GetRemainingTimeSeconds(), 1, 24 * 60 * 60);
    }

    [Fact]
    public void Offers_to_everybody_stand_first_and_the_last_of_them_in_front()
    {
        Enter(arrange: user => user.economyInfo.ownedSkins.Clear());
        // A multiplier of 1 leaves the price as it is. The end is far off, yet leaves room to
        // calculate with it without an overflow.
        GameData.offers.Add(new Offer { id = "b", virtualCurrencyProductType = SKIN_ORCS, priceMultiplier = 1, endDate = long.MaxValue / 2 });
        List<SkinTile> tiles = Tiles<SkinTile>(OpenTab<ShopCosmeticsSectionViewController>(ShopTab.COSMETICS));

        // The offer was added last but has to come first, before the pirates that were there
        // already. The player's own offers follow in their given order.
        Assert.Equal([SKIN_ORCS, SKIN_PIRATES, .. Me.userOffer.cosmeticOffers!.skinOffers.Select(offer => offer.virtualCurrencyProductType)],
            tiles.Select(tile => tile.GetProductType()));
        // Only a changed price has an old one to show, so the tile with the multiplier of 1 has no
        // such label.
        Assert.Equal((false, true), (tiles[0].oldPriceLabel.Active, tiles[1].oldPriceLabel.Active));
    }

    [Fact]
    public void The_offers_pop_up_multiplies_its_offers_and_leaves_out_what_ends_soon()
    {
        Enter();
        Offer running = GameData.GetStoreProductOffers().Single();
        // No picture is to be had at this address. The pop-up must show its content all the same,
        // with the background left inactive.
        running.backgroundUrl = "http://127.0.0.1:1/nothing.png";
        // Sells the same product as the running offer but ends too soon. If it were let in, there
        // would be a second tile, or another multiple of the amount.
        GameData.offers.Add(new Offer
        {
            id = "b", storeProductType = running.storeProductType, quantityMultiplier = 2, endDate = ServerClock.Now + 299_000,
        });
        OfferViewController popUp = Screens.Get<OfferViewController>();
        Assert.True(popUp.ShouldShow());
        Menu.Present(popUp);
        WaitUntil(() => popUp.view.contentGo.Active);

        ShopStoreOfferQuantityItem tile = popUp.view.offerPool.GetActiveItems().Single();
        // The running offer triples the amount, 500 * 3 = 1,500. The doubling of the offer that
        // ends soon has no part in it.
        Assert.Equal(("<size=85>x</size>500", "<size=85>x</size>1,500"), (tile.amountLabel.Text, tile.newAmountLabel.Text));
        Assert.Equal(("Offer of the week", false, false),
            (popUp.view.headerLabel.Text, popUp.view.backgroundImage.Active, popUp.ShouldShow()));

        // An offer that ends while the pop-up is open must close it without any input.
        running.endDate = ServerClock.Now;
        WaitUntil(() => !popUp.IsOpen());
    }

    [Fact]
    public void The_offers_pop_up_shows_the_picture_that_its_offer_names()
    {
        // The width of 8 is what identifies this picture at the end of the test.
        using var picture = new SKBitmap(8, 4);
        byte[] file = picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        using var pictures = new LocalServer(request => request.Response.OutputStream.WriteAsync(file).AsTask());
        Enter();
        GameData.GetStoreProductOffers().Single().backgroundUrl = $"http://{pictures.Address}/offer.png";
        Menu.Present<OfferViewController>();

        OfferView view = Screens.Get<OfferViewController>().view;
        // The picture is checked right after this wait, so the content may not become active
        // before the picture has been loaded.
        WaitUntil(() => view.contentGo.Active);
        Assert.Equal((true, 8), (view.backgroundImage.Active, view.backgroundImage.Sprite?.Width));
    }

    /// <summary>
    /// One icon for each hundred, but at least 25 and at most 75: 0 coins give 25, 5000 / 100 gives
    /// 50, and 100_000 / 100 = 1000 is cut to 75.
    /// </summary>
    [Theory]
    [InlineData(0, 25)]
    [InlineData(5000, 50)]
    [InlineData(100_000, 75)]
    public void A_flight_has_an_icon_for_each_hundred_coins_within_bounds_and_leaves_nothing_behind(int coins, int icons)
    {
        Enter();
        Vector3 start = OpenTab<ShopResourcesSectionViewController>(ShopTab.RESOURCES).view.GetItemPosition(COINS_FOR_DIAMONDS_1);
        Screens.Get<ShopItemsAnimationsViewController>().AnimateSoftCurency(coins, start);
        HashSet<RewardIcon> seen = [];
        // Icons vanish at different times, so each check adds those present to the set, which
        // counts none twice. The wait ends when none is left, so the icons must exist as soon as
        // the animation has been started.
        WaitUntil(() =>
        {
            List<RewardIcon> now = UIManager.Instance.overlayUI.SceneObject.GetAllBelow<RewardIcon>(includeInactive: true);
            seen.UnionWith(now);
            return now.Count == 0;
        });

        Assert.Equal(icons, seen.Count);
        Assert.Null(Scenes.FindFirst<LandingSparks>());
    }

    [Fact]
    public void The_ribbon_prefers_the_starter_bundle_and_comes_to_free_diamonds_last()
    {
        Enter();
        ShopOfferMessageView banner = Scenes.FindFirst<ShopOfferMessageView>()!;
        Assert.True(banner.freeDiamondsLabelGo.Active);
        // The order matters: in the second round both bundles are enabled, and the starter bundle
        // must win. The other way round, the basic bundle would be expected while the starter
        // bundle has precedence.
        foreach (StoreProductType bundle in (StoreProductType[])[StoreProductType.BUNDLE_BASIC, StoreProductType.BUNDLE_STARTER])
        {
            Menu.EnableBundle(bundle);
            Menu.tabBarController.UpdateShopOfferMessage();
            Assert.StartsWith(Localization.Say(bundle.GetName()), banner.offerLabelGo.Text);
        }
        Assert.False(banner.freeDiamondsLabelGo.Active);
    }

    [Fact]
    public void No_chest_is_sold_to_who_has_every_card_at_its_best()
    {
        Enter();
        // A single card below its highest level would still give a chest something to improve, so
        // all of them are raised.
        foreach (CardStat card in GameData.cardStats)
            Me.newDeckInfo.cards[card.type] = new CardInfo { level = card.GetMaxLevel() };
        OpenTab<ShopChestSectionViewController>(ShopTab.CHESTS).view.chests[0].ButtonClick_Buy();
        // The refusal comes at once and in place of the question, so no purchase is ever offered
        // for confirmation.
        Assert.Equal((Localization.Say(LocKey.SHOP_ALL_CARDS_MAXED), false),
            (Alert, Screens.Get<PurchaseConfirmationViewController>().IsOpen()));
    }
}
