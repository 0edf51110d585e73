/*
 * Links the chest view to the server: it claims a waiting chest and has the cards doubled for
 * VIPs, after a video, or for diamonds. The three methods that show a chest set the reward and the
 * pending flag before presenting, because Open reads both to choose what the view shows. All ways
 * of doubling meet in DoubleRewards, which updates the player's record before the view animates
 * the new cards. The chest is also written to PersistentData before a video or a payment, and a
 * pending doubling is restored from there.
 */
using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Shows the contents of a chest, and offers to double its cards. Usually, the reward was already added to the player's record. Only for
/// chests in <see cref="EconomyInfo.availableRewards"/>, the first click claims it.
/// </summary>
public sealed class ChestRewardViewController() : UIModalViewController<OpenChestView>(OpenChestLayout.Build)
{
    private const string WATCHED_VIDEO = Variables.SKIP_AD + AnalyticsController.CHEST_DOUBLE_CARDS;

    private RewardInfo rewardInfo = new();
    private bool pendingDoubleCardReward, doubledRewards;

    public OpenChestView OpenChestView => view;

    /// <summary>Set if the player has cancelled after a failed claim. The chest isn't shown again until the menu is reloaded.</summary>
    public bool StartFlowDisabled { get; set; }

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static RewardInfo? WaitingChest =>
        User.economyInfo.availableRewards.FirstOrDefault(reward => reward.type == RewardReasonType.CHEST);

    public bool ShouldShow() => WaitingChest is not null;

    /// <summary>Whether the player has watched a video to double the cards, but had left the menu before the video ended.</summary>
    public bool HasPendingDoubleCardReward() => PersistentData.GetBool(WATCHED_VIDEO, false) && ReadLastChest() is not null;

    public void ShowChestReward(RewardInfo rewardInfo, UIViewController parent)
    {
        this.rewardInfo = rewardInfo;
        // The controller is reused, so a flag left from a pending doubling would make Open show
        // the wrong content.
        pendingDoubleCardReward = false;
        parent.PresentOverAll(this);
        EventsManager.Instance.OnChestOpened.Invoke(rewardInfo.chestType);
    }

    /// <summary>
    /// Needs ShouldShow to be true; without a waiting chest the reward would be null and reading
    /// its type would fail.
    /// </summary>
    public void ShowWaitingChest(UIViewController parent) => ShowChestReward(WaitingChest!, parent);

    public void ShowPendingDoubleCardReward(UIViewController parent)
    {
        rewardInfo = ReadLastChest()!;
        pendingDoubleCardReward = true;
        // Removing the key before presenting makes HasPendingDoubleCardReward false, so one video
        // isn't offered for doubling again at the next check.
        PersistentData.DeleteKey(WATCHED_VIDEO);
        PersistentData.Save();
        parent.PresentOverAll(this);
    }

    public override void Open()
    {
        base.Open();
        // Allows one successful doubling for each opening.
        doubledRewards = false;
        if (pendingDoubleCardReward)
            view.ShowPendingDoubleCardReward(rewardInfo);
        else
            view.Show(rewardInfo);
    }

    public bool IsChestOpened() => view.IsChestOpened();

    public bool IsChestClaimed() => view.ChestClaimed;

    /// <summary>
    /// Going back does nothing here; the screen is closed through the callbacks given to the view.
    /// </summary>
    public override void HandleNavigationBack() { }

    protected override void Connect() =>
        view.BindController(Close, Claim, allRewardsShown: Close, DoubleCardsWithVip, DoubleCardsWithAd, DoubleCardsSkipAd,
            DoubleCardsWithDiamonds);

    private void Claim() => CallServer(call => UserModule.ClaimReward(rewardInfo.id, (result, userInfoJson) =>
    {
        if (!call.SucceededOrOfferRetry(result, cancel: Cancel))
            return;

        // The record is replaced even if the player has left in the meantime, since the server has
        // granted the reward. It comes before the next step because the totals and card progress
        // are worked out from it.
        InformationController.Instance.SetUserInfo(userInfoJson);
        if (call.IsWanted)
            view.ShowNextStep();
    }));

    private void Cancel()
    {
        StartFlowDisabled = true;
        Close();
    }

    private void DoubleCardsWithVip() => Claims.AsVip(this, () => DoubleRewards(0, vip: true));

    private void DoubleCardsWithAd()
    {
        // Stored before the video starts, so that the chest can be restored if the player doesn't
        // return to this screen.
        StoreLastChest();
        Claims.AfterVideo(AnalyticsController.CHEST_DOUBLE_CARDS, this, DoubleCardsSkipAd);
    }

    private void DoubleCardsSkipAd() => DoubleRewards(0, vip: false);

    private void DoubleCardsWithDiamonds()
    {
        int price = InformationController.Instance.GameData.duplicateRewardsHardCurrency;
        // If there are too few diamonds, this attempt ends here. The method passes itself on as
        // the callback, so another attempt checks the price from the start.
        if (VirtualPurchaseController.OfferMoreIfShort(new Price(0, price), this, DoubleCardsWithDiamonds))
            return;

        StoreLastChest();
        DoubleRewards(price, vip: false);
    }

    private void DoubleRewards(int hardCurrency, bool vip)
    {
        // Set by a successful answer alone, so a failed call can be retried.
        if (doubledRewards)
            return;

        CallServer(call => ChestService.DuplicateChestRewards(hardCurrency, (result, extraCards) =>
        {
            if (!call.SucceededOrOfferRetry(result, LocKey.ERROR_AD_REWARD_TRY_AGAIN))
                return;

            // From here the local record follows the server's: the extra cards are added, the last
            // chest is cleared and the price is taken off, which is 0 for VIPs and videos. This
            // has to precede the animation, which counts up to the quantities in the record.
            doubledRewards = true;
            User.AddReward(extraCards!);
            User.economyInfo.lastChestRewardInfo = null;
            User.economyInfo.hardCurrency.Value -= hardCurrency;
            if (call.IsWanted)
                StartRoutine(ShowDoubledAfterVideo());

            // VIP is tested first, because a price of 0 also fits a video. A price of 30 without
            // VIP is logged as diamonds.
            string method = vip ? AnalyticsController.METHOD_VIP
                : hardCurrency <= 0 ? AnalyticsController.METHOD_REWARDED_AD : AnalyticsController.HARD_CURRENCY;
            AnalyticsController.Instance.LogEvent(AnalyticsController.DUPLICATE_CHEST_REWARDS,
                new() { [AnalyticsController.METHOD] = method });
        }));
    }

    private IEnumerator ShowDoubledAfterVideo()
    {
        // Holds the animation back while an ad covers the screen. The player may leave during the
        // wait, so whether the screen is open is checked afterwards.
        yield return Wait.While(AdController.Instance.IsDisplayingAd);
        if (IsOpen())
            view.ShowCardsDoubledAnimation();
    }

    private void StoreLastChest()
    {
        PersistentData.SetString(Variables.LAST_CHEST_REWARD, SharedJson.Write(rewardInfo));
        PersistentData.Save();
    }

    /// <summary>
    /// Text that can't be read as a reward gives null, which HasPendingDoubleCardReward treats as
    /// nothing pending.
    /// </summary>
    private static RewardInfo? ReadLastChest() =>
        SharedJson.TryRead(PersistentData.GetString(Variables.LAST_CHEST_REWARD, ""), out RewardInfo? reward) ? reward : null;
}
