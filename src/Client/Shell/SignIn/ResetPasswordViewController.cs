namespace EmberAndOath.Client;

/// <summary>
/// Asks for the e-mail address of an account whose password is to be reset. The controller that opened it sends the request.
/// </summary>
public sealed class ResetPasswordViewController() : UIModalViewController<ResetPasswordView>(ResetPasswordLayout.Build)
{
    public Signal<string> OnResetPassword = new();

    public override void Open()
    {
        base.Open();
        view.Show(ResetPassword);
    }

    public void ResetPassword(string email)
    {
        OnResetPassword.Invoke(email);
        HandleNavigationBack();
    }
}
