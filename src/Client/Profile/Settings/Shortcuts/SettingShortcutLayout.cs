/*
 * Builds the shortcuts page, whose rows come from a pool that calls the view's BuildItem. The
 * remark stays empty until UpdateUI sets it.
 */
using static EmberAndOath.Client.SettingsLayout;

namespace EmberAndOath.Client;

public static class SettingShortcutLayout
{
    public static Page Build(SettingShortcutView view) => ShortPage(view, "Settings_Keys", StageTone.OCHRE,
        Heading(LocKey.HOTKEYS),
        new Column { Spacing = SettingRow.GAP, Across = Align.STRETCH }.Pool(out view.shortcuts, view.BuildItem),
        view.remark = Remark());
}
