/*
 * Builds the form for a new password and, while doing so, stores both inputs in the view, whose
 * fields are null until then.
 */
namespace EmberAndOath.Client;

internal static class ChangePasswordLayout
{
    public static Modal Build(ChangePasswordView view) => AccountForms.Modal(view, LocKey.CHANGE_PASSWORD,
        AccountForms.Form(LocKey.CONFIRM, () => view.OnConfirm.Invoke(),
            view.passwordInput = AccountForms.Password(),
            view.confirmPasswordInput = AccountForms.Password(LocKey.CONFIRM_PASSWORD)));
}
