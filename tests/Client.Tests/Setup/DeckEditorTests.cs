/*
 * Drives the deck page and the card details through their buttons and compares the outcome with
 * DeckUtils on the device, Me in the client and the account on the test server. Most of the tests
 * sign in through Arrive, whose callback changes the user's data first, and go on to the page with
 * OpenDecks or OpenAirRaid. What the client shows may run ahead of the server, so the tests wait
 * for a state to arrive before they assert on it.
 */
namespace EmberAndOath.Client.Tests;

public class DeckEditorTests : RewardTest
{
    private const string UPGRADE = "/api/deck/upgradeCard";

    private static DeckViewController Decks => Screens.Get<DeckViewController>();

    private static CardInfoViewController Details => Screens.Get<CardInfoViewController>();

    /// <summary>
    /// A deck stored on the device beats the server's time 1 but loses to long.MaxValue. With no
    /// deck stored, the server's are taken even at time 0.
    /// </summary>
    [Theory]
    [InlineData(false, 0L, true)]
    [InlineData(false, 1L, true)]
    [InlineData(true, 1L, false)]
    [InlineData(true, long.MaxValue, true)]
    public void The_newer_decks_win_but_a_device_without_any_takes_the_servers(bool hasDecks, long timeOnServer, bool takesThem)
    {
        Arrive(arrange: user =>
        {
            DeckUtils.SetSelectedDeck(0);
            if (hasDecks)
                DeckUtils.SetBattleDeckCards([CardType.AIR_RAID]);
            user.newDeckInfo.modificationTime = timeOnServer;
        });

        Assert.Equal(takesThem ? Me.newDeckInfo.decks[0] : [CardType.AIR_RAID], DeckUtils.GetBattleDeckCards());
    }

    [Fact]
    public void Whoever_signs_in_after_an_expired_session_finds_his_own_decks()
    {
        PersistentData.SignIn(4711);
        DeckUtils.SetAllBattleDecksCards([[CardType.AIR_RAID]]);
        DeckUtils.SetBattleDeckName(0, "Somebody else’s");
        // Time 0 would lose to the decks left by user 4711 if these still counted, so the server's
        // decks can win here just because the others are gone.
        Arrive(arrange: user => user.newDeckInfo.modificationTime = 0);

        Assert.Equal(Me.newDeckInfo.decks[0], DeckUtils.GetBattleDeckCards());
        Assert.NotEqual("Somebody else’s", DeckUtils.GetBattleDeckName(0));
    }

    [Fact]
    public void The_decks_of_the_player_before_have_gone_before_any_screen_changes_them()
    {
        PersistentData.SignIn(4711);
        DeckUtils.SetAllBattleDecksCards([[CardType.AIR_RAID]]);
        // Connecting alone has to clear the decks, before a screen gets the chance to store them
        // under the new player.
        ConnectAs(Accounts.RECRUIT);

        Assert.False(DeckUtils.HasBattleDecks());
    }

    [Fact]
    public void A_full_deck_takes_a_card_once_another_has_left_and_the_server_hears_of_it_when_the_page_closes()
    {
        OpenDecks();
        List<CardType> before = DeckUtils.GetBattleDeckCards();
        CardMenuDeckItem wanted = Decks.view.cardCollectionPool.GetActiveItems()[0];
        CardType card = wanted.CardType;
        // The deck is still full, so this click must change nothing.
        wanted.AddButton.Submit();
        Assert.Equal(before, DeckUtils.GetBattleDeckCards());

        Decks.GetDeckCardItem(before[0])!.removeButton.Submit();
        // The second click must not add the card twice; the final comparison expects it once.
        DoubleClick(Decks.GetCardCollectionItem(card)!.AddButton);
        WaitUntil(() => Decks.GetDeckCardItem(card) is not null);
        // Edits stay on the device while the page is open. Leaving for the battle tab is what
        // sends them.
        Assert.Equal(0, Server.CountOf("/api/deck/changeDeck"));

        Menu.ButtonClick_Battle();
        // The removed card was the first, and the new one goes to the end: [A, B, C] becomes [B,
        // C, new].
        WaitUntil(() => Server.Read(Accounts.VETERAN).newDeckInfo.decks[0].SequenceEqual([.. before[1..], card]));
    }

    [Fact]
    public void A_deck_for_VIPs_is_selected_after_the_subscription_without_another_tap()
    {
        Pretend.Get<PretendStore>().Buyer = PretendBuyer.PAYS;
        OpenDecks();
        Decks.view.deckSelectorView.deckButtons[3].Submit();
        // The tap on the fourth deck leaves the first selected and opens the subscription page.
        // The wish is remembered, and the purchase below fulfils it.
        Assert.Equal(0, DeckUtils.GetSelectedDeck());

        WaitFor<PurchaseSubscriptionViewController>().viewGo!.GetAllBelow<ShopStoreSubscriptionItem>()[0].buyButtonGo.Submit();
        WaitUntil(() => DeckUtils.GetSelectedDeck() == 3);
    }

    [Fact]
    public void Looking_at_a_new_card_ends_its_being_new()
    {
        OpenDecks(user => user.newDeckInfo.cards[CardType.ROCKETS] = new CardInfo());
        PersistentData.SetBool("newCard_ROCKETS", true);
        // The page is already open when the flag is written, so the event has to tell it about the
        // new card before the item is looked up.
        EventsManager.Instance.OnCardsReceived.Invoke();
        CardMenuDeckItem item = Decks.GetCardCollectionItem(CardType.ROCKETS)!;
        Assert.True(item.newBannerGo.Active);

        item.InfoButton.Submit();
        Assert.Equal((false, 0), (item.newBannerGo.Active, Menu.view.deckTab.Count));
        Assert.False(Details.view.debugButtons.Active);
    }

    [Fact]
    public void An_upgrade_is_paid_once_however_often_it_is_clicked()
    {
        // 100 copies at level 3 leave 75 after the upgrade, so the step to level 4 costs 25
        // copies, besides 600 coins.
        Server.Change(Accounts.VETERAN, new { newDeckInfo = new { cards = new { AIR_RAID = new { level = 3, quantity = 100 } } } });
        OpenAirRaid();
        int coins = Economy.softCurrency.Value;

        DoubleClick(Details.view.UpgradeButton);
        Details.view.UpgradeButton.Submit();   // during the animation
        WaitUntil(() => Details.CardUpgraded);

        CardInfo card = Me.newDeckInfo.cards[CardType.AIR_RAID];
        Assert.Equal((4, 75, coins - 600, 1), (card.level, card.quantity, Economy.softCurrency.Value, Server.CountOf(UPGRADE)));
        Assert.Equal("4", $"{Assert.Single(Statistics.Named("upgradeCard"))["cardLevel"]}");
        AssertAgreesWithServer();
    }

    /// <summary>
    /// With 59 copies the button is grey and no coins are offered, although there are none either.
    /// 60 copies are enough, and 1499 coins fall short, which leads to the shop. Neither case sends
    /// an upgrade.
    /// </summary>
    [Theory]
    [InlineData(59, 0, false)]
    [InlineData(60, 1499, true)]
    public void Who_lacks_copies_is_told_and_who_lacks_coins_is_offered_some(int copies, int coins, bool isOffered)
    {
        OpenAirRaid(user =>
        {
            user.newDeckInfo.cards[CardType.AIR_RAID].quantity = copies;
            user.economyInfo.softCurrency.Value = coins;
        });
        Assert.Equal(!isOffered, Details.view.upgradeButtonGo.IsGreyed);
        Details.view.UpgradeButton.Submit();
        Assert.Equal((isOffered, 0), (Screens.Get<PurchaseSoftCurrencyViewController>().IsOpen(), Server.CountOf(UPGRADE)));
    }

    [Fact]
    public void A_refused_upgrade_changes_nothing()
    {
        OpenAirRaid();
        Server.Refuse(UPGRADE, DeckServiceResult.INSUFFICIENT_SOFT_CURRENCY);
        DoubleClick(Details.view.UpgradeButton);

        Assert.Equal(Localization.Say(LocKey.ERROR_INSUFFICIENT_SOFT_CURRENCY), Alert);
        // Neither coins nor copies may stay deducted on the client after the server has said no.
        AssertAgreesWithServer();
    }

    [Fact]
    public void A_developer_gets_fills_and_upgrades_a_card()
    {
        Arrive(Accounts.ADMIN);
        Details.Show(CardType.ROCKETS, unlocked: false, 1, 0, offline: false, Menu);
        // The order matters: the card must be owned before it can be filled, and filled before it
        // can be upgraded. Each step waits for its answer, as the next builds on it.
        foreach (Action cheat in (Action[])[Details.ButtonClick_DebugGet, Details.ButtonClick_DebugFill, Details.ButtonClick_DebugUpgrade])
        {
            cheat();
            WaitForAnswer();
        }

        Assert.Equal(2, Me.newDeckInfo.cards[CardType.ROCKETS].level);
        Assert.Equivalent(Server.Read(Accounts.ADMIN).newDeckInfo.cards[CardType.ROCKETS], Me.newDeckInfo.cards[CardType.ROCKETS]);
    }

    private void OpenDecks(Action<UserInfo>? arrange = null)
    {
        Arrive(arrange: arrange);
        Menu.ButtonClick_Deck();
        WaitFor<DeckViewController>();
        Stage.StepSeconds(0.5);
    }

    /// <summary>
    /// The card may lie in the selected deck or in the collection, depending on the account's
    /// decks, so both are searched.
    /// </summary>
    private void OpenAirRaid(Action<UserInfo>? arrange = null)
    {
        OpenDecks(arrange);
        (Decks.GetDeckCardItem(CardType.AIR_RAID) ?? Decks.GetCardCollectionItem(CardType.AIR_RAID))!.InfoButton.Submit();
        Stage.StepSeconds(0.5);
    }
}
