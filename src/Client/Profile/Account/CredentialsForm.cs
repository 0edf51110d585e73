namespace EmberAndOath.Client;

/// <summary>Fields for an e-mail and a password, with a button. It doesn't check what was typed.</summary>
public sealed class CredentialsForm : Widget
{
    public const float HEIGHT = 2 * (TextField.TALL + AccountForms.GAP) + AccountForms.BUTTON;

    public readonly TextField emailInputField = AccountForms.Email(), passwordInputField = AccountForms.Password();

    public Signal<string, string> OnSubmit = new();

    public CredentialsForm(LocKey buttonText)
    {
        Height = HEIGHT;
        Column form = AccountForms.Form(
            buttonText, () => OnSubmit.Invoke(emailInputField.Text, passwordInputField.Text), emailInputField, passwordInputField);
        form.Place = Place.Fill();
        AddChild(form);
    }
}
