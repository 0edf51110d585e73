/*
 * Checks the two inputs on this device, and calls AuthService only when they are filled and equal.
 * The answer arrives in OnChanged, which closes the form only after a success.
 */
namespace EmberAndOath.Client;

/// <summary>Sets a new password for the player's e-mail account. Nothing opens it at present.</summary>
public sealed class ChangePasswordViewController() : UIModalViewController<ChangePasswordView>(ChangePasswordLayout.Build)
{
    public override void Open()
    {
        base.Open();
        // Clears what was typed last time, so that no password stays in a reopened form.
        view.passwordInput.Text = view.confirmPasswordInput.Text = "";
    }

    protected override void Connect() => view.OnConfirm += Confirm;

    private void Confirm()
    {
        // Comes first because two empty inputs are equal and would pass the comparison below.
        if (view.passwordInput.Text == "")
            view.passwordInput.Complain(LocKey.ERROR_PASSWORD_EMPTY);
        else if (view.confirmPasswordInput.Text != view.passwordInput.Text)
            view.confirmPasswordInput.Complain(LocKey.ERROR_PASSWORDS_DONT_MATCH);
        else
            AuthService.ChangePassword(view.passwordInput.Text, OnChanged);
    }

    private void OnChanged(AuthServiceResult result)
    {
        if (result == AuthServiceResult.SUCCESS)
            Close();
        // Both outcomes are told; after a failure the form stays open for another try.
        AlertViewController.Instance.Tell(result == AuthServiceResult.SUCCESS ? LocKey.PASSWORD_CHANGED : result.GetLocKey());
    }
}
