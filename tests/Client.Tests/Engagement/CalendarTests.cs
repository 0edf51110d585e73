/*
 * Checks the daily reward calendar on both sides, in the client's page and in the account on the
 * test server. A test first changes the account, then arrives, opens the page and claims through a
 * leaf's button; what the client then believes must agree with the server. The account has four
 * days claimed unless a test says otherwise, so index 4 in the list, day five, is the one that is
 * ready.
 */
namespace EmberAndOath.Client.Tests;

public class CalendarTests : RewardTest
{
    /// <summary>
    /// Protocol 25 gets 7 days and 40 gets 30, while 63 keeps the 30 days but has no diamonds on
    /// day five. A version that is no number falls back to the 7 days and isn't highlighted, though
    /// its leaf is still READY.
    /// </summary>
    [Theory]
    [InlineData("25", 7, 15, true)]
    [InlineData("40", 30, 15, true)]
    [InlineData("63", 30, 0, true)]
    [InlineData("beta", 7, 15, false)]
    public void The_age_of_an_account_decides_its_calendar(string protocol, int days, int diamondsOnDayFive, bool isOffered)
    {
        Arrive();
        // Has to be set before the page opens, since the leaves are read right after that.
        Me.accountInfo.protocolVersion = protocol;
        List<DailyRewardItem> leaves = Open<DailyRewardsViewController>().view.scrollRect.Items;

        Assert.Equal((days, diamondsOnDayFive), (leaves.Count, leaves[4].Reward.hardCurrency));
        Assert.Equal([RewardState.TAKEN, RewardState.READY, RewardState.LOCKED], leaves[3..6].Select(leaf => leaf.State));
        Assert.Equal(isOffered, DailyRewardsViewController.ShouldHighlight());
    }

    /// <summary>
    /// The reward was due two and a half days ago. The next date is due + 3 days, half a day from
    /// now, so the hour of the day is kept; counting from the moment of the claim would shift it.
    /// </summary>
    [Fact]
    public void A_late_claim_moves_the_next_one_by_whole_days_and_its_time_comes_by_itself()
    {
        // Multiplies before dividing: 5 / 2 on its own would be cut to 2.
        long due = Server.Now - 5 * ServerClock.DAY / 2;
        Server.Change(Accounts.VETERAN, new { economyInfo = new { nextDailyRewardAvailableDate = due, dailyRewardsClaimed = 5 } });
        Arrive();
        List<DailyRewardItem> leaves = Open<DailyRewardsViewController>().view.scrollRect.Items;

        // The second click must not claim again, which is why the statistics below may hold one
        // entry only.
        DoubleClick(leaves[5].claimButton);
        Stage.StepSeconds(1.1);

        Assert.Equal(due + 3 * ServerClock.DAY, Economy.nextDailyRewardAvailableDate);
        Assert.True(Screens.Get<ChestRewardViewController>().IsOpen() && leaves[6].remainingTimeLabel.Active);
        Assert.Equal("6", $"{Assert.Single(Statistics.Named("claimDailyReward"))["day"]}");
        Assert.Single(Statistics.Named("openChest"));
        AssertAgreesWithServer();

        // Moves the date to the present instead of waiting half a day; the open page has to notice
        // by itself.
        Economy.nextDailyRewardAvailableDate = ServerClock.Now;
        WaitUntil(() => leaves[6].claimButton.Active);
    }

    [Fact]
    public void A_day_whose_answer_was_lost_arrives_without_being_asked_for_again()
    {
        Arrive();
        // Read before the claim, as the reference for the 250 coins that may be added only once.
        int coins = Economy.softCurrency.Value;
        ClickAndLoseTheAnswer(Open<DailyRewardsViewController>().view.scrollRect.Items[4].claimButton, "CLAIM_DAILY_REWARD");
        AssertAgreesWithServer();

        EconomyInfo onServer = Server.Read(Accounts.VETERAN).economyInfo;
        Assert.Equal((1, 5, coins + 250), (Server.CountOf("CLAIM_DAILY_REWARD"), onServer.dailyRewardsClaimed, onServer.softCurrency.Value));
    }

    /// <summary>
    /// Starts with no day claimed, so that the first claim meets the first entry of the calendar
    /// and each further claim the next one.
    /// </summary>
    [Theory]
    [InlineData("40")]
    [InlineData("72")]
    public void Every_day_gives_what_its_leaf_shows(string protocolVersion)
    {
        Server.Change(Accounts.VETERAN, new { accountInfo = new { protocolVersion }, economyInfo = new { dailyRewardsClaimed = 0 } });
        foreach (DailyReward day in DailyRewardsViewController.GetDailyRewards(ConnectAs(Accounts.VETERAN)))
        {
            // Puts the date far into the past before each claim, as the claim before has moved it
            // into the future.
            Server.Change(Accounts.VETERAN, new { economyInfo = new { nextDailyRewardAvailableDate = 1 } });
            RewardInfo given = Ask<UserModuleResult, RewardInfo?>(done => UserModule.ClaimDailyReward(done)).Item2!;

            Assert.Equal(day.chestType, given.chestType);
            // On a day with a chest only its type is compared.
            if (day.chestType == ChestType.NONE)
                Assert.Equal((day.softCurrency, day.hardCurrency, day.tokenBoostAmount),
                    (given.softReward, given.hardReward, given.tokenBoostAmount));
        }
    }
}
