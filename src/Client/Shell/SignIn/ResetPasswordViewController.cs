namespace EmberAndOath.Client;

/// <summary>
/// Asks for the e-mail address of an account whose password is to be reset. The controller that opened it sends the request.
/// </summary>
public sealed class ResetPasswordViewController : UIModalViewController<ResetPasswordView>
{
    public Signal<string> OnResetPassword = new();

    public ResetPasswordViewController() : base(ResetPasswordLayout.Build) => destroyOnSceneChange = true;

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
