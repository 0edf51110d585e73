/*
 * Checks when the reward for following an invitation is offered and what becomes of the offer
 * after a refused claim. FollowLink stores the referrer and the time of the link on the device,
 * and ShouldShow weighs them against the account.
 */
namespace EmberAndOath.Client.Tests;

public sealed class InvitationTests : ServiceTest
{
    private static InviteRewardViewController Invitation => Screens.Get<InviteRewardViewController>();

    /// <summary>
    /// A link followed at the very moment of creation still counts, one followed a millisecond
    /// later does not. A referrer already on the account rules the offer out.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 0, false)]
    [InlineData(0, 5, false)]
    public void It_is_for_accounts_that_were_made_after_the_link_and_invited_by_nobody_else(long linkAfterAccount, long referrer, bool isShown)
    {
        UserInfo user = Stage.SignIn("recruit");
        Assert.False(Invitation.ShouldShow());
        FollowLink(user.activityInfo.creationDate + linkAfterAccount);
        user.accountInfo.referrerId = referrer;
        Assert.Equal(isShown, Invitation.ShouldShow());
    }

    [Theory]
    [InlineData(UserModuleResult.INVALID_DATA, true)]
    [InlineData(UserModuleResult.FACEBOOK_ACCOUNT_ALREADY_INVITED, false)]
    public void A_refused_claim_can_be_tried_again_unless_it_is_final(UserModuleResult refusal, bool stays)
    {
        StartAs(Accounts.RECRUIT).accountInfo.facebookId = "linked";
        // Time 0 lies before the creation of the account, so the offer is valid.
        FollowLink(0);
        Server.Refuse("CLAIM_REFERRAL_REWARD", refusal);
        UIManager.PresentModal(Invitation);
        Stage.Press(LocKey.CLAIM);
        WaitUntil(() => AlertText == Localization.Say(refusal.GetLocKey()));
        Stage.Press(LocKey.OK);
        Stage.StepSeconds(1);
        // After a final refusal the window closes and is not offered again; otherwise both stay
        // possible.
        Assert.Equal((stays, stays), (Invitation.IsOpen(), Invitation.ShouldShow()));
    }

    private void FollowLink(long time)
    {
        PersistentData.SetLong(Variables.REFERRER_ID, Server.Read(Accounts.VETERAN).accountInfo.userId);
        PersistentData.SetLong(Variables.REFERRER_TIMESTAMP, time);
    }
}
