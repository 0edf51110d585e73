/*
 * Runs the invitation reward from two stored values, the referrer's id and a timestamp, without
 * which ShouldShow refuses. Open fills in the amount, and ShowRecords picks the step: linking
 * while the account has no Facebook id, claiming afterwards. A successful claim, a refusal because
 * the Facebook account was already invited, and declining all delete the stored values, so
 * ShouldShow then returns false. After other errors they stay, and the claim can be repeated.
 */
namespace EmberAndOath.Client;

/// <summary>Gives diamonds to a player who has followed a friend's link and links a Facebook account, which can be used only once.</summary>
public sealed class InviteRewardViewController() : UIModalViewController<InviteRewardView>(InviteRewardLayout.Build)
{
    private static UserInfo User => InformationController.Instance.UserInfo;

    public bool ShouldShow()
    {
        // The first reason that applies wins. An account must not be older than the stored
        // timestamp: with a timestamp of 2000, a creation date of 1999 is refused and 2000 passes.
        string? reasonToSkip =
            !PersistentData.HasKey(Variables.REFERRER_ID) || !PersistentData.HasKey(Variables.REFERRER_TIMESTAMP) ? "no data"
            : User.activityInfo.creationDate < PersistentData.GetLong(Variables.REFERRER_TIMESTAMP, 0) ? "invalid timestamp"
            : User.accountInfo.referrerId != 0 ? "already invited"
            : null;
        if (reasonToSkip is not null)
            Log.Info($"Skip invite reward ({reasonToSkip})");
        return reasonToSkip is null;
    }

    public override void Open()
    {
        base.Open();
        view.rewardAmountLabel.Amount = InformationController.Instance.GameData.referralHardReward;
        view.linkButton.Interactable = SocialNetworkManager.Offers(SocialPlatform.FACEBOOK);
        ShowRecords();
    }

    public void ButtonClick_NotInterested()
    {
        ForgetInvitation();
        Close();
    }

    public void ButtonClick_ClaimReward() =>
        CallServer(call => UserModule.ClaimReferralReward(PersistentData.GetLong(Variables.REFERRER_ID, 0), (result, reward) =>
        {
            if (result == UserModuleResult.FACEBOOK_ACCOUNT_ALREADY_INVITED)
            {
                // This branch doesn't go through call.Succeeded, so it ends the call itself before
                // the message appears.
                call.End();
                ForgetInvitation();
                AlertViewController.Instance.Tell(result.GetLocKey(), Close);
            }
            else if (call.Succeeded(result))
            {
                User.economyInfo.availableRewards.Add(reward!);
                ForgetInvitation();
                AnalyticsController.Instance.LogEvent(AnalyticsController.CLAIM_INVITE_REWARD);
                // The reward is recorded even if the call is no longer wanted; only closing
                // depends on it.
                if (call.IsWanted)
                    Close();
            }
        }));

    protected override void ShowRecords() => view.ShowLinked(!string.IsNullOrEmpty(User.accountInfo.facebookId));

    protected override void Connect()
    {
        view.linkButton.onClick += LinkFacebook;
        view.claimButton.onClick += ButtonClick_ClaimReward;
        view.notInterestedButton.onClick += ButtonClick_NotInterested;
    }

    private static void ForgetInvitation()
    {
        PersistentData.DeleteKey(Variables.REFERRER_ID);
        PersistentData.DeleteKey(Variables.REFERRER_TIMESTAMP);
        PersistentData.Save();
    }

    private void LinkFacebook()
    {
        LinkWay facebook = LinkWay.Of(SocialPlatform.FACEBOOK)!;
        facebook.Identify(who =>
        {
            // Without an identity nothing is sent, and the pop-up stays on the link step.
            if (who is null)
                return;

            CallServer(call => facebook.Link(who, requireExistingAccount: false, (result, _, hardReward) =>
            {
                if (call.Succeeded(result))
                    facebook.LinkSuccess(User, who, hardReward);
            }));
        });
    }
}
