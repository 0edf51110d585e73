/*
 * Checks when the shop's bundles are offered, what they contain, and that whatever was paid for
 * arrives once. The rules are tried by changing the player's data and asking the view controllers.
 * The purchases run against a test server and a test store, where paying and claiming are separate
 * steps. Between the two, the tests refuse or lose an answer, move the clock or close the bundle.
 * Then they compare the player's data, often with the server's copy, and count the payments.
 */
using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Client.Tests;

public class BundleTests : ShopTest
{
    private const long DAY = 86_400_000;

    /// <summary>
    /// InlineData takes only constants, so the theory passes a name and finds the change here. The
    /// actions read Me and Economy when they run, which must be after ConnectAs.
    /// </summary>
    private static readonly Dictionary<string, Action> CASES = new()
    {
        ["nothing"] = () => { },
        ["one ranked match"] = () => Me.statsInfo.battlePositions = [1, 0, 0, 0],
        ["owns the skin"] = () => Economy.ownedSkins.Add(StarterBundleParams.GetStarterBundleParams().skinType),
        ["starter not available"] = () => GameData.storeProductsMap[BUNDLE_STARTER].available = false,
        ["starter active"] = () => Activate(BUNDLE_STARTER, ago: 0),
        ["starter over"] = () => Activate(BUNDLE_STARTER, ago: 4 * DAY),
        ["basic active"] = () => Activate(BUNDLE_BASIC, ago: 0),
        ["starter bought"] = () => Economy.purchasedBundles.Add(BUNDLE_STARTER),
        ["a day old, nearly"] = () => Me.activityInfo.creationDate = ServerClock.Now - DAY + 60_000,
        ["a day old"] = () => Me.activityInfo.creationDate = ServerClock.Now - DAY - 60_000,
        ["no colours on offer"] = () => Me.userOffer.cosmeticOffers!.colorOffers.Clear(),
        ["card offered five days ago, nearly"] = () => Activate(BUNDLE_UNLOCK_CARD_2, ago: 5 * DAY - 1),
        ["card offered five days ago"] = () => Activate(BUNDLE_UNLOCK_CARD_2, ago: 5 * DAY),
        ["progress 0.75"] = () => Economy.newCardCounter = 75,
        ["progress 0.8"] = () => Economy.newCardCounter = 80,
        ["no threshold"] = () =>
        {
            Economy.newCardCounter = 0;
            Economy.newCardThreshold = 0;
        },
        ["one card left, no threshold"] = () =>
        {
            // Unlocks all but the first card to choose from. With one card left the bundle is
            // offered even though a threshold of zero gives no progress to compare.
            BundleChoices.Cards().Skip(1).ToList().ForEach(Me.UnlockCard);
            Economy.newCardThreshold = 0;
        },
        ["all paid"] = () =>
        {
            Economy.purchasedBundles.AddRange(BUNDLE_STARTER, BUNDLE_BASIC);
            // Paid but unclaimed bundles are due again despite being bought, so that the player
            // can fetch their contents.
            Economy.claimableStarterBundle = Economy.claimableBasicBundle = Economy.claimableUnlockCardBundle = true;
        },
    };

    /// <summary>
    /// The second text lists the due bundles in the fixed order starter, second, basic, card; an
    /// empty text means none. For example, "starter active" hides all four, while "basic active"
    /// leaves only the starter.
    /// </summary>
    [Theory]
    [InlineData("nothing", "starter second basic card")]
    [InlineData("one ranked match", "basic card")]
    [InlineData("owns the skin", "basic card")]
    [InlineData("starter not available", "second basic card")]
    [InlineData("starter active", "")]
    [InlineData("starter over", "second basic card")]
    [InlineData("basic active", "starter")]
    [InlineData("starter bought", "basic card")]
    [InlineData("a day old, nearly", "starter second")]
    [InlineData("a day old", "starter second basic")]
    [InlineData("no colours on offer", "starter second card")]
    [InlineData("card offered five days ago, nearly", "starter second basic")]
    [InlineData("card offered five days ago", "starter second basic card")]
    [InlineData("progress 0.75", "starter second basic card")]
    [InlineData("progress 0.8", "starter second basic")]
    [InlineData("no threshold", "starter second basic")]
    [InlineData("one card left, no threshold", "starter second basic card")]
    [InlineData("all paid", "starter second basic card")]
    public void Each_bundle_is_offered_by_its_rule(string change, string offered)
    {
        ConnectAs(Accounts.RECRUIT);
        // These values make all four bundles due: two ranked matches, an account three days old
        // and a card progress of 0.25. The change comes last so that it overrides them.
        Me.statsInfo.battlePositions = [2, 0, 0, 0];
        Me.activityInfo.creationDate = ServerClock.Now - 3 * DAY;
        Economy.newCardCounter = 25;
        Economy.newCardThreshold = 100;
        CASES[change]();

        StarterBundleViewController starter = Screens.Get<StarterBundleViewController>();
        (string Name, bool IsDue)[] bundles =
        [
            ("starter", starter.ShouldShow(BUNDLE_STARTER)), ("second", starter.ShouldShow(BUNDLE_STARTER_2)),
            ("basic", Screens.Get<BasicBundleViewController>().ShouldShow()),
            ("card", Screens.Get<UnlockCardBundleViewController>().ShouldShow()),
        ];
        Assert.Equal(offered, string.Join(' ', bundles.Where(bundle => bundle.IsDue).Select(bundle => bundle.Name)));
    }

    [Theory]
    [InlineData("US", SkinType.NONE, SkinType.AMERICANS)]
    [InlineData("YE", SkinType.NONE, SkinType.ARAB)]
    [InlineData("us", SkinType.ORCS, SkinType.ORCS)]
    [InlineData(null, SkinType.NONE, SkinType.SOVIET)]
    public void The_starter_looks_follow_the_country_or_a_past_pass_and_then_stay(string? country, SkinType onlyLacking, SkinType expected)
    {
        ConnectAs(Accounts.RECRUIT);
        Me.accountInfo.countryCode = country;
        // With NONE the player owns all real looks and the country decides. With ORCS that is the
        // only look not owned, and it wins over the country.
        Economy.ownedSkins.AddRange(Enum.GetValues<SkinType>().Where(skin => skin != onlyLacking));
        // Broken stored parameters must be replaced by a new choice instead of stopping the shop.
        PersistentData.SetString(Variables.STARTER_BUNDLE_PARAMS, "{broken");
        Assert.Equal(expected, StarterBundleParams.GetStarterBundleParams().skinType);

        // A new country must not change the looks once they have been chosen.
        Me.accountInfo.countryCode = "JP";
        Assert.Equal(expected, StarterBundleParams.GetStarterBundleParams().skinType);
    }

    [Fact]
    public void A_failed_claim_is_made_good_without_paying_again()
    {
        Enter(Accounts.RECRUIT);
        Menu.EnableBundle(BUNDLE_BASIC);
        Assert.Equal(1, Shop.Alerts["offers_BUNDLE_BASIC"]);
        Menu.Present<BasicBundleViewController>();
        BasicBundleViewController bundle = WaitFor<BasicBundleViewController>();
        // Read before buying, because the claimed skin is no longer among the choices afterwards.
        SkinType skin = BundleChoices.Skins()[0];
        // Refuses the first claim only. The payment before it succeeds, which leaves the bundle
        // paid but not delivered.
        Server.Refuse("CLAIM_BASIC_BUNDLE", ShopModuleResult.UNKNOWN_ERROR);
        bundle.ButtonClick_Buy();
        WaitForAlert(LocKey.ERROR_UNKNOWN_ERROR);
        Answer(LocKey.CANCEL);
        // The button now offers to claim instead of to buy, and the alert in the shop is gone.
        Assert.Equal((Localization.Say(LocKey.CLAIM), 0), (bundle.view.buyButton.Text, Shop.Alerts["offers_BUNDLE_BASIC"]));

        bundle.ButtonClick_Buy();
        WaitForAnswer();
        // Between the answer and the closing of the bundle the button must not take another click.
        Assert.False(bundle.view.buyButton.Interactable);
        WaitUntil(() => !bundle.IsOpen());

        UserInfo onServer = Server.Read(Accounts.RECRUIT);
        // Two clicks on the button, but a single payment: the second click only claims.
        Assert.Equal((1, 1, false), (Store.Payments, Shown.Count, Economy.IsBundleAvailable(BUNDLE_BASIC)));
        Assert.Equal((onServer.economyInfo.softCurrency.Value, onServer.economyInfo.hardCurrency.Value), (Coins, Diamonds));
        Assert.All([Me, onServer], user => Assert.Contains(skin, user.economyInfo.ownedSkins));
        Assert.All([Me, onServer], user => Assert.Contains(CardType.NUCLEAR_BOMB, user.newDeckInfo.cards.Keys));
        Assert.True(PersistentData.GetBool(Variables.NEW_CARD + CardType.NUCLEAR_BOMB, false));
    }

    [Fact]
    public void After_a_lost_answer_the_bundle_shows_what_was_claimed_and_not_what_is_left_to_choose()
    {
        Enter(Accounts.RECRUIT);
        Server.Change(Accounts.RECRUIT, new { economyInfo = new { claimableBasicBundle = true } });
        // The client must know that the bundle is paid before it opens, or the click would start a
        // payment.
        WaitUntil(() => Economy.claimableBasicBundle);
        Menu.Present<BasicBundleViewController>();
        BasicBundleViewController bundle = WaitFor<BasicBundleViewController>();
        AvatarType avatar = BundleChoices.Avatars()[0];
        // The server carries out the claim but its answer gets lost, so the client has to learn of
        // the new avatar in another way.
        Server.LoseAnswer("CLAIM_BASIC_BUNDLE");
        LetsAnswersBeLate = true;
        bundle.ButtonClick_Buy();

        WaitUntil(() => Economy.ownedAvatars.Contains(avatar) && !SpinnerViewController.Instance.IsOpen);
        // The claimed avatar has left the choices, so a view refreshed from them would show a
        // different one.
        Assert.Equal((true, avatar), (bundle.IsOpen(), bundle.view.avatarView.Avatar));
    }

    [Fact]
    public void What_was_chosen_before_midnight_and_paid_after_it_arrives()
    {
        Enter(Accounts.RECRUIT);
        Menu.Present<BasicBundleViewController>();
        BasicBundleViewController bundle = WaitFor<BasicBundleViewController>();
        (SkinType skin, ColorType color, AvatarType avatar) = (BundleChoices.Skins()[0], BundleChoices.Colors()[0], BundleChoices.Avatars()[0]);
        // The payment now waits for a press on its button, which leaves time to change the day in
        // between.
        Store.Buyer = PretendBuyer.IS_ASKED;
        bundle.ButtonClick_Buy();
        WaitUntil(() => Scenes.FindFirst<PretendPayment>() != null);

        long today = Me.userOffer.dailyOffers!.id;
        Server.AdvanceClock(TimeSpan.FromDays(1));
        WaitUntil(() => Me.userOffer.dailyOffers.id != today);
        Stage.StepSeconds(0.5);
        bundle.Close();
        WaitUntil(() => !bundle.IsOpen());
        // Showing the same bundle again gives it a chance to take up the new day's choices, while
        // the open payment still belongs to the old ones.
        Menu.Present(bundle);
        Stage.Press<PretendPayment>(question => question.payButton);
        WaitUntil(() => Economy.ownedSkins.Contains(skin));

        EconomyInfo onServer = Server.Read(Accounts.RECRUIT).economyInfo;
        Assert.Contains(skin, onServer.ownedSkins);
        Assert.Contains(color, onServer.ownedColors);
        Assert.Contains(avatar, onServer.ownedAvatars);
    }

    [Fact]
    public void Whoever_leaves_and_comes_back_before_a_bundle_is_his_gets_what_he_has_chosen()
    {
        Enter(Accounts.RECRUIT);
        UnlockCardBundleViewController bundle = Screens.Get<UnlockCardBundleViewController>();
        bundle.ShowUnlockCardBundle(BUNDLE_UNLOCK_CARD_1, Menu);
        // The last card is taken so that it differs from the one selected at first, as long as
        // there are several to choose from.
        CardType chosen = BundleChoices.Cards().Last();
        bundle.ButtonClick_SelectCard();
        CardPickerViewController picker = WaitFor<CardPickerViewController>();
        picker.OnSelectCard.Invoke(chosen);
        picker.Close();
        WaitUntil(() => !picker.IsOpen());
        // The late confirmation lets the player leave after paying but before the bundle is his.
        // The refused claim then gives a second moment to leave, when it is paid but not claimed.
        Server.HoldAnswer(CONFIRMATION, seconds: 2);
        Server.Refuse("CLAIM_UNLOCK_CARD_BUNDLE", ShopModuleResult.UNKNOWN_ERROR);
        bundle.ButtonClick_Buy();
        WaitUntil(() => Store.Payments == 1);
        LeaveAndComeBack();
        WaitForAlert(LocKey.ERROR_UNKNOWN_ERROR);
        Answer(LocKey.CANCEL);
        LeaveAndComeBack();

        // Counted just before the second click, so the wait ends with the card that this claim
        // brings.
        int before = Me.newDeckInfo.cards.Count;
        bundle.ButtonClick_Buy();
        WaitUntil(() => Me.newDeckInfo.cards.Count > before);
        Assert.Contains(chosen, Me.newDeckInfo.cards.Keys);

        void LeaveAndComeBack()
        {
            bundle.Close();
            WaitUntil(() => !bundle.IsOpen());
            bundle.ShowUnlockCardBundle(BUNDLE_UNLOCK_CARD_1, Menu);
        }
    }

    /// <summary>
    /// The bundles are marked as paid on the server, so the store must count no payment at all.
    /// Taking one must leave the other on offer.
    /// </summary>
    [Fact]
    public void A_paid_bundle_stands_once_among_the_offers_until_its_contents_are_taken()
    {
        Enter(Accounts.RECRUIT);
        var section = OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS);
        Server.Change(Accounts.RECRUIT, new
        {
            economyInfo = new
            {
                purchasedBundles = new[] { BUNDLE_STARTER_2, BUNDLE_UNLOCK_CARD_1 }, claimableStarterBundle = true, claimableUnlockCardBundle = true,
            },
        });
        WaitUntil(() => Paid().Length > 0);
        Assert.Equal([BUNDLE_STARTER_2, BUNDLE_UNLOCK_CARD_1], Paid());

        Tiles<ShopStoreUnlockCardBundleItem>(section).Single().ButtonClick_Buy();
        WaitFor<UnlockCardBundleViewController>().ButtonClick_Buy();
        WaitUntil(() => Paid().Length == 1);
        Assert.Equal((0, 1), (Store.Payments, Server.CountOf("CLAIM_UNLOCK_CARD_BUNDLE")));

        // A paid bundle is recognised by the label of its button, which says claim instead of a
        // price. A bundle listed twice would appear twice here and fail the comparison.
        StoreProductType[] Paid() => [.. Tiles<TimedOfferTile>(section)
            .Where(tile => tile.buyButtonLabel == Localization.Say(LocKey.CLAIM)).Select(tile => tile.GetProductType())];
    }

    [Fact]
    public void A_paid_bundle_that_the_menu_has_shown_leaves_no_offer_of_the_same_looks_behind()
    {
        // Changed before loading, so the menu finds the paid bundle as soon as it opens.
        Server.Change(Accounts.VETERAN, new { economyInfo = new { purchasedBundles = new[] { BUNDLE_STARTER_2 }, claimableStarterBundle = true } });
        Load();
        // The paid bundle is the second starter, but the pop-up shows the first. Both share
        // claimableStarterBundle, so claiming through either one must remove both from the offers.
        Menu.popUps.Add<StarterBundleViewController>(MenuPopUp.STARTER_BUNDLE, bundle => bundle.ShouldShow(BUNDLE_STARTER),
            (bundle, parent) => bundle.Show(BUNDLE_STARTER, parent));
        WaitFor<StarterBundleViewController>().Close();

        Tiles<ShopStoreStarterBundleItem>(OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS)).Single(tile => tile.Active).ButtonClick_Buy();
        WaitFor<StarterBundleViewController>().ButtonClick_Buy();
        WaitUntil(() => !Economy.claimableStarterBundle);
        Assert.False(Economy.IsBundleAvailable(BUNDLE_STARTER) || Economy.IsBundleAvailable(BUNDLE_STARTER_2));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void With_nothing_to_choose_nothing_is_sold_or_claimed(bool isPaid)
    {
        Enter(Accounts.RECRUIT);
        // With all cards unlocked the bundle has nothing left to give.
        BundleChoices.Cards().ForEach(Me.UnlockCard);
        Economy.claimableUnlockCardBundle = isPaid;
        UnlockCardBundleViewController bundle = Screens.Get<UnlockCardBundleViewController>();
        bundle.ShowUnlockCardBundle(BUNDLE_UNLOCK_CARD_1, Menu);
        bundle.ButtonClick_Buy();

        // Only a player who has paid is told why nothing happens; without a payment the click has
        // no effect at all.
        Assert.Equal(isPaid ? Localization.Say(LocKey.BUNDLE_NOTHING_TO_CHOOSE) : null, Alert);
        // The paid claim stays open and is not used up by the vain click.
        Assert.Equal((isPaid, 0, false), (Economy.claimableUnlockCardBundle, Store.Payments, SpinnerViewController.Instance.IsOpen));
    }

    [Fact]
    public void A_bundle_is_claimed_though_it_was_closed_during_the_payment()
    {
        Enter(Accounts.RECRUIT);
        UnlockCardBundleViewController bundle = Screens.Get<UnlockCardBundleViewController>();
        bundle.ShowUnlockCardBundle(BUNDLE_UNLOCK_CARD_1, Menu);
        bundle.ButtonClick_Buy();
        // Destroyed right after the click, while the payment is under way, so the claim can't
        // depend on the screen still being there.
        bundle.SceneObject.Destroy();
        WaitUntil(() => Me.newDeckInfo.cards.ContainsKey(CardType.NUCLEAR_BOMB));
        Assert.Equal((false, false), (Economy.claimableUnlockCardBundle, SpinnerViewController.Instance.IsOpen));
    }

    [Fact]
    public void Each_supply_bundle_makes_room_for_the_next()
    {
        Enter();
        var section = OpenTab<ShopOffersSectionViewController>(ShopTab.OFFERS);
        // Buying the tile on offer must bring the second bundle, then the third, then no tile, for
        // which NONE stands. Single and SingleOrDefault throw when two supply bundles are shown at
        // once.
        foreach (StoreProductType next in (StoreProductType[])[BUNDLE_TRIPLE_2, BUNDLE_TRIPLE_3, NONE])
        {
            Tiles<ShopStoreTripleBundleItem>(section).Single().ButtonClick_Buy();
            WaitUntil(() => (Tiles<ShopStoreTripleBundleItem>(section).SingleOrDefault()?.GetProductType() ?? NONE) == next);
        }
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void The_pop_up_of_a_supply_bundle_closes_once_it_is_bought()
    {
        Enter();
        int before = Diamonds;
        TripleBundleViewController bundle = Screens.Get<TripleBundleViewController>();
        bundle.ShowTripleBundle(BUNDLE_TRIPLE_1, Menu);
        Assert.Equal(1, Shop.Alerts["offers_BUNDLE_TRIPLE_1"]);
        Stage.Press(bundle.view.tiles[0].buyButtonGo);

        WaitUntil(() => !bundle.IsOpen());
        // The diamonds must grow by exactly the product's reward, and the alert that opening the
        // pop-up raised must be gone.
        Assert.Equal(before + GameData.storeProductsMap[BUNDLE_TRIPLE_1].hardCurrencyReward, Diamonds);
        Assert.Equal(0, Shop.Alerts["offers_BUNDLE_TRIPLE_1"]);
    }

    /// <summary>
    /// Stores an activation time that lies ago milliseconds in the past, where 0 means just now.
    /// The offset is included so that the time agrees with the game's adjusted clock.
    /// </summary>
    private static void Activate(StoreProductType bundle, long ago) =>
        PersistentData.SetLong(Variables.BUNDLE_ACTIVATION_TIME + bundle, TimeUtils.GetTimestamp(withOffset: true) - ago);
}
