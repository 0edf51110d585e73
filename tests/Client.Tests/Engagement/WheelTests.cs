/*
 * Spins the reward wheel, claims what it stops on and checks the amounts, the spins left and the
 * claims counted at the server. The first tests go through the spin button; those about a
 * disturbed claim call ShowReward and begin at the reward screen, which Won looks up. They lose
 * the answer, lose the request or have it refused, and then compare the player's record with the
 * server's.
 */
namespace EmberAndOath.Client.Tests;

public class WheelTests : RewardTest
{
    private static MinigameRewardViewController Won => Screens.Get<MinigameRewardViewController>();

    /// <summary>
    /// Eight sectors of 45 degrees, counted against the angle and split halfway: -67.4 / 45 is just
    /// under 1.5 and gives 1, -67.6 gives 2. 22.6 crosses the line the other way and wraps to 7.
    /// -1845 is five full turns and -45, hence 1.
    /// </summary>
    [Fact]
    public void The_pointer_is_over_the_nearest_sector() =>
        Assert.Equal([0, 1, 1, 2, 0, 7, 1], new[] { 0, -45, -67.4f, -67.6f, 22.4f, 22.6f, -1845 }.Select(SpinWheelView.GetRewardIndex));

    [Fact]
    public void Two_spins_stop_on_the_servers_sectors_and_only_the_first_is_doubled()
    {
        Arrive(arrange: user => user.economyInfo.vipSubscriptionActive.Value = true);
        MinigamesViewController wheel = Open<MinigamesViewController>();

        foreach ((int spin, int sector) in Me.userWheel.rewardIndexes.Index())
        {
            DoubleClick(wheel.view.spinButton);
            // Going back during the spin must not cancel it, nor may it close the reward before
            // the claim below.
            wheel.HandleNavigationBack();
            WaitUntil(Won.IsOpen);
            Assert.Equal(sector, SpinWheelView.GetRewardIndex(wheel.view.wheelParent.Transform.LocalEuler.Z));

            Won.HandleNavigationBack();
            DoubleClick(Won.view.claimButton);
            Assert.Equal(spin == 0, Won.view.duplicateVipButton.Active);
            if (spin == 0)
                DoubleClick(Won.view.duplicateVipButton);
            // The first spin shows 2 times the amount, the second, undoubled, 1 time.
            Assert.Equal(Formats.Number((2 - spin) * Me.userWheel.rewards[sector].GetAmount()), Won.view.rewardLabel.Text);

            Won.HandleNavigationBack();
            // Without this wait the next turn would find the old reward screen still open and read
            // the wheel too early.
            WaitUntil(() => !Won.IsOpen());
        }

        Assert.Equal(Localization.Say(LocKey.NO_SPINS_LEFT), wheel.view.spinButton.Text);
        // Two claims and one doubling, although most buttons were clicked twice.
        Assert.Equal(3, Server.CountOf("CLAIM_WHEEL_REWARD"));
        AssertAgreesWithServer();
    }

    [Fact]
    public void A_video_that_is_closed_early_leaves_the_extra_spin()
    {
        Arrive();
        MinigamesViewController wheel = Open<MinigamesViewController>();
        // Reports the rewards as claimed without a spin, so that the next press brings up the ad
        // card.
        wheel.OnRewardsClaimed();

        wheel.view.spinButton.Submit();
        WaitUntil(() => Scenes.FindFirst<PretendAdCard>() is not null);
        Scenes.FindFirst<PretendAdCard>()!.closeButton.Submit();

        WaitUntil(() => !wheel.view.Spinning);
        Assert.True(wheel.view.spinButton.Interactable);
        Assert.False(PersistentData.GetBool("spinnedWheel", false));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_spin_whose_answer_was_lost_arrives_and_leaves_the_second_spin(bool cutsLink)
    {
        Arrive();
        Open<MinigamesViewController>().ShowReward(Me.userWheel.rewardIndexes[0]);
        ClickAndLoseTheAnswer(Won.view.claimButton, "CLAIM_WHEEL_REWARD", cutsLink);

        // The server has booked the spin although the answer was lost; the client must find that
        // out and offer the doubling, not claim again.
        Assert.Equal((1, true), (Server.Read(Accounts.VETERAN).userWheel.spins, Won.view.duplicateButton.Active));
        AssertAgreesWithServer();
    }

    [Fact]
    public void A_spin_whose_claim_never_arrived_is_paid_by_the_retry()
    {
        Arrive();
        Open<MinigamesViewController>().ShowReward(Me.userWheel.rewardIndexes[0]);
        // Here the request itself is lost, so nothing is booked until the retry.
        Server.Lose("CLAIM_WHEEL_REWARD");
        Won.view.claimButton.Submit();
        LetsAnswersBeLate = true;
        WaitUntil(() => Alert is not null);
        LetsAnswersBeLate = false;

        Answer(LocKey.RETRY);   // while the record is still being fetched
        WaitForAnswer();

        Assert.Equal(1, Me.userWheel.spins);
        AssertAgreesWithServer();
    }

    [Fact]
    public void A_spin_that_the_server_refuses_for_good_can_be_left()
    {
        Arrive();
        Open<MinigamesViewController>().ShowReward(0);
        Server.Refuse("CLAIM_WHEEL_REWARD", UserModuleResult.INVALID_DATA);

        DoubleClick(Won.view.claimButton);
        // Giving up after the refusal must bring the close button, or the player would be stuck on
        // this screen.
        Answer(LocKey.CANCEL);

        Assert.True(Won.view.closeButton.Active);
        AssertAgreesWithServer();
    }
}
