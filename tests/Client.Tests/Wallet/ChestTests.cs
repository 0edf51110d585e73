/*
 * Plays through the chest screen against the test server: opening, claiming, doubling the cards
 * and what remains after a video or a failure. A test signs in with Arrive, gets a reward into the
 * player's record and shows it, then taps through it with Tap or TapToTheEnd. Afterwards it
 * compares the record, the requests the server has counted and often the whole state with the
 * server. Chest and View look up the current screen at each use, so they stay right when the menu
 * is loaded again.
 */
namespace EmberAndOath.Client.Tests;

public class ChestTests : RewardTest
{
    private const string DOUBLING = "/api/chest/duplicateChestRewards";

    private static ChestRewardViewController Chest => Screens.Get<ChestRewardViewController>();

    private static OpenChestView View => Chest.view;

    [Fact]
    public void Things_leave_a_chest_one_by_one_and_without_cards_the_last_tap_closes_it()
    {
        Arrive();
        var reward = new RewardInfo { chestType = ChestType.VIP, softReward = 400, newCard = CardType.ROCKETS, battlePassSeason = 3 };
        // The record gets the reward before the chest shows it. The screen only replays what the
        // player already owns.
        Me.AddReward(reward);
        Chest.ShowChestReward(reward, Menu);
        // Going back must not close a chest that hasn't been opened; the taps below still find it.
        Chest.HandleNavigationBack();

        View.nextRewardButtonGo.Submit();
        View.nextRewardButtonGo.Submit();   // during the opening animation
        WaitUntil(() => View.ChestOpened);
        // The currency already includes the 400, so the total has to start 400 lower and count up.
        // Just after the opening it may have covered at most 100 of them.
        Assert.InRange(View.item.detail.total.CurrentValue, Economy.softCurrency.Value - 400, Economy.softCurrency.Value - 300);
        // The card is marked as new only once it has left the chest, which takes the next tap.
        Assert.False(PersistentData.GetBool("newCard_ROCKETS", false));

        Tap();
        Assert.True(PersistentData.GetBool("newCard_ROCKETS", false));
        Tap();
        Assert.Equal((true, Localization.Say(LocKey.TAP_TO_CLOSE)), (Chest.IsOpen(), View.instructionsLabel.Text));
        Tap();
        Assert.False(Chest.IsOpen());
    }

    [Fact]
    public void What_only_a_newer_version_knows_leaves_a_chest_unseen()
    {
        Arrive();
        var reward = new RewardInfo
        {
            chestType = ChestType.VIP, softReward = 400, newCard = CardType.UNSUPPORTED, avatarType = AvatarType.UNSUPPORTED,
            colorType = ColorType.UNSUPPORTED, skinType = SkinType.UNSUPPORTED,
        };
        Me.AddReward(reward);
        Chest.ShowChestReward(reward, Menu);

        // One tap opens the chest and the next closes it: only the currency gets a step of its
        // own, and the four unsupported things get none.
        Tap();
        WaitUntil(() => View.ChestOpened);
        Tap();
        Assert.False(Chest.IsOpen());
        Assert.DoesNotContain(CardType.UNSUPPORTED, Me.newDeckInfo.cards.Keys);
    }

    [Fact]
    public void A_waiting_chest_is_claimed_by_the_first_tap_also_after_the_record_was_filled_anew()
    {
        Server.Give(Accounts.VETERAN, new { type = RewardReasonType.CHEST, chestType = ChestType.GIFT }, holds: true);
        Arrive();
        Chest.ShowWaitingChest(Menu);
        // Replaces the player's record while the chest is already on the screen. The claim has to
        // reach the new record, or the comparison with the server at the end fails.
        InformationController.Instance.SetUserInfo(Ask<UserModuleResult, string?>(done => UserModule.GetUserInfo(done)).Item2);

        DoubleClick(View.nextRewardButtonGo);
        TapToTheEnd();

        Assert.Equal((1, false), (Server.CountOf("CLAIM_REWARD"), Chest.ShouldShow()));
        AssertAgreesWithServer();
    }

    [Fact]
    public void Giving_up_on_a_claim_closes_the_chest_and_leaves_it_waiting()
    {
        Server.Give(Accounts.VETERAN, new { type = RewardReasonType.CHEST, chestType = ChestType.GIFT }, holds: true);
        Arrive();
        Chest.ShowWaitingChest(Menu);
        // The claim fails and the player cancels instead of trying again. The chest then still
        // waits, but StartFlowDisabled is set.
        Server.Refuse("CLAIM_REWARD", UserModuleResult.UNKNOWN_ERROR);

        DoubleClick(View.nextRewardButtonGo);
        Answer(LocKey.CANCEL);

        WaitUntil(() => !Chest.IsOpen());
        Assert.True(Chest.StartFlowDisabled && Chest.ShouldShow());
    }

    [Theory]
    [InlineData(false, "hardCurrency", 15)]
    [InlineData(true, "vip", 0)]
    public void Cards_are_doubled_once(bool isVip, string method, int price)
    {
        Arrive(arrange: user => user.economyInfo.vipSubscriptionActive.Value = isVip);
        (CardType card, int amount) = OpenFreeChest().cards!.First();
        (int diamonds, int copies) = (Economy.hardCurrency.Value, Me.newDeckInfo.cards[card].quantity);
        Button button = isVip ? View.offer.doubleCardsVIPGo : View.offer.diamondsButton;

        // Two clicks and a direct call of the handler have to lead to a single request and a
        // single payment.
        DoubleClick(button);
        button.onClick.Invoke();
        Stage.StepSeconds(1.5);

        // The copies were counted after the chest had been opened, so they already include its
        // cards once. For 3 cards the deck grows by another 3, while the label ends in 6, the
        // doubled amount.
        Assert.Equal((diamonds - price, copies + amount), (Economy.hardCurrency.Value, Me.newDeckInfo.cards[card].quantity));
        Assert.EndsWith($">{2 * amount}", View.cardsContainer.Shown[0].cardAmountLabel.Text);
        Assert.Equal((1, false), (Server.CountOf(DOUBLING), View.offer.Active));
        Assert.Equal(method, Assert.Single(Statistics.Named("duplicateChestRewards"))["method"]);
        AssertAgreesWithServer();
    }

    [Fact]
    public void With_one_win_nothing_is_offered()
    {
        Arrive(arrange: user =>
        {
            user.statsInfo.legacyWins = 0;
            // With legacyWins at 0, the 1 in the first position is the player's only win.
            user.statsInfo.battlePositions = [1, 5, 5, 5];
        });
        OpenFreeChest();
        Assert.False(View.offer.Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_that_outlasts_the_menu_is_honoured_once_in_the_next_one(bool isStillTheLastChest)
    {
        Arrive();
        OpenFreeChest();
        View.offer.videoButton.Submit();
        // The menu goes while the video is still running, so no screen is left to take the reward.
        // It is kept as a stored flag until a menu exists again.
        Scenes.Unload(Scenes.Find(Constants.MENU_SCENE)!);
        WaitUntil(() => PersistentData.GetBool("skipAd_chestDoubleCards", false));
        // Another id makes the last chest a different one from the chest that the video was
        // watched for.
        if (!isStillTheLastChest)
            Economy.lastChestRewardInfo = new RewardInfo { id = -1 };

        Scenes.Load(Constants.MENU_SCENE);
        WaitUntil(() => Menu is { Home: not null });
        Assert.True(Chest.HasPendingDoubleCardReward());
        Chest.ShowPendingDoubleCardReward(Menu);
        Stage.StepSeconds(1);

        // The pending reward is used up in both cases, but the offer appears only if its chest is
        // still the last one.
        Assert.Equal((false, true, isStillTheLastChest), (Chest.HasPendingDoubleCardReward(), Chest.IsChestClaimed(), View.offer.Active));
        if (!isStillTheLastChest)
            return;

        DoubleClick(View.offer.doubleCardsSkipAdGo);
        Assert.Equal("rewardedAd", Assert.Single(Statistics.Named("duplicateChestRewards"))["method"]);
        AssertAgreesWithServer();
    }

    [Fact]
    public void An_unreadable_last_chest_is_not_offered()
    {
        Arrive();
        // The flag alone would announce a pending reward. The JSON that breaks off has to count as
        // no chest, without an exception.
        PersistentData.SetBool("skipAd_chestDoubleCards", true);
        PersistentData.SetString("lastChestReward", "{\"cards\": [");
        Assert.False(Chest.HasPendingDoubleCardReward());
    }

    /// <summary>
    /// Fetches a free chest from the server, books it in the record and taps until it is claimed.
    /// On return its cards are in the deck and the doubling offer, if there is one, can be seen.
    /// </summary>
    private RewardInfo OpenFreeChest()
    {
        RewardInfo reward = Ask<ChestServiceResult, RewardInfo?>(ChestService.OpenFreeChest).Item2!;
        Me.AddReward(reward);
        Chest.ShowChestReward(reward, Menu);
        TapToTheEnd();
        return reward;
    }

    private void Tap()
    {
        View.nextRewardButtonGo.Submit();
        Stage.StepSeconds(0.9);
    }

    /// <summary>
    /// The limit of 20 taps turns a chest that never finishes into a failed assertion instead of an
    /// endless loop.
    /// </summary>
    private void TapToTheEnd()
    {
        for (int taps = 0; taps < 20 && !Chest.IsChestClaimed(); taps++)
            Tap();
        Assert.True(Chest.IsChestClaimed());
    }
}
