/*
 * Builds the dialog that explains personalized advertisements. Build also stores the button in the
 * view, where the controller's Connect expects it. The dialog can't be closed otherwise, so that
 * button has to lead on.
 */
namespace EmberAndOath.Client;

internal static class PersonalizedAdsLayout
{
    public static Modal Build(PersonalizedAdsView view) => new(view)
    {
        Title = Localization.Say(LocKey.PERSONALIZED_ADS_TITLE),
        CanClose = false,
        Content =
        [
            new Caption { Text = Localization.Say(LocKey.PERSONALIZED_ADS_SUBTITLE), Format = TextStyle.MESSAGE.Centred.In(Palette.VALUE) },
            new Caption { Text = Localization.Say(LocKey.PERSONALIZED_ADS_CONTENT), Format = TextStyle.MESSAGE.Centred },
            view.continueButton = new EmberButton { Text = Localization.Say(LocKey.CONTINUE), Width = 720, Height = 168 },
        ],
    };
}
