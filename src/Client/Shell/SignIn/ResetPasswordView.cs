/*
 * Hands the typed e-mail address to the listener given to Show, which also clears the previous
 * address. An empty field sends nothing.
 */
namespace EmberAndOath.Client;

public sealed class ResetPasswordView : View
{
    public TextField resetPasswordEmailInputField = null!;
    public Signal<string> OnResetPassword = new();

    public void Show(Action<string> resetPassword)
    {
        resetPasswordEmailInputField.Text = "";
        OnResetPassword.SetListener(resetPassword);
    }

    public void Submit()
    {
        if (resetPasswordEmailInputField.Text is { Length: > 0 } email)
            OnResetPassword.Invoke(email);
    }
}
