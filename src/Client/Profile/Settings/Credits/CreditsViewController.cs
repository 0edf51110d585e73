namespace EmberAndOath.Client;

/// <summary>Who made the pictures, sounds, fonts and libraries that aren't ours, as their licences ask.</summary>
public sealed class CreditsViewController() : UIModalViewController<CreditsView>(CreditsView.Build)
{
    public override void Open()
    {
        base.Open();
        view.list.ScrollToStart();
    }

    protected override void Connect() => view.Fill(CreditsText.Read());
}
