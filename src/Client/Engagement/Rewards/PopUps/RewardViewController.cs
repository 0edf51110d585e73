/*
 * Picks the first available reward that isn't a chest, shows it, and claims it on the server when
 * the base class passes on the button's click. ShouldShow must be true before Open is called,
 * because Open relies on a waiting reward.
 */
namespace EmberAndOath.Client;

/// <summary>Lets the player claim a reward that isn't a chest, for example for a new level or a place on a leaderboard.</summary>
public sealed class RewardViewController : ClaimRewardViewController
{
    private RewardInfo currentRewardInfo = new();

    private static RewardInfo? Waiting => User.economyInfo.availableRewards.FirstOrDefault(reward => reward.type != RewardReasonType.CHEST);

    public bool ShouldShow() => Waiting is not null;

    public override void Open()
    {
        base.Open();
        // Kept for the claim, so that the id sent is that of the reward on show, even if the user
        // info changes meanwhile.
        currentRewardInfo = Waiting!;
        RewardReasonType reason = currentRewardInfo.type;
        (LocKey title, LocKey details) =
            reason.HasTexts() ? (reason.GetTitle(), reason.GetDescription()) : (LocKey.REWARD, LocKey.CLAIM_YOUR_REWARD);
        view.Show(Localization.Say(title), Localization.Say(details), currentRewardInfo.softReward, currentRewardInfo.hardReward);
    }

    protected override void Claim() => CallServer(call => UserModule.ClaimReward(currentRewardInfo.id, (result, userInfoJson) =>
    {
        if (!WasClaimed(call, result))
            return;

        // The new user info is taken over even if the call is no longer wanted; only closing
        // depends on that.
        InformationController.Instance.SetUserInfo(userInfoJson);
        Claims.PlaySound(currentRewardInfo.softReward, currentRewardInfo.hardReward, currentRewardInfo.tokenBoostAmount);
        if (call.IsWanted)
            Close();
    }));
}
