/*
 * Buys its way through the whole shop against a pretend store and checks the balances on the
 * client and the server. Play sets both currencies to zero after the starter bundle, and the
 * sections that follow count on what the earlier ones left, so their order can't be changed
 * freely. The last section sends a gift whose confirmation the server refuses, and then the power
 * is cut. FindTheGiftDelivered runs after the restart, buys the promoted subscription and compares
 * the balances with a note written before the cut.
 */
namespace EmberAndOath.Playthrough;

internal sealed class ShopStory : OnlineStory
{
    /// <summary>
    /// SendGifts both counts and refuses calls to this address, so it must match the one the game
    /// uses to confirm a purchase.
    /// </summary>
    private const string CONFIRMATION = "/api/shop/buyStoreProduct";

    public override string Title =>
        "Diamonds from the store, coins for them, a shortage and the way back, bundles, the day's offers, a code, VIP, a gift that "
        + "outlives a power cut, and the subscription that the store promotes";

    protected override string Account => Accounts.VETERAN;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    private static int Diamonds => Me.economyInfo.hardCurrency.Value;

    private static int Coins => Me.economyInfo.softCurrency.Value;

    public override string[] Prepare(LiveGame game)
    {
        string[] arguments = base.Prepare(game);
        // The note is written just before the power cut. It is therefore null at the first start,
        // and the store promotes the subscription only after the restart.
        if (game.Notes["before"] != null)
            Pretend.Get<PretendStore>().Promoted = StoreProductType.VIP_SUBSCRIPTION_3;
        return arguments;
    }

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_SCENE);
        // The starter bundle pops up on the way into the menu, so it has to be dealt with before
        // ReachHome.
        BuyTheStarterBundle(game);
        MenuViewController menu = game.ReachHome();
        game.TakePicture("Home");
        // From a balance of zero the later sums can be checked as fixed amounts, whatever the
        // account and the starter bundle held.
        Server.Change(Account, new { economyInfo = new { softCurrency = 0, hardCurrency = 0 } });
        // The change is made on the server, so the client must have taken it over before anything
        // is bought.
        game.StepUntil(() => Diamonds == 0);

        // ChooseABundle and BuyTheOtherBundles look for these two offers, so they are enabled
        // before the shop opens.
        menu.EnableBundle(StoreProductType.BUNDLE_BASIC);
        menu.EnableBundle(StoreProductType.BUNDLE_UNLOCK_CARD_1);
        game.Press(menu.view.shopButton);
        BuyDiamondsAndCoins(game);
        GetOverAShortage(game);
        BuyAChest(game);
        ChooseABundle(game);
        BuyTheOtherBundles(game);
        TakeTheDaysOffers(game);
        UseACode(game);
        Subscribe(game);
        SendGifts(game);
        game.ThenCutPower(FindTheGiftDelivered);
    }

    protected override void Arrange() => Server.Change(Account, new { accountInfo = new { countryCode = "TR" } });

    private static void Pay(LiveGame game) => game.Press<PretendPayment>(question => question.payButton);

    private static void Confirm(LiveGame game) => game.Press<PurchaseConfirmationView>(question => question.acceptButton);

    private static void PassTheChest(LiveGame game)
    {
        // Waiting for the chest to open comes first; otherwise the next line would find it closed,
        // return at once and leave it to cover a later step.
        game.StepUntil(Screens.Get<ChestRewardViewController>().IsOpen);
        game.PassPopUpsUntil(() => !Screens.Get<ChestRewardViewController>().IsOpen());
    }

    private void BuyTheStarterBundle(LiveGame game)
    {
        game.PassPopUpsUntil<BundleView>();
        game.TakePicture("StarterBundle");
        game.Press("$1.99");
        game.TakePicture("PretendStore");
        Pay(game);
        // The skin is awaited in the user's data, so the picture shows a purchase that has been
        // delivered and not merely paid.
        game.StepUntil(() => Me.economyInfo.ownedSkins.Contains(SkinType.TURKISH));
        game.TakePicture("StarterBundleClaimed");
        PassTheChest(game);
        game.SeeNo<BundleView>();
    }

    private void BuyDiamondsAndCoins(LiveGame game)
    {
        game.Press(LocKey.RESOURCES);
        game.Press("$0.99");
        // The first attempt is cancelled to show that the same offer can be bought afterwards.
        game.Press<PretendPayment>(question => question.cancelButton);
        game.Press("$0.99");
        Pay(game);
        // The balance started at 0, so 80 is the yield of one purchase.
        game.StepUntil(() => Diamonds == 80);
        game.TakePicture("DiamondsFly", afterSeconds: 0.9);

        game.Press(game.See<ShopVirtualCoinsItem>().buyButtonGo);
        Confirm(game);
        // Both balances are compared at once: 40 of the 80 diamonds are spent and 1000 coins
        // arrive.
        game.StepUntil(() => (Coins, Diamonds) == (1000, 40));
    }

    private void GetOverAShortage(LiveGame game)
    {
        game.Press(LocKey.COSMETICS);
        game.Press(game.See<ShopVirtualSkinItem>().previewButton);
        game.See<SkinPreviewView>();
        game.TakePicture("SkinPreview", afterSeconds: 2);
        game.Press(Key.ESCAPE);

        ShopVirtualSkinOfferItem pirates = game.See<ShopVirtualSkinOfferItem>();
        // The skin costs 200 diamonds and only 40 are left, so the game offers a pack for money
        // instead. Once that is paid, the player must be led back to the question about the skin.
        game.Press(pirates.buyButtonGo);
        game.Press("$4.99");
        Pay(game);
        game.See<PurchaseConfirmationView>();
        game.TakePicture("BackAtTheQuestion");
        Confirm(game);
        game.Read(LocKey.OWNED, pirates);
        // The 40 left over plus 750 from the pack less 200 for the skin makes 590, so the skin was
        // charged once.
        Check(Diamonds == 40 + 750 - 200);

        ShopVirtualFrameItem frame = game.See<ShopVirtualFrameItem>();
        game.Press(frame.buyButtonGo);
        Confirm(game);
        // Buying a frame also puts it on: the account's frame must become the one that belongs to
        // the product.
        game.StepUntil(() => Me.accountInfo.frameType.Value == frame.GetProductType().GetFrameType());
        game.TakePicture("Looks");
    }

    private static void BuyAChest(LiveGame game)
    {
        game.Press(LocKey.SHOP_CHESTS);
        game.Press(game.See<ShopVirtualChestItem>().infoButton);
        game.See<GenericInfoView>();
        game.Press(Key.ESCAPE);
        game.Press(game.See<ShopVirtualChestItem>().buyButtonGo);
        Confirm(game);
        PassTheChest(game);
    }

    private void ChooseABundle(LiveGame game)
    {
        game.Press(LocKey.OFFERS);
        game.Press(game.See<ShopStoreBasicBundleItem>().buyButtonGo);
        SkinType skin = BundleChoices.Skins()[^1];
        game.Press<BundleView>(bundle => bundle.skin!.changeButton);
        // The picker can be on the screen before it accepts a choice, and a press made too early
        // would have no effect.
        game.StepUntil(() => Screens.Get<SkinPickerViewController>().TakesChoices);
        game.Press(game.See<SkinPickerItem>(item => item.Skin == skin));
        game.Read(skin.GetName());
        game.StepSeconds(1);
        game.Press<SkinPickerView>(picker => picker.selectButton);
        game.SeeNo<SkinPickerView>();
        game.TakePicture("BasicBundle");
        game.Press<BundleView>(bundle => bundle.buyButton);
        Pay(game);
        PassTheChest(game);
        game.SeeNo<ShopStoreBasicBundleItem>();
        // The server's record is read because the skin that was picked, and not the one the bundle
        // first showed, must be what it granted.
        Check(Server.Read(Account).economyInfo.ownedSkins.Contains(skin));
        game.TakePicture("Offers");
    }

    private void BuyTheOtherBundles(LiveGame game)
    {
        CardType card = BundleChoices.Cards()[0];
        game.Press(game.See<ShopStoreUnlockCardBundleItem>().buyButtonGo);
        game.Press<BundleView>(bundle => bundle.card!.changeButton);
        game.Press(game.See<CardPickerItem>(item => item.Choice == card));
        game.Press<BundleView>(bundle => bundle.buyButton);
        Pay(game);
        // The offer can be bought once, so its item has to leave the page.
        game.SeeNo<ShopStoreUnlockCardBundleItem>();
        Check(Server.Read(Account).newDeckInfo.cards.ContainsKey(card));

        game.Press(game.See<ShopStoreTripleBundleItem>().buyButtonGo);
        Pay(game);
        // The triple bundle isn't removed after the purchase; its next stage takes its place.
        game.See<ShopStoreTripleBundleItem>(next => next.GetProductType() == StoreProductType.BUNDLE_TRIPLE_2);
    }

    private static void TakeTheDaysOffers(LiveGame game)
    {
        (int coins, int diamonds) = (Coins, Diamonds);
        game.Press(game.See<DailyOfferItem>().watchAdButtonGo);
        // The reward for the video is awaited before the next offer is pressed, so the two don't
        // overlap.
        game.StepUntil(() => Diamonds > diamonds);
        game.Press(game.See<ShopCardGoldItem>().buyAdButtonGo);
        PassTheChest(game);
        // The purchase is paid in coins, so the balance must have fallen by exactly the price of
        // the first offer since the method began.
        Check(Coins == coins - Me.userOffer.dailyOffers!.softCurrencyOffers[0].price);
    }

    private void UseACode(LiveGame game)
    {
        game.Press(LocKey.PROMO_CODE);
        game.Type(game.See<ShopPromoCodeSectionView>().promoCodeInputField, "oath");
        game.Press(LocKey.CLAIM);
        PassTheChest(game);
        EconomyInfo onServer = Server.Read(Account).economyInfo;
        // What the code grants isn't written down here; the client only has to agree with the
        // server in both currencies.
        Check((Coins, Diamonds) == (onServer.softCurrency.Value, onServer.hardCurrency.Value));
    }

    private static void Subscribe(LiveGame game)
    {
        game.Press(LocKey.SHOP_SUBSCRIPTION);
        // The cast gives the collection expression a type, which foreach can't infer by itself.
        foreach (StoreProductType type in (StoreProductType[])[StoreProductType.VIP_SUBSCRIPTION_1, StoreProductType.VIP_SUBSCRIPTION_12])
        {
            ShopStoreSubscriptionItem plan = game.See<ShopStoreSubscriptionItem>(item => item.GetProductType() == type);
            game.Press(plan.buyButtonGo);
            Pay(game);
            game.StepUntil(() => plan.ownedGo.Active);
            // A subscription may bring several pop-ups. They are passed until the shop has the
            // focus again, so that the next plan or the tab can be pressed.
            game.PassPopUpsUntil(() => ReferenceEquals(UIFocusController.Instance.GetLastNavigatable(), Screens.Get<ShopViewController>()));
        }

        game.TakePicture("Vip");
    }

    private void SendGifts(LiveGame game)
    {
        game.Press(LocKey.SEND_GIFT);
        // Buying without a recipient must lead to a message and not to a payment.
        game.Press("$0.99");
        game.Read(LocKey.YOU_NEED_TO_SELECT_A_PLAYER);
        game.Press(LocKey.OK);

        game.Press(LocKey.SELECT_FRIEND);
        FriendPickerItem friend = game.See<FriendPickerItem>();
        game.TakePicture("FriendPicker");
        game.Press(friend);
        // The choice has been taken over only when the placeholder text is gone; buying earlier
        // could meet the same message again.
        game.StepUntil(() => !Eyes.Shows(Localization.Say(LocKey.NO_PLAYER_SELECTED)));
        game.Press(Eyes.All<ShopStoreBattlePassItem>().Last().buyButtonGo);
        Pay(game);
        game.Read(LocKey.GIFT_SENT);
        game.Press(LocKey.OK);
        // The pass must be on the friend's account, so the server is asked for that user and not
        // for the buyer.
        Check(Server.Read($"{friend.UserId}").userBattlePasses.Values.Any(pass => pass.paid));

        game.Press(LocKey.SEARCH_PLAYER);
        game.Type(game.See<UserPickerView>().aliasInput, "Rookie Robin");
        game.Press(Key.ENTER);
        game.Press(game.See<UserPickerItem>());
        game.Read("Rookie Robin", game.See<ShopSendGiftSectionView>());
        game.TakePicture("Gift");

        // The note holds the balances expected after the restart. With 500 diamonds for the buyer
        // and 20 for the recipient it reads "500 100", since the gift adds 80 to the recipient and
        // nothing to the buyer.
        game.Notes["before"] = $"{Diamonds} {DiamondsOfRobin() + 80}";
        // Earlier purchases were confirmed at the same address, so the wait below needs the count
        // from before this one.
        int asked = Server.CountOf(CONFIRMATION);
        Server.Refuse(CONFIRMATION, ShopServiceResult.UNKNOWN_ERROR);
        game.Press("$0.99");
        Pay(game);
        // Once the count rises, the refused confirmation has reached the server, and the power can
        // be cut with the payment made but the gift undelivered.
        game.StepUntil(() => Server.CountOf(CONFIRMATION) > asked);
    }

    private void FindTheGiftDelivered(LiveGame game)
    {
        game.See<ShopStoreSubscriptionItem>();
        game.SeeNo<LoadingTipView>();
        game.Press(game.See<ShopStoreSubscriptionItem>().buyButtonGo);
        Pay(game);
        game.Read(LocKey.PURCHASE_THANK_YOU);
        game.TakePicture("PromotedVip");
        game.Press(LocKey.OK);
        game.ArriveIn(Constants.MENU_SCENE);
        Check(Me.economyInfo.vipSubscriptionInfo.productType.Value == StoreProductType.VIP_SUBSCRIPTION_3);
        // The gift is settled when the store has no purchase pending; the balances mustn't be
        // compared before that.
        game.StepUntil(() => Pretend.Get<PretendStore>().Pending.Count == 0);
        // Had the diamonds gone to the buyer, or been delivered twice, one of the two numbers
        // would differ.
        Check(game.Notes["before"] == $"{Diamonds} {DiamondsOfRobin()}");
    }

    private int DiamondsOfRobin() => Server.Read(Accounts.RECRUIT).economyInfo.hardCurrency.Value;
}
