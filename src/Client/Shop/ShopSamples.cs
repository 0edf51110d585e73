/*
 * Sets up the shop's screens in chosen states for the test stage. Most samples of tabs go through
 * Open, which starts the menu, presses its shop button and switches to the tab; those of pop-ups
 * open the menu and show the pop-up on it. The arrange callbacks change the user, the game data or
 * stored values to reach the state. Samples share InformationController's data and the stored
 * activation times, which Activate writes.
 */
using SkiaSharp;
using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Client;

/// <summary>The shop's tabs, and the pop-ups of bundles and offers.</summary>
internal static class ShopSamples
{
    private static GameData GameData => InformationController.Instance.GameData;

    [Sample]
    public static void Offers(TestStage stage) => Open(stage, ShopTab.OFFERS, _ => Activate(BUNDLE_STARTER));

    /// <summary>
    /// Brings together two running bundles, claimed and unclaimed daily offers, a high price and a
    /// user with VIP.
    /// </summary>
    [Sample]
    public static void OffersOfAllKinds(TestStage stage) => Open(stage, ShopTab.OFFERS, user =>
    {
        Activate(BUNDLE_BASIC, BUNDLE_UNLOCK_CARD_1);
        user.economyInfo.vipSubscriptionActive.Value = true;
        user.economyInfo.softCurrency.Value = 9_999_999;
        ShopDailyOffers today = user.userOffer.dailyOffers!;
        today.dailyOffers[1].claimed = true;
        today.softCurrencyOffers[0].claimed = true;
        today.softCurrencyOffers[1].price = 99_999;
        // Makes the list of free offers one entry longer, with nothing in it, to cover a position
        // without a free offer.
        today.dailyOffers.Add(null!);
    });

    /// <summary>
    /// The claimable flags stand for bundles that are paid but not yet handed over. The tile then
    /// shows a claim button instead of the remaining time.
    /// </summary>
    [Sample]
    public static void OffersPaidAndNotTaken(TestStage stage) => Open(stage, ShopTab.OFFERS, user =>
    {
        EconomyInfo economy = user.economyInfo;
        economy.purchasedBundles = [BUNDLE_STARTER_2, BUNDLE_UNLOCK_CARD_2];
        economy.claimableStarterBundle = economy.claimableUnlockCardBundle = true;
    });

    /// <summary>
    /// Activates no bundle itself, in contrast to the samples above.
    /// </summary>
    [Sample]
    public static void OffersWithoutBundles(TestStage stage) => Open(stage, ShopTab.OFFERS);

    /// <summary>
    /// Replaces the advertising service for the whole platform, not just for this screen.
    /// </summary>
    [Sample]
    public static void OffersWithoutVideos(TestStage stage) =>
        Open(stage, ShopTab.OFFERS, _ => PlatformServices.Advertising = new NoAdvertising());

    [Sample]
    public static void NoOffers(TestStage stage) => Open(stage, ShopTab.OFFERS, user =>
    {
        // Empties the offers of the game data. The daily offers belong to the user and stay.
        GameData.offers.Clear();
        user.economyInfo.purchasedBundles.Add(BUNDLE_TRIPLE_3);
    });

    [Sample]
    public static void Cosmetics(TestStage stage) => Open(stage, ShopTab.COSMETICS);

    [Sample]
    public static void CosmeticsCrowded(TestStage stage) => Open(stage, ShopTab.COSMETICS, user =>
    {
        ShopCosmeticOffers looks = user.userOffer.cosmeticOffers!;
        looks.skinOffers[0].virtualCurrencyProductType = VirtualCurrencyProductType.SKIN_COUNTRYBALL;
        looks.skinOffers[1].virtualCurrencyProductType = VirtualCurrencyProductType.SKIN_FRENCH_IMPERIAL_ARMY;
        looks.skinOffers[2].claimed = true;
        looks.avatarOffers[0].claimed = true;
        looks.colorOffers[1].price = 9999;
        // One kind of offer is left empty. The tab stays enabled, because the counts of all four
        // kinds are added up and the others still have entries.
        looks.frameOffers.Clear();
        // Borrowed from an existing offer, so the list must not be empty here.
        long end = GameData.offers[0].endDate;
        // These two products are then in the user's rotating offers and in a global offer at the
        // same time.
        foreach (ShopCosmeticOffer look in (ShopCosmeticOffer[])[looks.colorOffers[0], looks.avatarOffers[1]])
            GameData.offers.Add(new Offer
            {
                virtualCurrencyProductType = look.virtualCurrencyProductType, priceMultiplier = 0.5f, endDate = end,
            });
    });

    [Sample]
    public static void SkinPreview(TestStage stage) => Preview(stage, SkinType.SAMURAI);

    [Sample]
    public static void CountryballPreview(TestStage stage) => Preview(stage, SkinType.COUNTRYBALL);

    /// <summary>
    /// CARDS is not among the enabled tabs, so it is reached by its number through Open.
    /// </summary>
    [Sample]
    public static void FreeCards(TestStage stage) => Open(stage, ShopTab.CARDS, user => user.economyInfo.freeCardSlots[0].claimed = true);

    [Sample]
    public static void Chests(TestStage stage) => Open(stage, ShopTab.CHESTS);

    [Sample]
    public static void Treasury(TestStage stage) => Open(stage, ShopTab.RESOURCES);

    [Sample]
    public static void Flights(TestStage stage)
    {
        // The tab has to be open first, because the flight starts from a tile's position. No
        // purchase is made: the bundle's animation is played from the tile of a diamond pack.
        Open(stage, ShopTab.RESOURCES);
        Screens.Get<ShopItemsAnimationsViewController>()
            .Animate(BUNDLE_TRIPLE_3, Screens.Get<ShopResourcesSectionViewController>().view.GetItemPosition(DIAMOND_PACK_6));
    }

    [Sample]
    public static void Vip(TestStage stage) => Open(stage, ShopTab.VIP, user =>
    {
        user.economyInfo.vipSubscriptionActive.Value = true;
        user.economyInfo.vipSubscriptionInfo.productType.Value = VIP_SUBSCRIPTION_3;
    });

    [Sample]
    public static void PromoCode(TestStage stage) => Open(stage, ShopTab.PROMO_CODES);

    [Sample]
    public static void Gift(TestStage stage) => Open(stage, ShopTab.SEND_GIFT);

    [Sample]
    public static void GiftForLongestName(TestStage stage)
    {
        Open(stage, ShopTab.SEND_GIFT, user =>
        {
            // The number below the highest season: with 12 as the highest key, 11 is set. Max
            // throws if the user has no battle pass at all.
            int last = user.userBattlePasses.Keys.Max() - 1;
            user.userBattlePasses[last] = new UserBattlePass { season = last };
            // Wide letters test the room for the name, and the tag at its start shows whether
            // markup in a name is taken literally.
            user.accountInfo.alias.Value = "<b>WWWWWWWWWWWW";
        });
        // The user serves as the receiver too, so the name set above appears there.
        Screens.Get<ShopSendGiftSectionViewController>().SetReceiver(InformationController.Instance.UserInfo);
    }

    [Sample]
    public static void StarterBundle(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu("recruit", _ => Activate(BUNDLE_STARTER));
        Screens.Get<StarterBundleViewController>().Show(BUNDLE_STARTER, menu);
    }

    [Sample]
    public static void BasicBundle(TestStage stage) => stage.OpenMenu("recruit").Present<BasicBundleViewController>();

    [Sample]
    public static void BasicBundlePaidWithoutChoice(TestStage stage) => stage.OpenMenu("recruit", user =>
    {
        // Paid, but with no cosmetic offers to choose from.
        user.economyInfo.claimableBasicBundle = true;
        user.userOffer.cosmeticOffers = null;
    }).Present<BasicBundleViewController>();

    [Sample]
    public static void CardBundle(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu("recruit");
        Screens.Get<UnlockCardBundleViewController>().ShowUnlockCardBundle(BUNDLE_UNLOCK_CARD_1, menu);
    }

    [Sample]
    public static void SupplyBundle(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu();
        Screens.Get<TripleBundleViewController>().ShowTripleBundle(BUNDLE_TRIPLE_3, menu);
    }

    [Sample]
    public static void SpecialOffer(TestStage stage) => stage.OpenMenu().Present<OfferViewController>();

    /// <summary>
    /// Adds a second offer that ends together with the first one, so the pop-up has several to
    /// show.
    /// </summary>
    [Sample]
    public static void SpecialOffers(TestStage stage) => stage.OpenMenu(arrange: _ => GameData.offers.Add(
        new Offer { id = "most", storeProductType = DIAMOND_PACK_8, quantityMultiplier = 3, endDate = GameData.offers[0].endDate }))
        .Present<OfferViewController>();

    /// <summary>
    /// Opens the pop-up as usual and then fills its view again, this time with a picture.
    /// </summary>
    [Sample]
    public static void SpecialOfferWithPicture(TestStage stage)
    {
        SpecialOffer(stage);
        Screens.Get<OfferViewController>().view.ShowOffers(GameData.GetStoreProductOffers(), MapType.CLASSIC_WORLD.GetSprite());
    }

    [Sample]
    public static void BannerInMenu(TestStage stage) => stage.OpenMenu(arrange: _ => Activate(BUNDLE_BASIC));

    /// <summary>
    /// Sets the claimable flag without an activation time, so the banner depends on the payment
    /// alone.
    /// </summary>
    [Sample]
    public static void BannerOfPaidBundle(TestStage stage) => stage.OpenMenu(arrange: user => user.economyInfo.claimableStarterBundle = true);

    /// <summary>
    /// Stores a start that lies 5,000,000 timestamp units back, so the bundle is already running:
    /// at 25,000,000 it stores 20,000,000. The start is also part of the bundle's mark in ShopNews,
    /// so a new one makes the bundle count as new again.
    /// </summary>
    private static void Activate(params StoreProductType[] bundles)
    {
        foreach (StoreProductType bundle in bundles)
            PersistentData.SetLong(Variables.BUNDLE_ACTIVATION_TIME + bundle, TimeUtils.GetTimestamp(withOffset: true) - 5_000_000);
    }

    /// <summary>
    /// Takes the player's way through the menu button, then lets 0.6 seconds pass so that the tab
    /// can settle. The tab's number is its position in the bar.
    /// </summary>
    private static void Open(TestStage stage, ShopTab tab, Action<UserInfo>? arrange = null)
    {
        stage.OpenMenu(arrange: arrange).ButtonClick_Shop();
        Screens.Get<ShopViewController>().tabBarController.Open((int)tab);
        stage.StepSeconds(0.6);
    }

    private static void Preview(TestStage stage, SkinType skin)
    {
        MenuViewController menu = stage.OpenMenu();
        Screens.Get<SkinPreviewViewController>().Show(skin, menu);
        // Waits for the state itself, not for a fixed time as Open does.
        stage.StepUntil(Screens.Get<SkinPreviewViewController>().IsOpen);
    }
}
