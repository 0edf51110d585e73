/*
 * Takes a reward from the wheel, claims it from the server, and optionally claims it a second time
 * as a duplicate. Show stores the reward and presents the screen, and Open passes it to the view.
 * Both claims end in Receive, which books what the server granted and then updates the view.
 * Closing tells the wheel's controller that it can offer the next spin.
 */
namespace EmberAndOath.Client;

/// <summary>Claims the reward that was won on the wheel, and lets the player double it.</summary>
public sealed class MinigameRewardViewController() : UIModalViewController<MinigameRewardView>(MinigameRewardView.Build)
{
    private MinigamesViewController minigamesViewController = null!;
    private WheelReward reward = new();
    private bool duplicateAvailable;

    private static UserInfo User => InformationController.Instance.UserInfo;

    private CardInfo Card => User.newDeckInfo.cards.GetValueOrDefault(reward.cardType) ?? new CardInfo { quantity = 0 };

    public void Show(WheelReward reward, bool duplicateAvailable, MinigamesViewController parent)
    {
        // The fields must be set before Present, because Open and Close read them.
        this.reward = reward;
        this.duplicateAvailable = duplicateAvailable;
        minigamesViewController = parent;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.Show(reward, Card);
    }

    /// <summary>
    /// Every way of closing passes OnRewardsClaimed along, ahead of the caller's own action.
    /// Without it, the wheel wouldn't advance to its next spin.
    /// </summary>
    public override void Close(Action? OnFinish) => base.Close(minigamesViewController.OnRewardsClaimed + OnFinish);

    public override void HandleNavigationBack()
    {
        // The close button doubles as the record of whether leaving is allowed, so the back action
        // can't skip an unclaimed reward.
        if (view.closeButton.Active)
            Close();
    }

    protected override void Connect()
    {
        view.claimButton.onClick += ClaimReward;
        view.duplicateButton.onClick += DuplicateRewardsWithAd;
        view.duplicateVipButton.onClick += DoubleRewards;
        view.closeButton.onClick += Close;
    }

    private void ClaimReward() => CallServer(call => UserModule.ClaimWheelReward(duplicate: false, (result, granted) =>
    {
        // The server would refuse every further attempt, too, so the player must be able to close the screen.
        if (result == UserModuleResult.INVALID_DATA && call.IsWanted)
            view.closeButton.Active = true;
        if (!call.SucceededOrOfferRetry(result, LocKey.ERROR_REWARD_TRY_AGAIN))
            return;

        User.userWheel.spins++;
        Receive(granted!, call, times: 1);
    }));

    /// <summary>
    /// DoubleRewards is handed over as the step after the video; VIP players reach it directly from
    /// their button.
    /// </summary>
    private void DuplicateRewardsWithAd() => Claims.AfterVideo(AnalyticsController.SPIN_WHEEL_DUPLICATE, this, DoubleRewards);

    private void DoubleRewards() => CallServer(call => UserModule.ClaimWheelReward(duplicate: true, (result, granted) =>
    {
        if (!call.SucceededOrOfferRetry(result, LocKey.ERROR_AD_REWARD_TRY_AGAIN))
            return;

        // Cleared before Receive, which passes it on to the view; otherwise the doubling buttons
        // would appear again.
        duplicateAvailable = false;
        User.userWheel.duplicated = true;
        Receive(granted!, call, times: 2);
    }));

    private void Receive(RewardInfo granted, ServerCall call, int times)
    {
        // The reward is booked even if the screen no longer wants the answer, as the server has
        // already granted it.
        User.AddReward(granted);
        if (call.IsWanted)
            ShowClaimed(times);
    }

    private void ShowClaimed(int times)
    {
        // The progress of a card counts up when no currency sound was played. Card is read after
        // AddReward here, and each claim counts up by a single cardAmount, even the second.
        if (!Claims.PlaySound(reward.softCurrency, reward.hardCurrency, reward.tokenBoostAmount) && reward.cardType != CardType.NONE)
            view.cardView.cardProgressView.CountUp(reward.cardType, Card, reward.cardAmount);
        // Shows the total of both claims, not the latest grant: 2 times 50 gives 100.
        view.ShowAmount(times * reward.GetAmount());
        view.ShowClaimed(duplicateAvailable, User.economyInfo.vipSubscriptionActive.Value);
    }
}
