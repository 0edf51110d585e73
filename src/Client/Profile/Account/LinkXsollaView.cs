namespace EmberAndOath.Client;

/// <summary>The form to link an e-mail account, then a note that the game waits for the player to confirm the e-mail.</summary>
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
