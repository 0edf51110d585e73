/*
 * Opens the pop-ups that hand out rewards and claims from them, then compares the belongings in
 * the client's record with the server's. The helpers come from RewardTest: Open presents a screen
 * and gives it half a second, and DoubleClick presses twice in one frame, so that a reward granted
 * or entered twice would show in the comparison. Whether a pop-up is due is asked through
 * ShouldShow, before and after.
 */
namespace EmberAndOath.Client.Tests;

public class RewardPopUpTests : RewardTest
{
    [Fact]
    public void A_reward_whose_reason_has_no_text_can_be_claimed()
    {
        Arrive(arrange: user => user.economyInfo.availableRewards[0].type = RewardReasonType.ACHIEVEMENT);
        RewardViewController popUp = Open<RewardViewController>();
        // A reason without words of its own falls back to the general title.
        Assert.Equal(Localization.Say(LocKey.REWARD), popUp.view.frame.Title);

        DoubleClick(popUp.view.claimButton);

        Assert.False(popUp.ShouldShow());
        AssertAgreesWithServer();
    }

    [Fact]
    public void The_diamonds_of_a_season_come_once_after_a_retry()
    {
        Arrive();
        SeasonRewardsViewController popUp = Open<SeasonRewardsViewController>();
        // Arranged before the click, so the claim meets the refusal and only the retry brings the
        // diamonds.
        Server.Refuse("CLAIM_SEASON_REWARD", UserModuleResult.UNKNOWN_ERROR);

        DoubleClick(popUp.view.claimButton);
        Answer(LocKey.RETRY);

        WaitUntil(() => !popUp.IsOpen());
        Assert.False(popUp.ShouldShow());
        AssertAgreesWithServer();
    }

    [Fact]
    public void The_offer_for_a_video_comes_once_and_only_after_four_matches()
    {
        Arrive(arrange: user => user.economyInfo.vipSubscriptionActive.Value = true);
        RewardedViewController offer = Screens.Get<RewardedViewController>();
        Me.userOffer.rewardedOffer!.nextShowDate = 1;
        Assert.True(offer.ShouldShow());
        Open<RewardedViewController>();
        Assert.False(offer.ShouldShow());

        // A new date makes it another offer, so having been shown before no longer rules it out.
        // Now the matches decide: 3 wins, 0 losses and empty positions make three, one too few.
        Me.userOffer.rewardedOffer.nextShowDate = 2;
        StatsInfo stats = Me.statsInfo;
        stats.legacyWins = 3;
        stats.legacyLosses = 0;
        stats.battlePositions = [];
        stats.teamBattlePositions = [];
        Assert.False(offer.ShouldShow());
    }

    [Theory]
    [InlineData(5)]
    [InlineData(-5)]
    public void A_video_is_offered_when_the_server_grants_its_reward_whatever_the_devices_clock_says(int hoursFast)
    {
        // The device runs five hours fast or slow, yet the dates below are measured by the
        // server's clock. An offer due in an hour would appear too early on the fast device, and
        // one due now too late on the slow one.
        Stage.SetClock(Server.Now + hoursFast * ServerClock.HOUR);
        Arrive(arrange: user => user.economyInfo.vipSubscriptionActive.Value = true);
        RewardedViewController offer = Screens.Get<RewardedViewController>();

        Me.userOffer.rewardedOffer!.nextShowDate = Server.Now + ServerClock.HOUR;
        Assert.False(offer.ShouldShow());
        Me.userOffer.rewardedOffer.nextShowDate = Server.Now;
        Assert.True(offer.ShouldShow());
    }

    [Fact]
    public void Offered_cards_are_shown_in_a_chest_and_the_offer_closes_with_it()
    {
        Server.Change(Accounts.VETERAN, new { economyInfo = new { vipSubscriptionActive = true } });
        Arrive();
        // Changed after the sign-in, so the cards reach the client as an update, which has to be
        // awaited before the offer is opened.
        Server.Change(Accounts.VETERAN, new { userOffer = new { rewardedOffer = new { type = "CARDS", cardType = "AIR_RAID", amount = 6 } } });
        WaitUntil(() => Me.userOffer.rewardedOffer!.type == RewardedAdType.CARDS);
        RewardedViewController offer = Open<RewardedViewController>();

        DoubleClick(offer.view.claimButton);
        // The offer stays open beneath the chest and closes only after it.
        WaitFor<ChestRewardViewController>().Close();

        WaitUntil(() => !offer.IsOpen());
        AssertAgreesWithServer();
    }

    [Fact]
    public void An_offer_of_an_unknown_kind_shows_nothing()
    {
        // An enum can hold a number that has no name, as when a server knows more kinds than the
        // client.
        Arrive(arrange: user => user.userOffer.rewardedOffer!.type = (RewardedAdType)7);

        Screens.Get<RewardedViewController>().ShowIfKnown(Menu.Home);

        Assert.False(Menu.Home.IsPresentingModal());
    }

    [Theory]
    [InlineData("offer")]
    [InlineData("day")]
    [InlineData("spin")]
    public void What_is_granted_reaches_the_record_when_its_screen_has_gone(string what)
    {
        Arrive();
        // A snapshot to compare with: once the screen is gone, only a changed record can show that
        // the grant has arrived.
        string before = SharedJson.Write(new object[] { Economy, Me.newDeckInfo });
        // The screen for the spin's reward has to be filled by the wheel first, whereas the other
        // two are opened directly.
        if (what == "spin")
            Open<MinigamesViewController>().ShowReward(Me.userWheel.rewardIndexes[0]);
        (UIViewController screen, Button button) = what switch
        {
            "offer" => Of(Open<RewardedViewController>(), offer => offer.view.claimButton),
            "day" => Of(Open<DailyRewardsViewController>(), calendar => calendar.view.scrollRect.Items[4].claimButton),
            _ => Of(Screens.Get<MinigameRewardViewController>(), spin => spin.view.claimButton),
        };

        button.onClick.Invoke();
        // Destroyed right after the click, so the answer finds no screen. The grant must be
        // entered in the record all the same.
        screen.SceneObject.Destroy();

        WaitUntil(() => SharedJson.Write(new object[] { Economy, Me.newDeckInfo }) != before);
        WaitForAnswer();
        AssertAgreesWithServer();

        // Fetches the button while the screen still exists, and gives the three different screens
        // a common type for the switch.
        static (UIViewController, Button) Of<T>(T screen, Func<T, Button> button) where T : UIViewController => (screen, button(screen));
    }
}
