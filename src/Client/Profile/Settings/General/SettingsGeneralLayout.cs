/*
 * Lays out the general settings in two halves: map, camera and the advertising choice in one,
 * battle and frame rate in the other. Build assigns the switches, the drop-down and the button to
 * the view's fields while it places them, and the controller later connects them and sets their
 * values.
 */
using static EmberAndOath.Client.SettingsLayout;

namespace EmberAndOath.Client;

public static class SettingsGeneralLayout
{
    /// <summary>
    /// The order of the frame rate choices is a rule: 30 must stay first and 60 second, because
    /// SettingsGeneralView translates between rate and index by that order. The remark below the
    /// drop-down gets its text from ShowFramerate.
    /// </summary>
    public static Page Build(SettingsGeneralView view) => new(view)
    {
        Children =
        [
            new Row
            {
                Place = Place.Fill(), Spacing = 72, Across = Align.STRETCH,
                Children =
                [
                    Half(
                        Heading(LocKey.MAP),
                        view.territoryNames = new(LocKey.SETTINGS_SHOW_TERRITORY_NAMES),
                        view.mapStyle = new(LocKey.SETTINGS_NEW_MAP_STYLE),
                        view.darkUnselectableTerritories = new(LocKey.SETTINGS_DARK_UNSELECTABLE_TERRITORIES),
                        Break(),
                        Heading(LocKey.SETTINGS_CAMERA),
                        view.actionAutofocus = new(LocKey.SETTINGS_FOLLOW_CAMERA),
                        view.selectionAutofocus = new(LocKey.SETTINGS_TOOLS_MOVE_CAMERA),
                        Break(),
                        view.personalizedAdsButton = new EmberButton
                        {
                            Kind = ButtonKind.IRON, Text = Localization.Say(LocKey.PERSONALIZED_ADS), Height = 120,
                        }),
                    Half(
                        Heading(LocKey.BATTLE),
                        view.newInGameUI = new(LocKey.GAME_SETTINGS_NEW_IN_GAME_UI),
                        view.roundActionList = new(LocKey.SETTINGS_SHOW_ROUND_ACTION_LIST),
                        view.gameAssistance = new(LocKey.SETTINGS_GAME_ASSISTANCE),
                        view.startTurnAnimation = new(LocKey.SETTINGS_ANNOUNCE_ROUNDS),
                        Break(),
                        Heading(LocKey.SETTINGS_TARGET_FRAMERATE),
                        view.framerateDropDown = new DropDown
                        {
                            Height = 116,
                            Choices = [new(Localization.Say(LocKey.SETTINGS_FRAMERATE_30)), new(Localization.Say(LocKey.SETTINGS_FRAMERATE_60))],
                        },
                        view.framerateDescription = Remark()),
                ],
            },
        ],
    };

    /// <summary>
    /// Both halves start from width 0 and grow by 1, so they become equally wide whatever they
    /// contain.
    /// </summary>
    private static Column Half(params Widget[] rows) =>
        new() { Width = 0, Grow = 1, Spacing = SettingRow.GAP, Across = Align.STRETCH, Children = rows };
}
