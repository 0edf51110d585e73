/*
 * Limits the advertisement by install age, number of openings and a stored date. ShouldShow checks
 * them in that order, and Open raises the count and moves the date on. The visit button opens the
 * configured address and doesn't close the pop-up itself.
 */
namespace EmberAndOath.Client;

/// <summary>Advertises the desktop edition every few days, four times in total. It isn't shown if no address is configured.</summary>
public sealed class PcVersionPopUpViewController() : UIModalViewController<PcVersionPopUpView>(PcVersionPopUpView.Build), IHomePopUp
{
    private const float SETTLING_DAYS = 2;

    private readonly StoredDate next = new(Variables.NEXT_PC_VERSION_POPUP);

    private static int Count => PersistentData.GetInt(Variables.PC_VERSION_POPUP_COUNT, 0);

    private static string Address => ServiceSettings.Current.DESKTOP_EDITION_URL;

    public bool ShouldShow()
    {
        if (InformationController.SignedInUser is not { } user || Address.Length == 0)
            return false;
        if (user.activityInfo.GetDaysAfterInstall() < SETTLING_DAYS)
            return ShowRule.Skip("Skip Pc Version Pop Up: (new user)");

        // Now isn't ahead, so the first showing needs no further wait.
        next.SetToNowIfMissing();
        // A count equal to the limit still passes, so a limit of 3 allows openings at counts 0, 1,
        // 2 and 3.
        return Count > Constants.MAX_PC_VERSION_POPUPS ? ShowRule.Skip("Skip Pc Version Pop Up: max count")
            : !next.IsAhead || ShowRule.Skip("Skip Pc Version Pop Up: (time)");
    }

    public override void Open()
    {
        base.Open();
        PersistentData.SetInt(Variables.PC_VERSION_POPUP_COUNT, Count + 1);
        next.SetFromNow(TimeSpan.FromDays(Constants.PC_VERSION_POPUP_DELAY_D));
    }

    protected override void Connect() => view.visitButton.onClick += () => PlatformServices.Browser.Open(Address);
}
