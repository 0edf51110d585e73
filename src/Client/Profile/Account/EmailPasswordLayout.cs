/*
 * Builds the modal around one credentials form and stores both in the view.
 */
namespace EmberAndOath.Client;

internal static class EmailPasswordLayout
{
    public static Modal Build(EmailPasswordView view) =>
        view.modal = AccountForms.Modal(view, LocKey.LINK_ACCOUNT_HEADER, view.form = new CredentialsForm(LocKey.CONFIRM));
}
