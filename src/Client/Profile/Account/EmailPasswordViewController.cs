/*
 * Show stores the callback, presents the modal and adapts it to the link mode. The form's submit
 * signal leads to Confirm, which either complains at one field or closes the modal and hands over
 * both texts.
 */
namespace EmberAndOath.Client;

public enum LinkMode { LINK_ACCOUNT = 0, CHANGE_ACCOUNT = 1 }

/// <summary>Asks for an e-mail and a password, and calls back with them when it has closed. Nothing opens it at present.</summary>
public sealed class EmailPasswordViewController() : UIModalViewController<EmailPasswordView>(EmailPasswordLayout.Build)
{
    private Action<string, string>? callback;

    public void Show(UIViewController parent, LinkMode linkMode, Action<string, string> callback)
    {
        this.callback = callback;
        parent.Present(this);
        // Replaces the title from the layout on each showing, because one controller serves both
        // modes.
        view.modal.Title = Localization.Say(linkMode == LinkMode.LINK_ACCOUNT ? LocKey.LINK_ACCOUNT_HEADER : LocKey.CHANGE_ACCOUNT_HEADER);
        view.form.passwordInputField.Text = "";
    }

    protected override void Connect() => view.form.OnSubmit += Confirm;

    private void Confirm(string email, string password)
    {
        // The address is checked first, so if both fields are bad, only the address gets a
        // complaint.
        if (!StringUtils.IsValidEmail(email))
            view.form.emailInputField.Complain(LocKey.ERROR_INVALID_EMAIL);
        else if (password == "")
            view.form.passwordInputField.Complain(LocKey.ERROR_PASSWORD_EMPTY);
        else
            Close(() => callback?.Invoke(email, password));
    }
}
