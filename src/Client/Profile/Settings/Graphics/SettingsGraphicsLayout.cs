/*
 * Lays out the window settings as a short page with selectors for screen mode and resolution and a
 * switch for the borderless window, assigning each to the view's fields for the controller to
 * connect.
 */
using static EmberAndOath.Client.SettingsLayout;

namespace EmberAndOath.Client;

public static class SettingsGraphicsLayout
{
    private const float ROW = SettingRow.TALL, SELECTOR = 860;

    public static Page Build(SettingsGraphicsView view) => ShortPage(view, "Settings_Window", StageTone.BLUE,
        Heading(LocKey.SETTINGS_TAB_GRAPHICS),
        new SettingRow(LocKey.GRAPHICS_SETTINGS_SCREEN, view.screenSelector = new Selector { Width = SELECTOR }) { Height = ROW },
        new SettingRow(LocKey.GRAPHICS_SETTINGS_RESOLUTION, view.resolutionSelector = new Selector { Width = SELECTOR }) { Height = ROW },
        view.borderless = new SwitchRow(LocKey.GRAPHICS_SETTINGS_BORDERLESS) { Height = ROW });
}
