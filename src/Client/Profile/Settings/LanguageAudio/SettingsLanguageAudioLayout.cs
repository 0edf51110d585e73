/*
 * Builds the settings page for the language and the two volumes. Build assigns each control to a
 * field of the view while it creates the tree, so the view's fields are usable only after it has
 * run. The controller then fills them through UpdateUI.
 */
using static EmberAndOath.Client.SettingsLayout;

namespace EmberAndOath.Client;

public static class SettingsLanguageAudioLayout
{
    /// <summary>
    /// The view selects a language by its number, (int)language, so the names in
    /// LANGUAGE_NAME_LOCALIZED must stand in the order of the Language values.
    /// </summary>
    public static Page Build(SettingsLanguageAudioView view) => ShortPage(view, "Settings_Sound", StageTone.TEAL,
        Heading(LocKey.SETTINGS_LANGUAGE),
        view.languageDropDown = new DropDown
        {
            Height = 140, Choices = [.. Localization.GetStrings(LocKey.LANGUAGE_NAME_LOCALIZED)!.Values.Select(Offer)],
        },
        view.lockedRemark = Remark(Localization.Say(LocKey.SETTINGS_LANGUAGE_IN_MENU)),
        Break(),
        Heading(LocKey.SETTINGS_TAB_AUDIO),
        view.music = new VolumeRow(LocKey.SETTINGS_MUSIC),
        view.effects = new VolumeRow(LocKey.SETTINGS_SFX));

    // Each language is written in its own direction, which may differ from the direction of the labels.
    private static Choice Offer(string name) => new(Localization.SelectedLanguageDirection == LanguageDirection.RightToLeft
        ? Localization.Prepare(name)
        : RightToLeftText.ArrangeForLeftToRight(name));
}
