/*
 * Clicks through the league road and the battle pass and compares what the screens show with the
 * claims counted at the test server. Each test that needs screens calls Arrive first, opens a
 * controller with Open and presses the claim stands; OpenPass joins these steps for the pass. Own
 * looks the last available pass up again at each use, so it follows the record as claims change
 * it.
 */
namespace EmberAndOath.Client.Tests;

public class RoadAndPassTests : RewardTest
{
    private const string FETCH = "/api/battlePass/getBattlePass", CLAIM = "/api/battlePass/claimBattlePassReward";

    private static UserBattlePass Own => Me.GetAvailableBattlePasses()[^1];

    /// <summary>
    /// In the first row the rewards lie 700 apart: 50 of 100 trophies give 350, and 200, halfway
    /// between 100 and 300, gives 1050. 750 lies beyond the last reward and goes on at the pace of
    /// the last gap: 2100 + 700 * 150 / 300 = 2450. Of two equal thresholds the later place counts,
    /// 1400, and a gap of zero adds nothing after it. Without thresholds the length is 0.
    /// </summary>
    [Theory]
    [InlineData(new[] { 100, 300, 600 }, new[] { 0, 50, 100, 200, 600, 750 }, new float[] { 0, 350, 700, 1050, 2100, 2450 })]
    [InlineData(new[] { 100, 100 }, new[] { 50, 100, 500 }, new float[] { 350, 1400, 1400 })]
    [InlineData(new[] { 0 }, new[] { 0 }, new float[] { 700 })]
    [InlineData(new int[0], new[] { 10 }, new float[] { 0 })]
    public void Trophies_lie_between_the_rewards(int[] thresholds, int[] trophies, float[] lengths) =>
        Assert.Equal(lengths, trophies.Select(new RoadScale([.. thresholds]).GetLengthForTrophies));

    [Fact]
    public void Only_what_is_reached_on_the_road_is_claimed_and_only_once()
    {
        Arrive();
        // Each active stand is pressed, reached or not, and then pressed again, so a count of 2
        // proves that neither the others nor the repeats send a claim.
        foreach (RankedRewardItem item in Open<LeagueRoadViewController>().view.rewardItems.GetActiveItems())
        {
            DoubleClick(item.claimStand.stand);
            DoubleClick(item.claimStand.stand);
        }

        Assert.Equal((2, false), (Server.CountOf("CLAIM_RANKED_REWARD"), Economy.HasUnclaimedRankedReward()));
        AssertAgreesWithServer();
    }

    [Fact]
    public void Gained_trophies_are_counted_along_the_road()
    {
        Arrive();
        LeagueRoadViewController road = Screens.Get<LeagueRoadViewController>();
        // Begins 20 trophies below the present points. The current bar must have the old length as
        // soon as the call returns, while the historic one may need some steps to reach the new
        // length.
        road.ShowRewardUnlocked(20, Me.statsInfo.points - 20, Menu);

        Assert.Equal(road.view.GetLengthForTrophies(Me.statsInfo.points - 20), road.view.currentTrophyBar.Width);
        WaitUntil(() => road.view.historicMaxTrophyBar.Width == road.view.GetLengthForTrophies(Me.statsInfo.points));
        Assert.DoesNotContain(LeagueRoadView.GetUnlocks()[0], unlock => unlock.cardType is CardType.AIR_RAID or CardType.REINFORCEMENTS);
    }

    [Fact]
    public void The_paid_track_opens_with_the_purchase()
    {
        Pretend.Get<PretendStore>().Buyer = PretendBuyer.PAYS;
        BattlePassView pass = OpenPass();
        ClaimStand reward = pass.GetBattlePassItem(1).StandOf(paidReward: true);
        DoubleClick(reward.stand);
        Assert.Equal(0, Server.CountOf(CLAIM));

        pass.ticket.buyButton.Submit();
        // The purchase is answered later; a click before the stand is READY would send no claim.
        WaitUntil(() => reward.State == RewardState.READY);
        DoubleClick(reward.stand);

        Assert.Equal((1, RewardState.TAKEN), (Server.CountOf(CLAIM), reward.State));
        Assert.Equal(0, pass.track.SceneObject.Parent!.SiblingIndex);   // still behind the steps, whose numbers it would cover
        Assert.Equal((1, 0), (Statistics.Named("buyBattlePass").Count, Statistics.Named("claimBattlePassStep").Count));
        AssertAgreesWithServer();
    }

    [Fact]
    public void After_the_last_step_the_end_reward_comes_as_often_as_the_progress_pays_for_it()
    {
        BattlePassView pass = OpenPass();
        int last = GameData.battlePass!.steps.Count - 1;
        // One step before the end, so that a single skip reaches the last step while the progress
        // of 250 stays for the end reward.
        Server.Change(Accounts.VETERAN,
            new { userBattlePasses = new Dictionary<int, object> { [Own.season] = new { step = last - 1, progress = 250 } } });
        WaitUntil(() => Own.step == last - 1);

        pass.skipButton.Submit();
        Answer(LocKey.YES);
        WaitUntil(() => !pass.skipButton.Active);
        DoubleClick(pass.GetBattlePassItem(last).StandOf(paidReward: false).stand);
        // Three tries, but the progress only falls from 250 to 50, and what is left no longer pays
        // for another reward.
        for (int claim = 0; claim < 3; claim++)
            DoubleClick(pass.endReward.stand);

        Assert.Equal((50, RewardState.PLAIN), (Own.progress, pass.endReward.State));
        Assert.Single(Statistics.Named("completeBattlePass"));
        AssertAgreesWithServer();
    }

    [Fact]
    public void An_older_season_is_fetched_once_and_only_for_who_stays_on_it()
    {
        Arrive();
        Me.userBattlePasses[Own.season - 1] = new UserBattlePass { season = Own.season - 1 };
        BattlePassView pass = Open<BattlePassViewController>().view;
        pass.ButtonClick_PrevSeason();
        // Half a second is too short for the request to leave; the two seconds after the return
        // show that it was given up, not just delayed.
        Stage.StepSeconds(0.5);
        pass.ButtonClick_NextSeason();
        Stage.StepSeconds(2);
        Assert.Equal(0, Server.CountOf(FETCH));

        pass.ButtonClick_PrevSeason();
        WaitUntil(() => pass.content.Active);
        // Leaving and coming back must use the season already loaded, so the count stays 1.
        pass.ButtonClick_NextSeason();
        pass.ButtonClick_PrevSeason();
        Assert.Equal((1, Own.season - 1), (Server.CountOf(FETCH), pass.GetBattlePassItem(0).Data.season));
    }

    private BattlePassView OpenPass()
    {
        Arrive();
        return Open<BattlePassViewController>().view;
    }
}
