/*
 * Works the settings screen and the keyboard shortcuts on a stage of its own, which xUnit creates
 * anew for each test case along with the class. Tests open a tab, press rows or keys, and then
 * look at the screen, the raised events and the stored values. PersistentData.Initialize is called
 * before stored values are read back, so that they come from storage and not from memory. Dispose
 * ends each test by checking that the stage recorded no errors.
 */
namespace EmberAndOath.Client.Tests;

public sealed class SettingsScreenTests : IDisposable
{
    private readonly TestStage stage = new();

    /// <summary>
    /// The errors are copied while the stage still exists and checked after it is disposed, so a
    /// failing check cannot leave the stage behind.
    /// </summary>
    public void Dispose()
    {
        string[] errors = [.. stage.Errors];
        stage.Dispose();
        Assert.Empty(errors);
    }

    /// <summary>
    /// The number is the stored value after one click and so the opposite of the default: 0 belongs
    /// to a setting that starts switched on. The last argument tells whether the change is also
    /// announced by an event.
    /// </summary>
    [Theory]
    [InlineData(LocKey.SETTINGS_SHOW_TERRITORY_NAMES, "SHOW_TERRITORY_NAMES", 0, false)]
    [InlineData(LocKey.SETTINGS_NEW_MAP_STYLE, "NEW_MAP_STYLE", 0, true)]
    [InlineData(LocKey.SETTINGS_DARK_UNSELECTABLE_TERRITORIES, "DARK_UNSELECTABLE_TERRITORIES", 1, true)]
    [InlineData(LocKey.SETTINGS_FOLLOW_CAMERA, "FOLLOW_CAM", 1, true)]
    [InlineData(LocKey.SETTINGS_TOOLS_MOVE_CAMERA, "SELECTION_AUTOFOCUS", 0, false)]
    [InlineData(LocKey.SETTINGS_SHOW_ROUND_ACTION_LIST, "SHOW_ROUND_ACTION_LIST", 1, false)]
    [InlineData(LocKey.SETTINGS_GAME_ASSISTANCE, "GAME_ASSISTANCE", 1, false)]
    [InlineData(LocKey.SETTINGS_ANNOUNCE_ROUNDS, "START_TURN_ANIMATION", 0, false)]
    public void A_click_on_a_row_flips_its_setting_on_the_disk(LocKey row, string key, int flipped, bool isAnnounced)
    {
        SettingsSamples.Open(stage, SettingsTab.GENERAL);
        Assert.False(PersistentData.HasKey(key));
        List<bool> heard = [];
        EventsManager events = EventsManager.Instance;
        // All three events write to one list, so a wrong event or a second one makes it differ
        // from the single expected value.
        events.OnMapStyleChanged += heard.Add;
        events.OnActionAutofocusChanged += heard.Add;
        events.OnDarkUnselectableTerritoriesChanged += heard.Add;

        stage.Press(row);

        PersistentData.Initialize();
        // The fallback -1 differs from both 0 and 1, so a value that was not written cannot pass
        // for either.
        Assert.Equal(flipped, PersistentData.GetInt(key, -1));
        Assert.Equal(isAnnounced ? [flipped == 1] : [], heard);
    }

    [Fact]
    public void An_odd_frame_rate_shows_as_the_full_one_and_the_description_follows_the_choice()
    {
        // 45 is not among the choices, so the screen must fall back to showing 60.
        SettingsController.TargetFramerate = 45;
        SettingsSamples.Open(stage, SettingsTab.GENERAL);
        stage.Read(LocKey.SETTINGS_FRAMERATE_DESCRIPTION_60);

        stage.Choose(stage.See<SettingsGeneralView>().framerateDropDown, LocKey.SETTINGS_FRAMERATE_30);

        stage.Read(LocKey.SETTINGS_FRAMERATE_DESCRIPTION_30);
        Assert.Equal((30, 30), (SettingsController.TargetFramerate, Screen.TargetFrameRate));
    }

    [Fact]
    public void Only_games_with_an_address_are_offered_and_without_any_there_is_no_tab()
    {
        var browser = new List<Uri>();
        // Links land in the list instead of opening a real browser.
        PlatformServices.Browser = new SystemBrowser(browser.Add);
        SettingsViewController settings = SettingsSamples.Open(stage, SettingsTab.GENERAL);
        Assert.False(Eyes.Shows(Localization.Say(LocKey.OTHER_GAMES)));

        settings.Close();
        // The settings must be gone before they are opened again, since the tab is expected only
        // on the screen opened with the new addresses.
        stage.SeeNo<SettingsView>();
        ServiceSettings.Current = new() { STORE_URL = "https://store.example", TIDEWAR_APP_ID = "tide" };
        stage.Press<OfflineHomeView>(home => home.settingsButton);
        stage.Press(LocKey.OTHER_GAMES);
        stage.Press(LocKey.OTHER_GAMES_VIEW);

        Assert.Single(Eyes.All<OtherGameTile>());
        // The inner = and & are escaped as %3D and %26, so the whole referrer stays one parameter
        // of the link.
        Assert.Equal("https://store.example/store/apps/details?id=tide&referrer=utm_source%3Dironmarch%26utm_medium%3Dcrosspromo_settings",
            Assert.Single(browser).AbsoluteUri);
    }

    [Theory]
    [InlineData(Key.X, "X")]
    [InlineData(Key.CHARACTER + 'ö', "Ö")]
    [InlineData(Key.CHARACTER + '#', "#")]
    public void A_capture_passes_over_used_keys_and_saves_the_first_free_one(Key free, string name)
    {
        SettingsSamples.Open(stage, SettingsTab.HOTKEYS);
        int opened = 0;
        HotkeysController.Instance.OnOpenEmojis += () => opened++;
        // The button is labelled with the current key of the emotes shortcut; pressing it starts
        // the capture.
        stage.Press("C");

        // Tab, O and C already belong to shortcuts, and Shift is passed over as well. The prompt
        // must still be there after all four.
        foreach (Key key in (Key[])[Key.TAB, Key.O, Key.C, Key.SHIFT])
            stage.Press(key);
        stage.Read(LocKey.HOTKEY_PRESS_ANY_KEY);
        stage.Press(free);

        Assert.Equal(0, opened);
        Assert.Single(Eyes.Clickables(name));
        PersistentData.Initialize();
        Assert.Equal(name, PersistentData.GetString("SHORTCUT_OPEN_EMOJIS", null));
        // The old key must be dead and the new one alive, so both presses together open the emotes
        // once.
        stage.Press(Key.C);
        stage.Press(free);
        Assert.Equal(1, opened);
    }

    [Theory]
    [InlineData("escape", true)]
    [InlineData("other tab", true)]
    [InlineData("close button", false)]
    public void A_capture_can_be_left_and_the_old_key_works_again(string way, bool staysOpen)
    {
        SettingsViewController settings = SettingsSamples.Open(stage, SettingsTab.HOTKEYS);
        int opened = 0;
        HotkeysController.Instance.OnOpenEmojis += () => opened++;
        stage.Press("C");

        if (way == "escape")
            stage.Press(Key.ESCAPE);
        else if (way == "other tab")
            stage.Press(LocKey.SETTINGS_TAB_GENERAL);
        else
            stage.Press<ModalPanel>(panel => panel.closeButton);
        // X comes after the capture was left and must not be taken as the new key. C must then
        // still open the emotes, which gives the expected count of 1.
        stage.StepSeconds(1);
        stage.Press(Key.X);
        stage.Press(Key.C);

        Assert.Equal((staysOpen, 1), (settings.IsOpen(), opened));
        Assert.False(PersistentData.HasKey("SHORTCUT_OPEN_EMOJIS"));
    }

    /// <summary>
    /// PageUp and Ö are accepted. The other three give the default O, even 17, which .NET's enum
    /// parsing would take as a numeric value.
    /// </summary>
    [Theory]
    [InlineData("PageUp", Key.PAGE_UP)]
    [InlineData("Ö", Key.CHARACTER + 'ö')]
    [InlineData("Joystick", Key.O)]
    [InlineData("Escape", Key.O)]
    [InlineData("17", Key.O)]
    public void A_stored_key_that_is_unknown_or_forbidden_gives_the_default(string stored, Key expected)
    {
        // Stored before the stage is opened, so that the shortcuts are set up with it.
        PersistentData.SetString("SHORTCUT_OBJECTIVES", stored);
        PracticeSamples.Open(stage);
        Assert.Equal([Key.TAB, Key.C, expected], HotkeysController.Instance.GetHotkeys().Select(hotkey => hotkey.key));
    }

    [Fact]
    public void Shortcuts_give_way_to_the_left_control_key_to_typing_and_with_tab_to_a_modal()
    {
        OfflineHomeViewController home = PracticeSamples.Open(stage);
        string heard = "";
        HotkeysController.Instance.OnOpenChat += () => heard += "chat ";
        HotkeysController.Instance.OnOpenEmojis += () => heard += "emotes ";

        Assert.Equal("chat ", Hear(Key.TAB));
        // Only the left control key holds shortcuts back; with the right one held the same key
        // still works.
        Assert.Equal("", Hear(Key.C, held: Key.CONTROL));
        Assert.Equal("emotes ", Hear(Key.C, held: Key.RIGHT_CONTROL));
        home.Present<ManualViewController>();
        Assert.Equal("", Hear(Key.TAB));
        stage.Press(LocKey.MANUAL_ATTACKS);
        stage.Press<ManualAttacksView>(page => page.attackersInputField);
        Assert.Equal("", Hear(Key.C));

        // Clears the record first, so the result holds only what this one press caused. The held
        // key is released again before the next call.
        string Hear(Key key, Key held = Key.NONE)
        {
            heard = "";
            stage.Input.Press(held);
            stage.Press(key);
            stage.Input.Release(held);
            return heard;
        }
    }

    [Fact]
    public void The_credits_keep_every_word_and_link_and_lose_the_marks_of_their_file()
    {
        // The title and the table's header vanish, and a table row becomes a bullet with its cells
        // joined by a dot. In the quotation the empty line separates A from B, while B and C are
        // joined by a space.
        const string FILE = "# Credits\n\n## Sounds\n\n**Icons** by\n[Lorc](https://a.example):\n- one\n- `two`\n\n| What | By |\n|---|---|\n| Wind | Anton |\n\n> A\n>\n> B\n> C\n";
        Assert.Equal(
            [
                new("Sounds", 2), new("<b>Icons</b> by <link=\"https://a.example\"><u>Lorc</u></link>:\n• one\n• two"),
                new("• Wind · Anton"), new("A"), new CreditsParagraph("B C"),
            ],
            CreditsText.Parse(FILE));
    }
}
