/*
 * Ties the switches, the frame rate and the advertising choice to the stored settings. The
 * Switches table pairs each row with its value and its change method: Connect uses the methods to
 * subscribe, and Open uses the values to refresh the rows. A change is stored at once, and three
 * of the change methods then raise an event.
 */
using static EmberAndOath.Client.SettingsController;

namespace EmberAndOath.Client;

/// <summary>
/// The tab with the settings of the map, the camera and the match. Some changes raise an event, because a running match reads these
/// settings only once.
/// </summary>
public sealed class SettingsGeneralViewController() : UIViewController<SettingsGeneralView>(SettingsGeneralLayout.Build)
{
    /// <summary>
    /// Built anew at each access, so Open gets the current values. A new switch needs an entry
    /// here, or it is neither shown correctly nor stored.
    /// </summary>
    private (SwitchRow Row, bool IsOn, Action<bool> Change)[] Switches =>
    [
        (view.territoryNames, ShowTerritoryNames, ChangeShowTerritoryNames),
        (view.mapStyle, NewMapStyle, ChangeMapStyle),
        (view.darkUnselectableTerritories, DarkUnselectableTerritories, ChangeDarkUnselectableTerritories),
        (view.actionAutofocus, ActionAutofocus, ChangeActionAutofocus),
        (view.selectionAutofocus, SelectionAutofocus, ChangeSelectionAutofocus),
        (view.newInGameUI, NewInGameUI, ChangeNewInGameUI),
        (view.roundActionList, ShowRoundActionList, ChangeShowRoundActionList),
        (view.gameAssistance, GameAssistance, ChangeGameAssistance),
        (view.startTurnAnimation, StartTurnAnimation, ChangeStartTurnAnimation),
    ];

    public override void Open()
    {
        base.Open();
        // Without a scene controller the player counts as outside a match, and the switch stays
        // usable.
        bool isInMatch = ChangeSceneController.Instance?.MainScene == Constants.GAME_SCENE;
        view.newInGameUI.Interactable = !isInMatch;   // a running match can't change its layout
        view.newInGameUI.toggle.Interactable = !isInMatch;
        // Set silently, so that showing a stored value isn't taken for a change by the player.
        foreach ((SwitchRow row, bool isOn, _) in Switches)
            row.toggle.SetSilently(isOn);
        view.ShowFramerate(TargetFramerate);
        view.personalizedAdsButton.Active = AdController.Instance.ArePrivacyOptionsRequired;
    }

    protected override void Connect()
    {
        foreach ((SwitchRow row, _, Action<bool> change) in Switches)
            row.toggle.onValueChanged += change;
        // The drop-down reports an index, not a rate: choice 0 becomes 30 before it is stored.
        view.framerateDropDown.onValueChanged += choice => ChangeTargetFramerate(SettingsGeneralView.FramerateOf(choice));
        view.personalizedAdsButton.onClick += ShowPersonalizedAds;
    }

    private static void ShowPersonalizedAds() => AdController.Instance.ShowPrivacy();

    private static void ChangeShowTerritoryNames(bool isOn) => ShowTerritoryNames = isOn;

    /// <summary>
    /// The setting is stored before the event, so a listener that reads it finds the new value.
    /// </summary>
    private static void ChangeMapStyle(bool isOn)
    {
        NewMapStyle = isOn;
        EventsManager.Instance.OnMapStyleChanged.Invoke(isOn);
    }

    private static void ChangeDarkUnselectableTerritories(bool isOn)
    {
        DarkUnselectableTerritories = isOn;
        EventsManager.Instance.OnDarkUnselectableTerritoriesChanged.Invoke(isOn);
    }

    private static void ChangeActionAutofocus(bool isOn)
    {
        ActionAutofocus = isOn;
        EventsManager.Instance.OnActionAutofocusChanged.Invoke(isOn);
    }

    /// <summary>
    /// Raises no event, unlike the other autofocus setting.
    /// </summary>
    private static void ChangeSelectionAutofocus(bool isOn) => SelectionAutofocus = isOn;

    private static void ChangeNewInGameUI(bool isOn) => NewInGameUI = isOn;

    private static void ChangeShowRoundActionList(bool isOn) => ShowRoundActionList = isOn;

    private static void ChangeGameAssistance(bool isOn) => GameAssistance = isOn;

    private static void ChangeStartTurnAnimation(bool isOn) => StartTurnAnimation = isOn;

    /// <summary>
    /// Shows the rate first, so the description below the drop-down changes with the choice.
    /// </summary>
    private void ChangeTargetFramerate(int framerate)
    {
        view.ShowFramerate(framerate);
        TargetFramerate = framerate;
    }
}
