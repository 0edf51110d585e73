namespace EmberAndOath.Client;

/// <summary>Names the authors of the pictures, sounds, fonts and libraries by others, as their licences demand.</summary>
public sealed class CreditsViewController() : UIModalViewController<CreditsView>(CreditsView.Build)
{
    public override void Open()
    {
        base.Open();
        view.list.ScrollToStart();
    }

    protected override void Connect() => view.Fill(CreditsText.Read());
}
