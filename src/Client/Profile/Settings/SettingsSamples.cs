/*
 * Puts the settings on a test stage in various states, one for each sample. The samples go through
 * Open, which starts from a practice match, opens the settings and selects a tab; some then change
 * the result further.
 */
namespace EmberAndOath.Client;

internal static class SettingsSamples
{
    [Sample]
    public static void General(TestStage stage) => Open(stage, SettingsTab.GENERAL);

    [Sample]
    public static void GeneralWithEveryButton(TestStage stage)
    {
        SettingsView view = Open(stage, SettingsTab.GENERAL, hasStore: true).view;
        // Must follow Open, which sets the visibility of both buttons from the state of the game.
        view.patchNotesButton.Active = view.chatButton.Active = true;
        Scenes.FindFirst<SettingsGeneralView>()!.personalizedAdsButton.Active = true;
    }

    [Sample]
    public static void Language(TestStage stage)
    {
        // Stored before the page opens, because it reads the volume only then. At 0 the music row
        // shows the symbol SoundOff.
        PersistentData.SetInt(Variables.MUSIC_OPTION, 0);
        Open(stage, SettingsTab.LANGUAGE);
    }

    [Sample]
    public static void LanguageList(TestStage stage)
    {
        Open(stage, SettingsTab.LANGUAGE);
        Scenes.FindFirst<SettingsLanguageAudioView>()!.languageDropDown.Open();
    }

    [Sample]
    public static void Graphics(TestStage stage) => Open(stage, SettingsTab.GRAPHICS);

    [Sample]
    public static void Hotkeys(TestStage stage)
    {
        Open(stage, SettingsTab.HOTKEYS);
        // Leaves the second shortcut waiting for a key.
        Scenes.FindFirst<SettingShortcutView>()!.shortcuts.GetItems()[1].ChangeKey();
    }

    [Sample]
    public static void OtherGames(TestStage stage) => Open(stage, SettingsTab.OTHER_GAMES, hasStore: true);

    [Sample]
    public static void Credits(TestStage stage) => Open(stage, SettingsTab.GENERAL).Present<CreditsViewController>();

    internal static SettingsViewController Open(TestStage stage, SettingsTab tab, bool hasStore = false)
    {
        // Set before the settings open, since the tab for other games is offered only if at least
        // one game has a link by then.
        if (hasStore)
            ServiceSettings.Current = new() { STORE_URL = "https://store.example", LANTERN_APP_ID = "lantern", TIDEWAR_APP_ID = "tidewar" };
        PracticeSamples.Open(stage).OpenSettings();
        SettingsViewController settings = Screens.Get<SettingsViewController>();
        // The position in SettingsPage.ALL is also the index of the tab: LANGUAGE, for example, is
        // 1.
        settings.view.tabs.Tabs[SettingsPage.ALL.ToList().FindIndex(page => page.Tab == tab)].IsOn = true;
        stage.StepSeconds(1);
        return settings;
    }
}
