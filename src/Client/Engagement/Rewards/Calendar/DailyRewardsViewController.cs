/*
 * Decides when the daily calendar is offered, fills its view and carries out the claims. The
 * static checks serve the pop-up, the highlight and the home button, each with its own mix of
 * conditions. All three ways to claim end in GiveReward, which asks the server first and changes
 * the player's record only after a success. The view and the event's listeners then work from the
 * changed record.
 */
namespace EmberAndOath.Client;

/// <summary>The calendar for new players, with one reward for each of 30 days, or of 7 days for older accounts.</summary>
public sealed class DailyRewardsViewController() : UIModalViewController<DailyRewardsView>(DailyRewardsView.Build)
{
    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>
    /// An id other than 2 gets the first table.
    /// </summary>
    public static IReadOnlyList<DailyReward> GetDailyRewards(UserInfo user) =>
        user.accountInfo.GetDailyRewardsId == 2 ? DailyRewardTables.DAILY_REWARDS_2 : DailyRewardTables.DAILY_REWARDS;

    /// <summary>Whether it is shown as a pop-up when the player comes to the home page.</summary>
    public static bool ShouldShow() => HasDaysLeft() && IsReady()
        && (User.statsInfo.RankedMatchPlayed > 0 || Skip("not enough matches"))
        && IsNewUser()
        && (User.IsTraining() || Skip("old in training"));

    /// <summary>
    /// Leaves out the conditions on matches and training that the pop-up has, so a day can be
    /// highlighted without popping up.
    /// </summary>
    public static bool ShouldHighlight() => HasDaysLeft() && IsReady() && IsNewUser();

    /// <summary>Whether the home page has a button for it.</summary>
    public static bool HasDailyRewards() =>
        HasDaysLeft() && IsNewUser()
        && (!User.accountInfo.HasTasks || OnboardingTasks.HasTaskRevealed(User.userOnboarding, OnboardingTasks.CLAIM_DAILY_REWARD));

    public override void Open()
    {
        base.Open();
        ShowRecords();
        // Only opening scrolls. ShowRecords by itself leaves the scroll position alone.
        view.ScrollToNext(User.economyInfo.dailyRewardsClaimed);
    }

    protected override void ShowRecords() =>
        view.Show([.. GetDailyRewards(User).Take(User.accountInfo.DailyRewardCount)], User.economyInfo.dailyRewardsClaimed);

    protected override void Connect() => view.BindController(ClaimReward, ClaimRewardWithVip, ClaimRewardWithAd);

    private static bool HasDaysLeft() => User.economyInfo.dailyRewardsClaimed < User.accountInfo.DailyRewardCount || Skip("all claimed");

    private static bool IsReady() => User.economyInfo.GetDailyRewardRemainingTimeSeconds() <= 0 || Skip("not ready");

    private static bool IsNewUser() => User.accountInfo.IsNewUserForXpRemoveAndDailyRewards || Skip("old user");

    /// <summary>
    /// Stands to the right of || in the checks, so it is reached only when the condition before it
    /// has failed, and gives the reason.
    /// </summary>
    private static bool Skip(string why) => ShowRule.Skip($"Skip daily rewards ({why})");

    private void ClaimReward(DailyRewardItem rewardItem) => GiveReward(rewardItem);

    private void ClaimRewardWithVip(DailyRewardItem rewardItem) => Claims.AsVip(this, () => GiveReward(rewardItem));

    private void ClaimRewardWithAd(DailyRewardItem rewardItem) =>
        Claims.AfterVideo(AnalyticsController.DAILY_REWARD_POPUP, this, () => GiveReward(rewardItem));

    private void GiveReward(DailyRewardItem rewardItemToGive) => CallServer(call => UserModule.ClaimDailyReward((result, reward) =>
    {
        if (!call.SucceededOrOfferRetry(result, LocKey.ERROR_AD_REWARD_TRY_AGAIN))
            return;

        EconomyInfo economy = User.economyInfo;
        bool isVip = economy.vipSubscriptionActive.Value;
        AnalyticsController.Instance.LogEvent(AnalyticsController.CLAIM_DAILY_REWARD, new()
        {
            [AnalyticsController.DAY] = rewardItemToGive.Reward.day,
            [AnalyticsController.METHOD] = isVip ? AnalyticsController.METHOD_VIP : AnalyticsController.METHOD_REWARDED_AD,
        });

        // The next reward is available at the same time of day as this one.
        long overdue = Math.Max(0, ServerClock.Now - economy.nextDailyRewardAvailableDate);
        // Rounds the delay up to whole days. A claim 30 hours late adds 2 days, so the next reward
        // opens 18 hours from now.
        economy.nextDailyRewardAvailableDate += (overdue + ServerClock.DAY - 1) / ServerClock.DAY * ServerClock.DAY;
        economy.dailyRewardsClaimed++;
        Claims.Receive(reward!, call, this);
        // Only the animation depends on IsWanted. The record has been changed by now in either
        // case, and the animation reads it.
        if (call.IsWanted)
            rewardItemToGive.PlayClaimedReward();
        EventsManager.Instance.OnDailyRewardClaimed.Invoke();
    }));
}
