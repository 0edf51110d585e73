namespace EmberAndOath.Client;

/// <summary>Explains personalized advertisements before the operating system asks whether the player may be tracked for them.</summary>
public sealed class PersonalizedAdsViewController() : UIModalViewController<PersonalizedAdsView>(PersonalizedAdsLayout.Build)
{
    /// <summary>The operating systems of this edition don't ask for this permission.</summary>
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
