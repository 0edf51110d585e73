/*
 * Offers three answers to an expired Facebook session, signing in as one group and unlinking and
 * signing out as another. The static Build fills the inherited notice and returns its frame, so
 * that the controller can use it as its layout function.
 */
namespace EmberAndOath.Client;

public sealed class FBSessionExpiredView : NoticeView
{
    public EmberButton signInButton = Answer(LocKey.CONTINUE_WITH_FACEBOOK);
    public EmberButton removeButton = Answer(LocKey.FACEBOOK_UNLINK, ButtonKind.IRON), signOutButton = Answer(LocKey.SIGN_OUT, ButtonKind.WAX);

    public static Modal Build(FBSessionExpiredView view)
    {
        view.signInButton.Width = 1500;
        view.Build(LocKey.FACEBOOK_SESSION_EXPIRED, StageTone.BLUE, Emblem("Key"),
            Answers(view.signInButton), Answers(view.removeButton, view.signOutButton));
        view.contentLabel.Text = Localization.Say(LocKey.FACEBOOK_SESSION_EXPIRED_DESCRIPTION);
        return view.frame;
    }
}
