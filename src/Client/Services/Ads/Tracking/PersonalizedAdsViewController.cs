namespace EmberAndOath.Client;

/// <summary>Explains the system's question whether advertisers may follow the player, before the system asks it.</summary>
public sealed class PersonalizedAdsViewController() : UIModalViewController<PersonalizedAdsView>(PersonalizedAdsLayout.Build)
{
    /// <summary>The system of this edition has no such question.</summary>
    public bool ShouldShow() => false;

    public void ButtonClick_Continue() => CallServer(call =>
    {
        if (!ServiceCall.Try(() => PlatformServices.Advertising.RequestTrackingPermission(() => MainThread.Post(Finish))))
            Finish();

        void Finish()
        {
            call.End();
            Close();
        }
    });

    protected override void Connect() => view.continueButton.onClick += ButtonClick_Continue;
}
