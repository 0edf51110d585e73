namespace EmberAndOath.Client;

/// <summary>Asks to which address the letter for a new password should go. Whoever opened it sends it.</summary>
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
