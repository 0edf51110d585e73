/*
 * Defines the tabs of the settings in one list. SettingsLayout makes the side tabs from it,
 * SettingsViewController the page controllers, and SettingsTabBarController looks up positions in
 * it, so an entry's index is the same in all three. To add a tab, it needs a value in SettingsTab
 * and an entry here.
 */
namespace EmberAndOath.Client;

/// <summary>A tab of the settings: its text and symbol, its page, and when it is offered.</summary>
public sealed record SettingsPage(SettingsTab Tab, LocKey Text, string Symbol, Func<UIViewController> Create)
{
    /// <summary>In the order of the tabs.</summary>
    public static readonly IReadOnlyList<SettingsPage> ALL =
    [
        new(SettingsTab.GENERAL, LocKey.SETTINGS_TAB_GENERAL, "Sliders", () => new SettingsGeneralViewController()),
        new(SettingsTab.LANGUAGE, LocKey.SETTINGS_TAB_LANGUAGE, "Music", () => new SettingsLanguageAudioViewController()),
        new(SettingsTab.GRAPHICS, LocKey.SETTINGS_TAB_GRAPHICS, "Eye", () => new SettingsGraphicsViewController()),
        new(SettingsTab.HOTKEYS, LocKey.HOTKEYS, "Keyboard", () => new SettingShortcutViewController()),
        new(SettingsTab.ACCOUNT, LocKey.SETTINGS_TAB_ACCOUNT, "User", () => new SettingsAccountViewController())
        {
            IsEnabled = () => InformationController.Instance.Initialized,
        },
        new(SettingsTab.OTHER_GAMES, LocKey.OTHER_GAMES, "Dice", () => new SettingsOtherGamesViewController())
        {
            IsEnabled = () => OtherGame.ALL.Any(game => game.HasLink),
        },
    ];

    /// <summary>
    /// Asked again whenever the settings open, so a tab can appear or vanish between two openings.
    /// Entries that don't set it are always offered.
    /// </summary>
    public Func<bool> IsEnabled { get; init; } = () => true;
}
