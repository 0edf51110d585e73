/*
 * Holds the modal and its form, which EmailPasswordLayout.Build assigns.
 */
namespace EmberAndOath.Client;

public sealed class EmailPasswordView : View
{
    public Modal modal = null!;
    public CredentialsForm form = null!;
}
