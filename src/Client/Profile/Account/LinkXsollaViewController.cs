/*
 * Runs a chain of callbacks in which each step starts the next. The form's submit calls Register,
 * which fetches link data from the server and passes it to the Xsolla registration. The chain then
 * rests until an EMAIL_CONFIRMED message arrives, and HandleMessage resumes it with the stored
 * credentials through Link and LinkWithServer. An address that is already in use skips the wait
 * and goes straight to Link. A failed registration, sign-in or link brings the form back.
 */
using static EmberAndOath.Client.SocialNetworkManager;

namespace EmberAndOath.Client;

/// <summary>
/// Links an e-mail account to the player's account: registers it, waits until the player has confirmed the e-mail, signs in and links
/// it. The address and the password are kept in memory until then, or until the menu's scene ends.
/// </summary>
public sealed class LinkXsollaViewController() : UIModalViewController<LinkXsollaView>(LinkXsollaLayout.Build), IMessageConsumer
{
    /// <summary>
    /// The button to refresh after a successful link. LinkAccountButton sets it before it presents
    /// this modal.
    /// </summary>
    public LinkAccountButton? xsollaLinkAccountButton;

    /// <summary>
    /// A confirmation message counts only while this is set. Register fills it before the server
    /// has answered, and a failed attempt leaves it in place.
    /// </summary>
    private (string Email, string Password)? credentials;

    public override void Open()
    {
        base.Open();
        // Drops what an earlier attempt left, so that a confirmation for it no longer starts a
        // link.
        Forget();
        view.Show(Register);
    }

    public bool CanHandleMessage(GameMessageType type) => type == GameMessageType.EMAIL_CONFIRMED;

    public void HandleMessage(Message message)
    {
        // Null after a successful link or a fresh opening, so a late or repeated message does
        // nothing.
        if (credentials is not var (email, password))
            return;

        view.ShowWaiting("");
        Link(email, password);
    }

    public void Register(string email, string password)
    {
        credentials = (email, password);
        CallServer(call => AuthService.GetXsollaLinkData((result, linkData) =>
        {
            // Only a failure is handed to Succeeded here. On success the call stays open until the
            // Xsolla registration has answered too, and End closes it there.
            if (result != AuthServiceResult.SUCCESS)
            {
                call.Succeeded(result);
                return;
            }
            SocialNetworkManager.Instance.RegisterWithXsolla(email, password, linkData, error =>
            {
                call.End();
                // The answer can arrive after the controller is destroyed, when the view must no
                // longer be touched. The call is ended first in either case.
                if (!IsDestroyed)
                    OnRegistered(error, email, password);
            });
        }));
    }

    public void Link(string email, string password) =>
        CallServer(call => SocialNetworkManager.Instance.LoginWithXsolla(email, password, (error, accessToken) =>
        {
            call.End();
            if (IsDestroyed)
                return;

            if (error == XsollaErrorCode.NONE)
                LinkWithServer(email, accessToken!);
            else
                Complain(error);
        }));

    protected override void Update() => WebSocketManager.ProcessMessages(this);

    protected override void OnDestroy()
    {
        credentials = null;
        base.OnDestroy();
    }

    /// <summary>
    /// An address in use isn't treated as an error: the sign-in that follows decides whether the
    /// password fits it.
    /// </summary>
    private void OnRegistered(XsollaErrorCode error, string email, string password)
    {
        if (error == XsollaErrorCode.NONE)
            view.ShowWaiting(Localization.Fill(LocKey.XSOLLA_CONFIRM_ACCOUNT, PlayerText.Quote(email)));
        else if (error == XsollaErrorCode.EMAIL_IN_USE)
            Link(email, password);
        else
            Complain(error);
    }

    private void LinkWithServer(string email, string accessToken) => CallServer(call => AuthService.LinkWithXsolla(accessToken, (result, _) =>
    {
        if (!call.Succeeded(result))
        {
            view.ShowForm();
            return;
        }
        // Must come before UpdateLinked, which reads this field to decide whether the ribbon
        // shows. If nobody is signed in, the assignment is skipped.
        InformationController.SignedInUser?.accountInfo.xsollaEmail = email;
        Forget();
        if (xsollaLinkAccountButton != null)
            xsollaLinkAccountButton.UpdateLinked();
        if (call.IsWanted)
            Close();
    }));

    private void Complain(XsollaErrorCode error)
    {
        view.ShowForm();
        if (error != XsollaErrorCode.UNKNOWN_ERROR)   // the service has shown this error itself, with its code
            AlertViewController.Instance.Tell(GetXsollaErrorLockey(error));
    }

    private void Forget()
    {
        credentials = null;
        view.formGo.emailInputField.Text = view.formGo.passwordInputField.Text = "";
    }
}
