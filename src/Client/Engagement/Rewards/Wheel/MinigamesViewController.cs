namespace EmberAndOath.Client;

/// <summary>The lucky wheel: a free spin whose reward can be doubled, and one more for a video.</summary>
public sealed class MinigamesViewController() : UIModalViewController<SpinWheelView>(SpinWheelLayout.Build)
{
    private const int SPINS = 2;

    private int spin;

    private static UserInfo User => InformationController.Instance.UserInfo;

    public override void Open()
    {
        base.Open();
        spin = 0;
        OfferSpin();
    }

    public void ShowReward(int rewardIndex) =>
        Screens.Get<MinigameRewardViewController>().Show(view.Rewards[rewardIndex], duplicateAvailable: spin == 0, this);

    public void OnRewardsClaimed()
    {
        spin++;
        OfferSpin();
    }

    public override void HandleNavigationBack()
    {
        if (!view.Spinning)
            Close();
    }

    // The wheel isn't updated while it turns or while its reward is shown.
    protected override void ShowRecords()
    {
        if (!view.Spinning && !IsPresentingModal())
            OfferSpin();
    }

    protected override void Connect() => view.BindController(ShowReward);

    private void OfferSpin()
    {
        bool isLeft = spin < SPINS && spin < User.userWheel.rewardIndexes.Count;
        bool needRewardedAd = spin > 0 && !User.economyInfo.vipSubscriptionActive.Value;
        isLeft &= !needRewardedAd || RewardedAdController.CanOffer(AnalyticsController.SPIN_WHEEL_EXTRA_SPIN);
        view.Show(User.userWheel.rewards, isLeft ? User.userWheel.rewardIndexes[spin] : -1, needRewardedAd);
    }
}
