/*
 * Links layout and controller: the one sets the inputs and raises OnConfirm, the other listens.
 */
namespace EmberAndOath.Client;

public sealed class ChangePasswordView : View
{
    public TextField passwordInput = null!, confirmPasswordInput = null!;
    public Signal OnConfirm = new();
}
