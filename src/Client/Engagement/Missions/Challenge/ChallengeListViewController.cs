/*
 * Connects the buttons of the challenge to three ways into the same match: directly, after a
 * rewarded video, or after buying the VIP subscription. All of them end in LoadChallenge.
 */
namespace EmberAndOath.Client;

/// <summary>Starts the challenge, a match with a prepared situation.</summary>
public sealed class ChallengeListViewController() : UIViewController<ChallengeListView>(ChallengeListView.Build)
{
    public override void Open()
    {
        base.Open();
        ShowRecords();
    }

    /// <summary>
    /// The callback also reports videos that earned nothing, and the match is loaded only if the
    /// reward was earned.
    /// </summary>
    public void WatchAd() => RewardedAdController.Instance.ShowRewarded(AnalyticsController.PLAY_CHALLENGE, isEarned =>
    {
        if (isEarned)
            LoadChallenge();
    }, SceneObject);

    /// <summary>
    /// LoadChallenge is handed over as the follow-up action, so the purchase screen decides when it
    /// runs.
    /// </summary>
    public void BecomeVip() => Screens.Get<PurchaseSubscriptionViewController>().Show(this, LoadChallenge);

    public void LoadChallenge() => MatchLoader.LoadChallenge();

    /// <summary>
    /// Whether the challenge was passed comes from the data stored on the device, the VIP status
    /// from the user's record.
    /// </summary>
    protected override void ShowRecords() => view.challenge.Show(
        isPassed: PersistentData.GetBool(Variables.CHALLENGE_PASSED, false),
        isVip: InformationController.Instance.UserInfo.economyInfo.vipSubscriptionActive.Value);

    protected override void Connect()
    {
        view.challenge.playButtonGo.onClick += LoadChallenge;
        view.challenge.watchAdButtonGo.onClick += WatchAd;
        view.challenge.becomeVipButtonGo.onClick += BecomeVip;
    }
}
