namespace EmberAndOath.Client;

/// <summary>The form that ties an e-mail account to the player's, and the wait for the letter's link to be opened.</summary>
public sealed class LinkXsollaView : View
{
    public CredentialsForm formGo = null!;
    public Widget waitingGo = null!;
    public Label waitingLabel = null!;

    public Signal<string, string> OnSubmit => formGo.OnSubmit;

    public void Show(Action<string, string> submit)
    {
        Show();
        ShowForm();
        OnSubmit.SetListener(submit);
    }

    public void ShowForm()
    {
        formGo.Active = true;
        waitingGo.Active = false;
    }

    public void ShowWaiting(string text)
    {
        formGo.Active = false;
        waitingGo.Active = true;
        waitingLabel.Text = Localization.Prepare(text);
    }
}
