namespace EmberAndOath.Client;

/// <summary>E-mail, password, and the button that hands both on as they were typed.</summary>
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
