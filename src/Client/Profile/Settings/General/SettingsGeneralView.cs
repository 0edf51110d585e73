/*
 * Holds the widgets of the general settings and translates between the drop-down's index and a
 * frame rate.
 */
namespace EmberAndOath.Client;

public sealed class SettingsGeneralView : View
{
    public const int CALM_FRAMERATE = 30, FULL_FRAMERATE = 60;

    public SwitchRow territoryNames = null!, mapStyle = null!, darkUnselectableTerritories = null!;
    public SwitchRow actionAutofocus = null!, selectionAutofocus = null!;
    public SwitchRow newInGameUI = null!, roundActionList = null!, gameAssistance = null!, startTurnAnimation = null!;
    public DropDown framerateDropDown = null!;
    public Caption framerateDescription = null!;
    public EmberButton personalizedAdsButton = null!;

    /// <summary>
    /// The reverse of ShowFramerate: 0 gives 30, and 1 gives 60.
    /// </summary>
    public static int FramerateOf(int choice) => choice == 0 ? CALM_FRAMERATE : FULL_FRAMERATE;

    public void ShowFramerate(int framerate)
    {
        // Anything but 30 counts as the full rate, so a stored 120 would appear as choice 1.
        bool isCalm = framerate == CALM_FRAMERATE;
        framerateDescription.Text = Localization.Say(isCalm ? LocKey.SETTINGS_FRAMERATE_DESCRIPTION_30 : LocKey.SETTINGS_FRAMERATE_DESCRIPTION_60);
        framerateDropDown.Value = isCalm ? 0 : 1;
    }
}
