/*
 * Decides whether the current offer should pop up, shows it, and hands out its reward. The menu
 * asks ShouldShow, then ShowIfKnown presents the pop-up and Open fills it. A click leads to
 * GiveReward, directly for VIPs and by way of a video for others. After the server agrees, the
 * reward is added to the user, any cards are shown, and the pop-up closes.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Offers token doublers, coins or cards for watching a video. VIPs get them without one.</summary>
public sealed class RewardedViewController() : UIModalViewController<RewardedView>(RewardedView.Build)
{
    private const int LEAST_MATCHES = 4;

    /// <summary>
    /// Set by Open and read by Placement, which names the place of the video for Claims.AfterVideo.
    /// </summary>
    private RewardedAdType rewardType;

    private static UserInfo User => InformationController.Instance.UserInfo;

    private string Placement => rewardType switch
    {
        RewardedAdType.TOKENS => AnalyticsController.FREE_TOKEN_DOUBLERS_POPUP,
        RewardedAdType.COINS => AnalyticsController.FREE_COINS_POPUP,
        _ => AnalyticsController.FREE_CARDS_POPUP,
    };

    /// <summary>
    /// The tests run in order, and the first that fails gives the reason for skipping. A player
    /// with 3 ranked matches stops at the first test, one with 4 passes it.
    /// </summary>
    public bool ShouldShow()
    {
        if (User.statsInfo.RankedMatchPlayed < LEAST_MATCHES)
            return ShowRule.Skip("Skip rewarded popup (not enough matches)");
        if (User.userOffer.rewardedOffer is not { } offer || offer.GetRemainingTimeSeconds() > 0)
            return ShowRule.Skip("Skip rewarded popup (time)");
        // An offer is recognised by its nextShowDate, which Open stores, so it comes up again only
        // once that date has changed.
        if (PersistentData.GetLong(Variables.REWARDED_NEXT_SHOW_DATE, 0) == offer.nextShowDate)
            return ShowRule.Skip("Skip rewarded popup (already seen)");
        // VIPs need no video, so a missing one doesn't hold them back here.
        if (!User.economyInfo.vipSubscriptionActive.Value && !AdController.Instance.IsRewardedVideoAvailable(out _, out string? error))
            return ShowRule.Skip("Skip rewarded popup (no ads) " + error);

        return AdController.Instance.PlatformSupportsAds() || ShowRule.Skip("Skip rewarded popup (platform doesn't support ads)");
    }

    /// <summary>Shows nothing if this version doesn't know the type of the offer.</summary>
    public void ShowIfKnown(UIViewController parent)
    {
        if (Enum.IsDefined(User.userOffer.rewardedOffer!.type))
            parent.PresentOverAll(this);
    }

    public override void Open()
    {
        base.Open();
        RewardedOffer offer = User.userOffer.rewardedOffer!;
        rewardType = offer.type;
        view.Show(offer, User.economyInfo.vipSubscriptionActive.Value);
        // Stored on opening rather than on claiming, so an offer that the player closes also
        // counts as seen.
        PersistentData.SetLong(Variables.REWARDED_NEXT_SHOW_DATE, offer.nextShowDate);
        PersistentData.Save();
    }

    protected override void Connect()
    {
        view.watchAdButton.onClick += ViewAd;
        view.claimButton.onClick += GiveReward;
    }

    private void ViewAd() => Claims.AfterVideo(Placement, this, GiveReward);

    private void GiveReward() => CallServer(call => UserModule.ClaimRewardedOffer((result, reward) =>
    {
        if (!call.SucceededOrOfferRetry(result, LocKey.ERROR_AD_REWARD_TRY_AGAIN))
            return;

        // Added before the test below, so that the user data is right even if the pop-up is no
        // longer wanted. Only the sound, the cards and the closing are left out then.
        User.AddReward(reward!);
        if (!call.IsWanted)
            return;

        Claims.PlaySound(reward!.softReward, diamonds: 0, reward.tokenBoostAmount);
        StartRoutine(CloseAfter(reward.cards));
    }));

    private IEnumerator CloseAfter(Dictionary<CardType, int>? cards)
    {
        // Waits only if ShowCards returns something to wait for; otherwise the pop-up closes at
        // once.
        if (Claims.ShowCards(cards, this) is { } closed)
            yield return closed;
        Close();
    }
}
