/*
 * Builds the modal with a single e-mail field, and stores that field in the view, whose Submit
 * reads it.
 */
namespace EmberAndOath.Client;

internal static class ResetPasswordLayout
{
    public static Modal Build(ResetPasswordView view)
    {
        view.resetPasswordEmailInputField = AccountForms.Email();
        return AccountForms.Modal(view, LocKey.RESET_PASSWORD,
            AccountForms.Form(LocKey.RESET_PASSWORD, view.Submit, view.resetPasswordEmailInputField));
    }
}
