/*
 * Plays purchases in the shop from the tile to the balance: a test enters, opens a tab, presses a
 * tile, answers the question or alert that follows and then checks coins, diamonds and goods.
 * Server.Refuse, Store.Buyer and direct changes to the offers bring about failures and delays at a
 * chosen moment. Where a purchase must not leave the client, the test counts the commands that
 * reached the server. The helpers for entering, waiting and answering come from ShopTest.
 */
using static EmberAndOath.Rules.VirtualCurrencyProductType;

namespace EmberAndOath.Client.Tests;

public class VirtualPurchaseTests : ShopTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Tile_question_and_charge_agree_and_that_much_is_enough(bool isGlobal)
    {
        Enter();
        var section = OpenTab<ShopCosmeticsSectionViewController>(ShopTab.COSMETICS);
        CosmeticTile tile = isGlobal ? Tiles<ShopVirtualSkinOfferItem>(section)[0] : Tiles<ShopVirtualColorItem>(section)[1];
        int price = isGlobal ? 200 : Me.userOffer.cosmeticOffers!.colorOffers[1].price;
        // Makes sure that the case can tell the two prices apart: a charge at the catalogue price
        // would exceed the balance set below.
        Assert.True(price < Price.InCatalog(tile.GetProductType()).Diamonds);
        // Both kinds are sold at a reduced price, but the old price is shown beside the new one
        // just for the global offer.
        Assert.Equal(($"{Price.DIAMOND} {price}", isGlobal), (tile.buyButtonLabel, tile.oldPriceLabel.Active));

        // No coins and exactly the price in diamonds: a higher charge could not be paid, and a
        // lower one would leave more than 0 at the end.
        SetBalance(0, price);
        tile.ButtonClick_Buy();
        Assert.Equal($"{Price.DIAMOND}{price}", Confirm());
        WaitUntil(() => tile.ownedGo.Active);
        Assert.Equal((0, false), (Diamonds, tile.oldPriceLabel.Active));
    }

    [Fact]
    public void A_shortage_leads_through_coins_and_diamonds_back_to_what_was_wanted()
    {
        Enter();
        // With nothing of either currency, the card leads to the pop-up for coins, and the coins
        // lead on to the one for diamonds.
        SetBalance(0, 0);
        var section = OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS);
        ShopSoftCurrencyOffer offer = Me.userOffer.dailyOffers!.softCurrencyOffers[1];
        int copies = Me.newDeckInfo.cards[offer.cardType].quantity;
        Tiles<ShopCardGoldItem>(section)[1].ButtonClick_Buy();
        WaitFor<PurchaseSoftCurrencyViewController>().view.tiles[0].ButtonClick_Buy();
        WaitFor<PurchaseHardCurrencyViewController>().view.tiles[0].ButtonClick_Buy();
        Confirm();
        WaitUntil(() => Shown.Count > 0);

        // From 0 the first diamond tile adds 80, the first coin tile takes 40 of them for 1000
        // coins, and the card is then paid from those coins. The original wish is thus carried out
        // without pressing its tile again.
        Assert.Equal((1000 - offer.price, 80 - 40), (Coins, Diamonds));
        Assert.Equal(copies + offer.cardAmount, Me.newDeckInfo.cards[offer.cardType].quantity);
        // The middle tile was the one pressed; its neighbours must stay unclaimed.
        Assert.Equal([false, true, false], Tiles<ShopCardGoldItem>(section).Select(tile => tile.claimedObject.Active));
        Assert.Equal(Coins, Server.Read(Accounts.VETERAN).economyInfo.softCurrency.Value);
        Assert.Empty(Stage.Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Diamonds_that_come_after_their_pop_up_has_closed_lead_back_unless_the_shop_was_left(bool leavesShop)
    {
        Enter();
        SetBalance(0, 0);
        Tiles<ShopVirtualCoinsItem>(OpenTab<ShopResourcesSectionViewController>(ShopTab.RESOURCES))[0].ButtonClick_Buy();
        var popUp = WaitFor<PurchaseHardCurrencyViewController>();
        // The payment now waits for an answer instead of going through at once, which leaves time
        // to close a screen in between.
        Store.Buyer = PretendBuyer.IS_ASKED;
        popUp.view.tiles[0].ButtonClick_Buy();
        // Waits until the closing has finished, so that the payment below surely arrives after it.
        Ask<bool>(done => (leavesShop ? Shop : (UIViewController)popUp).Close(() => done(true)));

        Stage.Press<PretendPayment>(question => question.payButton);
        // The diamonds are credited in both cases; leaving the shop just drops the way back to the
        // purchase that lacked them.
        WaitUntil(() => Diamonds > 0);
        Assert.Equal(!leavesShop, Screens.Get<PurchaseConfirmationViewController>().IsOpen());
    }

    [Fact]
    public void An_offer_that_ends_during_the_question_is_asked_again_at_the_usual_price()
    {
        Enter();
        Offer offer = GameData.GetGlobalCosmeticOffersNotOwned()[0];
        Screens.Get<VirtualPurchaseController>().BuyVirtualItem(offer.virtualCurrencyProductType, null, Menu);
        // Ends the offer after the purchase was started and before its question is accepted, so
        // the end falls between the two.
        offer.endDate = ServerClock.Now - 1;
        PurchaseConfirmationView question = WaitFor<PurchaseConfirmationViewController>().view;
        Stage.Press(question.acceptButton);

        // The same view is asked again, now with the catalogue price. Accepting the outdated price
        // must not have sent a purchase.
        WaitUntil(() => question.buttonLabel == Price.InCatalog(offer.virtualCurrencyProductType).ToLabel(gap: ""));
        Assert.Equal(0, Server.CountOf("BUY_VIRTUAL_CURRENCY_PRODUCT"));
    }

    [Fact]
    public void Nothing_is_sent_for_offers_that_have_changed_meanwhile()
    {
        Enter();
        var offers = OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS);
        // The id no longer fits the one the tiles were opened with, so pressing a tile brings the
        // alert without a question first.
        Me.userOffer.dailyOffers!.id++;
        Tiles<ShopCardGoldItem>(offers)[0].ButtonClick_Buy();
        WaitForAlert(LocKey.OFFER_HAS_ENDED);
        Answer(LocKey.OK);

        Tiles<ShopVirtualColorItem>(OpenTab<ShopCosmeticsSectionViewController>(ShopTab.COSMETICS))[0].ButtonClick_Buy();
        // Changes the order while the question is open: the place of the pressed tile now holds
        // another offer, which must not be bought in its stead.
        Me.userOffer.cosmeticOffers!.colorOffers.Reverse();
        Confirm();
        WaitForAlert(LocKey.OFFER_HAS_ENDED);
        // Counts cannot be negative, so a sum of 0 means that neither command was sent.
        Assert.Equal(0, Server.CountOf("CLAIM_DAILY_OFFER") + Server.CountOf("BUY_COSMETIC_OFFER"));
    }

    [Fact]
    public void Free_diamonds_are_retried_without_a_second_video_and_arrive_though_the_shop_has_closed()
    {
        Enter();
        int before = Diamonds;
        // Refuses the first claim, which comes after the video has been watched; the retry is then
        // answered normally.
        Server.Refuse("CLAIM_DAILY_OFFER", UserModuleResult.UNKNOWN_ERROR);
        AdController.Instance.Initialize();
        // The video must be loaded before its button is pressed.
        WaitUntil(() => AdController.Instance.AdsLoaded);
        Tiles<DailyOfferItem>(OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS))[0].watchAdButtonGo.Submit();
        WaitForAlert(LocKey.ERROR_AD_REWARD_TRY_AGAIN);
        Answer(LocKey.RETRY);
        // Closes the shop while the retry is under way. The reward must still reach the player's
        // balance.
        Shop.Close();
        WaitForAnswer();

        Assert.Equal((before + 5, false), (Diamonds, Me.userOffer.dailyOffers!.HasFreeDiamonds));
        // Two claims were sent but one video was shown, so the retry relied on the video already
        // watched.
        Assert.Single(Pretend.Get<PretendAdvertising>().Shown, AdFormat.REWARDED);
    }

    [Fact]
    public void Without_a_network_a_video_is_offered_only_where_an_earlier_one_is_still_to_be_rewarded()
    {
        Enter();
        PlatformServices.Advertising = new NoAdvertising();
        // Marks a video for free cards as watched but not yet rewarded. That keeps the button on
        // the card tile, while the daily offer, which has no such mark, disappears.
        PersistentData.SetBool(Variables.SKIP_AD + AnalyticsController.FREE_CARDS, true);
        Assert.Empty(Tiles<DailyOfferItem>(OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS)));
        Assert.True(Tiles<ShopCardItem>(OpenTab<ShopCardsSectionViewController>(ShopTab.CARDS))[0].watchAdButtonGo.Active);

        // A subscriber needs no video, so the daily offer is back although there is still no
        // advertising.
        Economy.vipSubscriptionActive.Value = true;
        Assert.NotEmpty(Tiles<DailyOfferItem>(OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS)));
    }

    [Fact]
    public void A_vip_takes_free_cards_at_once()
    {
        // The subscription is set while entering, so it already holds when the tab is opened.
        Enter(arrange: user => user.economyInfo.vipSubscriptionActive.Value = true);
        FreeCardSlotInfo slot = Economy.freeCardSlots[1];
        int copies = Me.newDeckInfo.cards[slot.type].quantity;
        ShopCardItem tile = Tiles<ShopCardItem>(OpenTab<ShopCardsSectionViewController>(ShopTab.CARDS))[1];
        Assert.Equal((false, true), (tile.watchAdButtonGo.Active, tile.claimButtonGo.Active));
        tile.ButtonClick_Claim();
        WaitForAnswer();

        Assert.Equal(copies + slot.amount, Me.newDeckInfo.cards[slot.type].quantity);
        Assert.Equal((true, ChestType.CARDS), (tile.claimedObject.Active, Shown.Single()));
    }

    [Fact]
    public void A_refusal_is_told_and_takes_nothing()
    {
        Enter();
        int before = Diamonds;
        bool wasCalled = false;
        // The refusal comes from the server although the client let the purchase through to its
        // question, so this tests the answer and not the client's own check of the balance.
        Server.Refuse("BUY_VIRTUAL_CURRENCY_PRODUCT", ShopModuleResult.INSUFFICIENT_HARD_CURRENCY);
        Screens.Get<VirtualPurchaseController>().BuyVirtualItem(TOKEN_DOUBLER, () => wasCalled = true, Menu);
        Confirm();
        WaitForAlert(ShopModuleResult.INSUFFICIENT_HARD_CURRENCY.GetLocKey());
        Assert.Equal((before, false), (Diamonds, wasCalled));
    }

    [Fact]
    public void A_code_works_once_and_a_refused_one_stays_in_the_field()
    {
        Enter();
        ShopPromoCodeSectionView view = OpenTab<ShopPromoCodeSectionViewController>(ShopTab.PROMO_CODES).view;
        view.promoCodeInputField.Text = "ember";
        view.ButtonClick_Claim();
        WaitForAnswer();
        // Success empties the field and shows one reward. The refused second try below must leave
        // the text, so that the player can correct it.
        Assert.Equal(("", 1), (view.promoCodeInputField.Text, Shown.Count));
        Assert.Equal(Server.Read(Accounts.VETERAN).economyInfo.softCurrency.Value, Coins);

        view.promoCodeInputField.Text = "ember";
        view.ButtonClick_Claim();
        WaitForAlert(LocKey.PROMO_CODE_ALREADY_CLAIMED);
        Assert.Equal("ember", view.promoCodeInputField.Text);
    }

    /// <summary>
    /// A currency with an amount of 0 is left out, so a price of nothing gives an empty text. The
    /// empty gap joins sign and number directly.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(5, 0, Price.COIN + "5")]
    [InlineData(5, 7, Price.COIN + "5" + Price.DIAMOND + "7")]
    public void The_question_names_each_currency_that_is_asked_for(int coins, int diamonds, string label) =>
        Assert.Equal(label, new Price(coins, diamonds).ToLabel(gap: ""));
}
