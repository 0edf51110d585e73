/*
 * Finds out whether the Facebook session has to be renewed and carries out the player's answer.
 * _ValidateFBSession has to run to its end first, since ShouldShow just returns the result stored
 * by it. The dialog closes after a successful sign-in or unlinking, or a confirmed sign-out; if a
 * server call fails, it stays open for another choice.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shown if the account's Facebook session has expired: the player can sign in again, unlink Facebook, or sign out.</summary>
public sealed class FBSessionExpiredViewController() : UIModalViewController<FBSessionExpiredView>(FBSessionExpiredView.Build)
{
    private bool shouldShow;

    private static AccountInfo Account => InformationController.Instance.UserInfo.accountInfo;

    public IEnumerator _ValidateFBSession()
    {
        // Cleared first, so that the early exit below can't leave a true from an earlier run.
        shouldShow = false;
        if (!InformationController.Instance.GameData.fbExpiredSessionEnabled || string.IsNullOrEmpty(Account.facebookId))
            yield break;

        // Null means that the answer is still unknown and the token has to be checked. Without
        // Facebook sign-in or without a token the session counts as expired at once, and the wait
        // below has nothing to wait for.
        bool? isValid = PlatformServices.SignIn.Facebook is { AccessToken: not null } ? null : false;
        if (isValid is null)
            SocialNetworkManager.Instance.ValidateAccessToken(answer => isValid = answer);
        yield return Wait.Until(() => isValid is not null);
        shouldShow = isValid == false;
    }

    public bool ShouldShow() => shouldShow;

    public void CloseView() => Close();

    public void SignInWithFacebook() => CallServer(call => SocialNetworkManager.Instance.LoginWithFacebook(identity =>
    {
        if (call.Succeeded(identity is not null, LocKey.ERROR_FACEBOOK))
            Close();
    }));

    public void RemoveFacebook() => CallServer(call => AuthService.UnlinkFacebook(result =>
    {
        if (!call.Succeeded(result))
            return;

        // Repeats the server's change in the local record. With an empty facebookId,
        // _ValidateFBSession ends early and the dialog isn't due again.
        Account.facebookId = null;
        Account.linkRewardGiven = true;
        Close();
    }));

    public void SignOut() => AlertViewController.Instance.Ask(LocKey.SIGN_OUT_CONFIRM, () =>
    {
        SigningOut.Run();
        Close();
    });

    protected override void Connect()
    {
        view.signInButton.onClick += SignInWithFacebook;
        view.removeButton.onClick += () => LinkWay.AskToUnlink(Account, LocKey.SIGN_IN_FACEBOOK, RemoveFacebook);
        view.signOutButton.onClick += SignOut;
    }
}
