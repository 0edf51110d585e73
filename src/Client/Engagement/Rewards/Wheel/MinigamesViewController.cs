namespace EmberAndOath.Client;

/// <summary>The lucky wheel: a free spin whose reward can be doubled, and one more for a video.</summary>
public sealed class MinigamesViewController() : UIModalViewController<SpinWheelView>(SpinWheelLayout.Build)
{
    private bool extraSpinAvailable;

    private static UserInfo User => InformationController.Instance.UserInfo;

    public override void Open()
    {
        base.Open();
        extraSpinAvailable = true;
        OfferSpin(0, needRewardedAd: false);
    }

    public void ShowReward(int rewardIndex) =>
        Screens.Get<MinigameRewardViewController>().Show(view.Rewards[rewardIndex], duplicateAvailable: extraSpinAvailable, this);

    public void OnRewardsClaimed()
    {
        if (extraSpinAvailable)
            OfferSpin(1, needRewardedAd: !User.economyInfo.vipSubscriptionActive.Value);
        else
            view.ShowNoSpinsLeft();

        extraSpinAvailable = false;
    }

    public override void HandleNavigationBack()
    {
        if (!view.Spinning)
            Close();
    }

    protected override void Connect() => view.BindController(ShowReward);

    private void OfferSpin(int spin, bool needRewardedAd) =>
        view.Show(User.userWheel.rewards, spin < User.userWheel.rewardIndexes.Count ? User.userWheel.rewardIndexes[spin] : -1, needRewardedAd);
}
