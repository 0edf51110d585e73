/*
 * Follows purchases from the click through the pretend store and the server's confirmation to the
 * player's record, with failures at each stage between. A payment stays in Store.Pending until the
 * server has confirmed it, and these tests check that it is then granted once, to the right
 * account, whatever restart, sign-out or late answer intervenes. Most tests call SignIn, prepare a
 * mishap on Store or Server, call Buy and wait for outcomes, which Buy's callback fills.
 * LeavePending and Restart set up the common starting point of a purchase that is paid but not yet
 * granted.
 */
using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Client.Tests;

public class StorePurchaseTests : ShopTest
{
    /// <summary>
    /// The diamonds that DIAMOND_PACK_5 grants; the tests add it to the balance from before the
    /// purchase.
    /// </summary>
    private const int PACK = 80;
    private const string RECORD = "GET_INITIAL_DATA";

    /// <summary>
    /// One entry for each answer to the Buy helper below. Goods that arrive without a waiting
    /// caller add nothing here.
    /// </summary>
    private readonly List<(bool Success, StoreProductType Product)> outcomes = [];

    [Fact]
    public void What_is_paid_arrives_and_is_closed_in_the_store()
    {
        int before = SignIn();
        Buy(DIAMOND_PACK_5);
        WaitUntil(() => outcomes.Count > 0);

        Assert.Equal([(true, DIAMOND_PACK_5)], outcomes);
        Assert.Equal(before + PACK, Diamonds);
        Assert.Empty(Store.Pending);
    }

    [Fact]
    public void A_cancelled_gift_grants_nothing_and_leaves_no_receiver_behind()
    {
        int before = SignIn(), others = DiamondsOf(Accounts.RECRUIT);
        Store.Buyer = PretendBuyer.CANCELS;
        Buy(DIAMOND_PACK_5, IdOf(Accounts.RECRUIT));
        WaitUntil(() => outcomes.Count > 0);
        Assert.Equal([(false, DIAMOND_PACK_5)], outcomes);
        Assert.Equal(0, Server.CountOf(CONFIRMATION));

        // If the receiver of the cancelled gift were still remembered, this payment would go to
        // the recruit. It has to go to the player who is signed in.
        Store.Pay($"{DIAMOND_PACK_5}");   // without an order, as with a voucher
        WaitUntil(() => Diamonds == before + PACK);
        Assert.Equal(others, DiamondsOf(Accounts.RECRUIT));
    }

    [Theory]
    [InlineData("killed before the game hears of the payment")]
    [InlineData("refused")]
    [InlineData("granted, but the answer is lost")]
    public void A_paid_gift_reaches_its_receiver_once_after_a_restart(string mishap)
    {
        int before = SignIn(), others = DiamondsOf(Accounts.RECRUIT);
        // Each mishap stops the purchase at another point. In the last one the receiver already
        // has the diamonds, but the game doesn't know and the store still holds the payment.
        if (mishap.StartsWith("killed"))
            Store.Buyer = PretendBuyer.IS_ASKED;
        else if (mishap == "refused")
            Server.Refuse(CONFIRMATION, ShopServiceResult.UNKNOWN_ERROR);
        else
            Server.LoseAnswer(CONFIRMATION);
        Buy(DIAMOND_PACK_5, IdOf(Accounts.RECRUIT));
        // Each mishap has its own sign that it has come far enough: the open payment dialog, a
        // reported outcome, or the diamonds on the server.
        WaitUntil(() => Scenes.FindFirst<PretendPayment>() != null || outcomes.Count > 0 || DiamondsOf(Accounts.RECRUIT) > others);
        if (mishap.StartsWith("killed"))
        {
            // The store is cut off before the payment, so the game can't hear of it before the
            // restart.
            Store.Disconnect();
            Scenes.FindFirst<PretendPayment>()!.payButton.Submit();
        }
        Assert.Single(Store.Pending);

        // The receiver has to be known even after the sign-out has cleared the stored settings. In
        // the case of the lost answer the confirmation is sent a second time and must not grant a
        // second pack.
        PersistentData.DeleteAllForSignOut();
        Restart(Accounts.VETERAN);
        WaitUntil(() => Store.Pending.Count == 0);
        Assert.Equal((before, others + PACK), (DiamondsOf(Accounts.VETERAN), DiamondsOf(Accounts.RECRUIT)));
    }

    [Fact]
    public void Another_accounts_purchase_waits_for_that_account()
    {
        int before = SignIn(), others = DiamondsOf(Accounts.RECRUIT);
        LeavePending(DIAMOND_PACK_5);

        // The recruit signs in while the veteran's payment is pending. The single confirmation
        // counted below is the one refused in LeavePending, so none was sent in the recruit's
        // name.
        Restart(Accounts.RECRUIT);
        Buy(DIAMOND_PACK_5);
        Assert.Equal(Localization.Say(LocKey.PURCHASE_STILL_PENDING), Alert);
        Assert.Equal((1, 1), (Store.Payments, Server.CountOf(CONFIRMATION)));

        ConnectAs(Accounts.VETERAN);
        WaitUntil(() => Store.Pending.Count == 0);
        Assert.Equal((before + PACK, others), (Diamonds, DiamondsOf(Accounts.RECRUIT)));
    }

    [Theory]
    [InlineData("paid before")]
    [InlineData("paid before, and the game has been restarted since")]
    [InlineData("paid after the next sign-in")]
    public void What_a_deleted_account_has_bought_goes_to_who_signs_in_next(string payment)
    {
        SignIn();
        int others = DiamondsOf(Accounts.RECRUIT);
        if (payment.StartsWith("paid before"))
        {
            LeavePending(DIAMOND_PACK_5);
        }
        else
        {
            // The dialog stays open, so the payment can be made after the account is gone.
            Store.Buyer = PretendBuyer.IS_ASKED;
            Buy(DIAMOND_PACK_5);
        }
        Assert.Equal(AuthServiceResult.SUCCESS, Ask<AuthServiceResult>(done => AuthService.RemoveAccount(done)));

        if (payment.EndsWith("since"))
            Restart(Accounts.RECRUIT);
        else
            SignIn(Accounts.RECRUIT);
        // The buyer is still IS_ASKED only in the third case, where the dialog from before the
        // deletion is paid now.
        if (Store.Buyer == PretendBuyer.IS_ASKED)
            Stage.Press<PretendPayment>(question => question.payButton);
        WaitUntil(() => Store.Payments == 1 && Store.Pending.Count == 0);
        Assert.Equal((others + PACK, others + PACK), (Diamonds, DiamondsOf(Accounts.RECRUIT)));

        // A further purchase is paid as usual, which shows that nothing of the old one still
        // blocks the product.
        Store.Buyer = PretendBuyer.PAYS;
        Buy(DIAMOND_PACK_5);
        WaitUntil(() => outcomes.Count > 0);
        Assert.Equal((others + 2 * PACK, 2), (Diamonds, Store.Payments));
    }

    [Fact]
    public void A_gift_to_a_deleted_account_comes_back_to_who_has_paid()
    {
        int before = SignIn();
        Server.Refuse(CONFIRMATION, ShopServiceResult.UNKNOWN_ERROR);
        Buy(DIAMOND_PACK_5, IdOf(Accounts.RECRUIT));
        WaitUntil(() => outcomes.Count > 0);
        // RemoveAccount acts on the account that is signed in, so the receiver has to sign in to
        // be deleted.
        ConnectAs(Accounts.RECRUIT);
        Assert.Equal(AuthServiceResult.SUCCESS, Ask<AuthServiceResult>(done => AuthService.RemoveAccount(done)));

        // The server no longer finds the receiver, so the pack goes to the veteran, who paid for
        // it.
        ConnectAs(Accounts.VETERAN);
        WaitUntil(() => Store.Pending.Count == 0);
        Assert.Equal((before + PACK, before + PACK), (Diamonds, DiamondsOf(Accounts.VETERAN)));
    }

    [Theory]
    [InlineData(true, 750)]
    [InlineData(false, 500)]
    public void An_offer_that_ends_while_its_tile_is_open_counts_for_who_has_paid_in_time(bool paysInTime, int diamonds)
    {
        // The offer raises the pack from 500 to 500 * 1.5 = 750 and ends 60 seconds from now,
        // which is exactly how far the clock is moved below.
        Server.ChangeGameData(new
        {
            offers = new[]
            {
                new { _id = "x", storeProductType = DIAMOND_PACK_6, quantityMultiplier = 1.5, endDate = Server.Now + 60_000 },
            },
        });
        Enter();
        int before = Diamonds;
        ShopStoreGemsItem pack = Tiles<ShopStoreGemsItem>(OpenTab<ShopResourcesSectionViewController>(ShopTab.RESOURCES))
            .Single(tile => tile.GetProductType() == DIAMOND_PACK_6);
        Assert.Equal(CurrencyHeap.Times(750), pack.gemsLabel.Text);
        // Paid while the offer runs, but confirmed only after its end. The later Buy then fetches
        // this payment with 750 diamonds; without it, Buy pays anew and gets 500. Either way there
        // is one payment.
        if (paysInTime)
            LeavePending(DIAMOND_PACK_6);

        Server.AdvanceClock(TimeSpan.FromSeconds(60));
        WaitUntil(() => pack.gemsLabel.Text == CurrencyHeap.Times(500));
        Assert.Empty(Tiles<ShopStoreOfferQuantityItem>(OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS)));
        Buy(DIAMOND_PACK_6);
        WaitUntil(() => outcomes.Count > 0);
        Assert.Equal((before + diamonds, 1), (Diamonds, Store.Payments));
    }

    [Fact]
    public void Buying_what_is_pending_fetches_it_and_takes_no_more_money()
    {
        int before = SignIn();
        LeavePending(DIAMOND_PACK_5);
        Buy(DIAMOND_PACK_5);
        WaitUntil(() => outcomes.Count > 0);

        Assert.Equal([(true, DIAMOND_PACK_5)], outcomes);
        Assert.Equal((before + PACK, 1), (Diamonds, Store.Payments));
    }

    [Fact]
    public void Who_buys_again_while_the_store_is_silent_is_told_to_wait_until_it_reports()
    {
        int before = SignIn();
        Store.Buyer = PretendBuyer.IS_ASKED;
        Buy(DIAMOND_PACK_5);
        // The first purchase still waits in the store's dialog. The second one gets only the
        // alert, and it adds no outcome of its own.
        Buy(DIAMOND_PACK_5);
        WaitForAlert(LocKey.PURCHASE_STILL_PENDING);

        Stage.Press<PretendPayment>(question => question.payButton);
        // Nobody answers the alert. It has to close by itself once the store has reported.
        WaitUntil(() => outcomes.Count > 0 && Alert is null);
        Assert.Equal([(true, DIAMOND_PACK_5)], outcomes);
        Assert.Equal((before + PACK, 1), (Diamonds, Store.Payments));
    }

    [Fact]
    public void What_is_paid_and_late_arrives_by_itself_and_the_player_is_told()
    {
        int before = SignIn();
        LeavePending(DIAMOND_PACK_5);
        // Nothing is called here: the manager brings the pending payment to the server again by
        // itself.
        WaitUntil(() => Diamonds == before + PACK);
        Stage.Read(LocKey.PURCHASE_THANK_YOU);
        Assert.Equal((1, 0), (Store.Payments, Store.Pending.Count));
    }

    [Fact]
    public void Who_asks_again_for_what_was_paid_before_a_restart_hears_how_it_went()
    {
        int before = SignIn();
        LeavePending(DIAMOND_PACK_5);
        // The refusal from LeavePending is used up. This one meets the next confirmation, so that
        // the new manager fails as well and asks the player.
        Server.Refuse(CONFIRMATION, ShopServiceResult.UNKNOWN_ERROR);
        Restart(Accounts.VETERAN);
        WaitForAlert(LocKey.ERROR_PROCESS_PURCHASE);

        Answer(LocKey.RETRY);
        WaitUntil(() => Diamonds == before + PACK);
        Stage.Read(LocKey.PURCHASE_THANK_YOU);
        Assert.Equal(1, Store.Payments);
    }

    [Fact]
    public void A_bundle_that_there_is_only_once_is_paid_only_once()
    {
        SignIn();
        Buy(BUNDLE_TRIPLE_1);
        WaitUntil(() => outcomes.Count == 1);
        // The refusal comes within the call itself, so the assertions follow without waiting.
        Buy(BUNDLE_TRIPLE_1);

        Assert.Equal([(true, BUNDLE_TRIPLE_1), (false, BUNDLE_TRIPLE_1)], outcomes);
        Assert.Equal((1, Localization.Say(LocKey.OFFER_HAS_ENDED)), (Store.Payments, Alert));
    }

    [Fact]
    public void An_older_record_that_arrives_after_a_purchase_takes_nothing_back()
    {
        SignIn();
        // Signing in has already fetched the record, so the test waits for a rise in the count,
        // not for a fixed number.
        int requests = Server.CountOf(RECORD);
        Server.HoldAnswer(RECORD, seconds: 0.7);
        bool isFetched = false;
        RecordFetcher.Instance.Fetch(() => isFetched = true);
        // Once the server has the request, its answer is on the way with a record from before the
        // purchase.
        WaitUntil(() => Server.CountOf(RECORD) > requests);

        Buy(BUNDLE_TRIPLE_1);
        WaitUntil(() => outcomes.Count == 1);
        // Makes sure of the order: the purchase is complete and the older record hasn't arrived
        // yet. Otherwise the test would prove nothing.
        Assert.False(isFetched);
        WaitUntil(() => isFetched);
        CheckThatTheBundleIsThereOnce();
    }

    [Fact]
    public void A_purchase_that_is_answered_late_takes_nothing_back()
    {
        SignIn();
        Server.HoldAnswer(CONFIRMATION, seconds: 0.7);
        Buy(BUNDLE_TRIPLE_1);
        WaitUntil(() => Server.CountOf(CONFIRMATION) == 1);

        // Here the order is reversed. The gift and the fetch come after the confirmation has
        // reached the server, so the answer to the purchase carries the older record and must not
        // undo the newer one.
        Server.Give(Accounts.VETERAN, new { softReward = 70 });
        RecordFetcher.Instance.Fetch(() => Assert.Empty(outcomes));
        WaitUntil(() => outcomes.Count == 1);
        CheckThatTheBundleIsThereOnce();
    }

    [Fact]
    public void What_was_granted_isn_t_asked_for_again_while_the_record_is_fetched()
    {
        SignIn();
        Server.HoldAnswer(CONFIRMATION, seconds: 0.7);
        Buy(DIAMOND_PACK_5);
        WaitUntil(() => Server.CountOf(CONFIRMATION) == 1);
        bool isFetched = false;
        RecordFetcher.Instance.Fetch(() => isFetched = true);
        WaitUntil(() => isFetched);   // so the record in the answer is older
        // When the confirmation is answered, its record is older than the one just fetched, so the
        // game fetches again. Holding that answer too opens a gap in which the pack is granted but
        // the newest record isn't there.
        int requests = Server.CountOf(RECORD);
        Server.HoldAnswer(RECORD, seconds: 0.7);
        WaitUntil(() => Server.CountOf(RECORD) > requests);

        // Serves as a trap: a second confirmation for the same payment would be refused, and the
        // outcome would be a failure.
        Server.Refuse(CONFIRMATION, ShopServiceResult.UNKNOWN_ERROR);
        Buy(DIAMOND_PACK_5);
        WaitUntil(() => outcomes.Count > 0);
        Assert.Equal([(true, DIAMOND_PACK_5)], outcomes);
    }

    [Fact]
    public void The_offer_to_try_again_closes_when_the_goods_have_come_by_themselves()
    {
        int before = SignIn();
        Server.Refuse(CONFIRMATION, ShopServiceResult.UNKNOWN_ERROR);
        // Checkout offers to try again in an alert, while the manager alone shows none, as
        // LeavePending asserts. The test leaves the alert unanswered and waits for the manager to
        // bring the goods.
        Checkout.Buy(DIAMOND_PACK_5, _ => { });
        WaitForAlert(LocKey.ERROR_PROCESS_PURCHASE);
        WaitUntil(() => Diamonds == before + PACK);
        Stage.Read(LocKey.PURCHASE_THANK_YOU);
        Assert.Null(Alert);
    }

    [Fact]
    public void Who_has_left_the_shop_before_the_goods_come_is_thanked()
    {
        Enter();
        int before = Diamonds;
        ShopStoreGemsItem pack = Tiles<ShopStoreGemsItem>(OpenTab<ShopResourcesSectionViewController>(ShopTab.RESOURCES))
            .Single(tile => tile.GetProductType() == DIAMOND_PACK_5);
        Server.HoldAnswer(CONFIRMATION, seconds: 0.7);
        pack.ButtonClick_Buy();
        // The tile that started the purchase is left while the answer is held back, so the thanks
        // can't depend on it.
        OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS);
        WaitUntil(() => Diamonds == before + PACK);
        Stage.Read(LocKey.PURCHASE_THANK_YOU);
    }

    [Fact]
    public void Each_caller_hears_of_its_own_product()
    {
        SignIn();
        StoreProductType? first = null, second = null;
        // Both purchases run at the same time, and each callback has to get its own product. The
        // season goes along to the server, where it selects the battle pass that is marked as
        // paid.
        PurchaseManager.Instance.Buy(DIAMOND_PACK_5, 0, null, (_, data) => first = data.productType);
        PurchaseManager.Instance.Buy(BATTLE_PASS, 0, new() { ["season"] = 3 }, (_, data) => second = data.productType);
        WaitUntil(() => first != null && second != null);

        Assert.Equal((DIAMOND_PACK_5, BATTLE_PASS), (first, second));
        Assert.True(Server.Read(Accounts.VETERAN).userBattlePasses[3].paid);
    }

    [Fact]
    public void A_refused_gift_is_not_paid_and_its_caller_hears_of_nothing_later()
    {
        int before = SignIn();
        Server.Refuse("CHECK_GIFT_USER", ShopModuleResult.PRODUCT_ALREADY_OWNED_BY_RECEIVER);
        Buy(DIAMOND_PACK_5, IdOf(Accounts.RECRUIT));
        WaitForAlert(LocKey.PRODUCT_ALREADY_OWNED_BY_RECEIVER);
        Assert.Equal(0, Store.Payments);

        // The same product is paid for later in another way. The caller of the refused gift must
        // not take this for its own purchase.
        Store.Pay($"{DIAMOND_PACK_5}");
        WaitUntil(() => Diamonds == before + PACK);
        Assert.Empty(outcomes);
    }

    [Fact]
    public void A_subscription_cannot_be_a_gift()
    {
        SignIn();
        Buy(VIP_SUBSCRIPTION_1, IdOf(Accounts.RECRUIT));

        Assert.Equal(Localization.Say(LocKey.GIFT_NOT_POSSIBLE), Alert);
        Assert.Equal(0, Store.Payments);
    }

    [Fact]
    public void A_subscription_is_attributed_under_the_name_that_the_store_has_for_it()
    {
        SignIn();
        AnalyticsController.Instance.Initialize();
        // The query is lazy: each call of reports.Any goes through the reports again and so sees
        // those that came later.
        IEnumerable<AttributionReport.Subscription> reports = Pretend.Get<RecordedAttribution>().Reports.OfType<AttributionReport.Subscription>();
        Buy(VIP_SUBSCRIPTION_12);
        WaitUntil(reports.Any);

        Assert.Equal(InformationController.Instance.GameData.storeProductsMap[VIP_SUBSCRIPTION_12].googlePlayStoreId, reports.Single().ProductId);
    }

    [Fact]
    public void A_second_subscription_replaces_the_first_and_the_tiles_follow()
    {
        Enter();
        List<ShopStoreSubscriptionItem> plans = Tiles<ShopStoreSubscriptionItem>(OpenTab<ShopSubscriptionSectionViewController>(ShopTab.VIP));
        plans[1].ButtonClick_Buy();
        WaitUntil(() => plans[1].ownedGo.Active);
        // A click on the plan that is already owned must do nothing. The list of changes below
        // therefore holds only the step from the 3 to the 12.
        plans[1].ButtonClick_Buy();
        plans[2].ButtonClick_Buy();
        WaitUntil(() => plans[2].ownedGo.Active);

        Assert.Equal([("VIP_SUBSCRIPTION_3", "VIP_SUBSCRIPTION_12")], Store.SubscriptionChanges);
        Assert.Equal([true, true, false], plans.Select(plan => plan.buyButtonGo.Active));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void A_promoted_subscription_is_shown_alone_and_closes_after_the_thanks()
    {
        // Set before the sign-in, because the test reads the promoted product from the manager as
        // soon as that is initialised.
        Store.Promoted = VIP_SUBSCRIPTION_12;
        SignIn();
        var offer = Screens.Get<PurchasePromotionalSubscriptionViewController>();
        offer.Open(PurchaseManager.Instance.PromotionalPurchaseProduct!.Value);
        Tiles<ShopStoreSubscriptionItem>(offer).Single().ButtonClick_Buy();
        WaitForAlert(LocKey.PURCHASE_THANK_YOU);
        Assert.Equal((true, VIP_SUBSCRIPTION_12), (offer.IsOpen(), Economy.vipSubscriptionInfo.productType.Value));

        Answer(LocKey.OK);
        WaitUntil(() => !offer.IsOpen());
    }

    [Fact]
    public void Without_a_store_a_price_is_the_reference_and_a_click_says_so()
    {
        PlatformServices.Store = null;
        // Doesn't use SignIn, which would wait for the manager to be initialised; a few steps take
        // its place.
        ConnectAs(Accounts.VETERAN);
        Stage.Step(3);
        Buy(DIAMOND_PACK_5);

        Assert.Equal("$0.99", PurchaseManager.Instance.GetProductPriceString(DIAMOND_PACK_5));
        Assert.Equal(Localization.Say(LocKey.STORE_UNAVAILABLE), Alert);
        Assert.Equal([(false, DIAMOND_PACK_5)], outcomes);
    }

    [Fact]
    public void Nothing_is_paid_when_the_order_cannot_be_saved()
    {
        SignIn();
        // A directory that bears the name of the new file keeps that file from being written. The
        // order has to be saved before the store takes money, so this stops the purchase.
        Directory.CreateDirectory(Path.Join(Folders.Persistent, PurchaseOrders.FILE + ".new"));
        Buy(DIAMOND_PACK_5);

        Assert.Equal(Localization.Say(LocKey.ERROR_STORAGE_UNAVAILABLE), Alert);
        Assert.Equal(0, Store.Payments);
    }

    [Fact]
    public void A_payment_that_the_server_doesnt_confirm_can_be_brought_again()
    {
        int before = SignIn();
        bool isPaid = false;
        // There is no conversion rate for this currency. That is logged as an error, but it must
        // not keep the purchase from being completed.
        Store.Currency = "XTS";
        Server.Refuse(CONFIRMATION, ShopServiceResult.UNKNOWN_ERROR);
        Checkout.Buy(DIAMOND_PACK_5, _ => isPaid = true);
        WaitForAlert(LocKey.ERROR_PROCESS_PURCHASE);
        Answer(LocKey.RETRY);
        WaitUntil(() => isPaid);

        Assert.Equal((before + PACK, 1), (Diamonds, Store.Payments));
        Assert.Contains(Stage.Errors, error => error.Contains("Missing conversion rate for currency XTS"));
    }

    /// <summary>
    /// Compares the economy that the game holds with the server's, so goods that are missing or
    /// booked twice show up. The bundle is then refused as already bought, without a second
    /// payment.
    /// </summary>
    private void CheckThatTheBundleIsThereOnce()
    {
        Assert.Empty(RecordDiff.Between(Economy, Server.Read(Accounts.VETERAN).economyInfo));
        Buy(BUNDLE_TRIPLE_1);
        Assert.Equal((1, Localization.Say(LocKey.OFFER_HAS_ENDED)), (Store.Payments, Alert));
    }

    /// <summary>
    /// Waits until the manager is ready, since purchases need it, and returns the balance to
    /// compare with later.
    /// </summary>
    private int SignIn(string account = Accounts.VETERAN)
    {
        ConnectAs(account);
        WaitUntil(() => PurchaseManager.Instance.Initialized);
        return Diamonds;
    }

    /// <summary>Creates a new manager, which knows only what is stored on the disk.</summary>
    private void Restart(string account)
    {
        // The connection and the old manager go before the new one is added, so nothing that was
        // only in its memory can help the next sign-in.
        ConnectionManager.Instance.Shutdown();
        PurchaseManager.Instance.SceneObject.Destroy();
        Stage.Step();
        Scenes.Active.Root.AddChild(new SceneObject("Purchases", new PurchaseManager()));
        SignIn(account);
    }

    /// <summary>
    /// Leaves a purchase that is paid but not granted. The refusal holds for one confirmation only,
    /// so the next attempt succeeds unless the test prepares another mishap.
    /// </summary>
    private void LeavePending(StoreProductType product)
    {
        Server.Refuse(CONFIRMATION, ShopServiceResult.UNKNOWN_ERROR);
        Buy(product);
        WaitUntil(() => outcomes.Count > 0);
        Assert.Equal([(false, product)], outcomes);
        Assert.Null(Alert);
        // Emptied so that a later wait for an outcome isn't satisfied by this failure.
        outcomes.Clear();
    }

    /// <summary>
    /// A receiver of 0 means that the purchase is for the player's own account; any other number is
    /// the user id for a gift.
    /// </summary>
    private void Buy(StoreProductType product, long receiver = 0) =>
        PurchaseManager.Instance.Buy(product, receiver, null, (success, data) => outcomes.Add((success, data.productType)));

    private long IdOf(string account) => Server.Read(account).accountInfo.userId;

    /// <summary>
    /// Reads the balance on the server, so it also works for an account that isn't signed in, and
    /// shows a grant before the game hears of it.
    /// </summary>
    private int DiamondsOf(string account) => Server.Read(account).economyInfo.hardCurrency.Value;
}
