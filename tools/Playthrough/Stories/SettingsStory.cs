/*
 * Changes the settings of an offline player, cuts the power and checks that they hold, first on
 * the screen and then in a real match. Play sets the camera, a hotkey, the window, two volumes and
 * the language; ComeBack starts a match to see the camera and the key at work.
 * LookAtTheSettingsInAMatch finishes by opening the settings and the manual from inside that match
 * and quitting the game.
 */
namespace EmberAndOath.Playthrough;

internal sealed class SettingsStory : Story
{
    /// <summary>
    /// The value that the effects slider reads after Play slid it to 0.32f, compared again after
    /// the restart.
    /// </summary>
    private const int QUIET = 3;

    public override string Title => "Language, volume, a rebound key and the following camera are still in force after a restart";

    public override void Play(LiveGame game)
    {
        game.Press<OfflineHomeView>(home => home.settingsButton);
        game.Press(LocKey.SETTINGS_FOLLOW_CAMERA);
        game.TakePicture("General");

        game.Press(LocKey.HOTKEYS);
        // The shortcut is found by the key it shows now, so this relies on O being the default for
        // showing objectives. The check on the ShortcutItem below confirms that the right one was
        // rebound.
        game.Press("O");
        game.Read(LocKey.HOTKEY_PRESS_ANY_KEY);
        game.Press(Key.M);
        game.Read("M", game.See<ShortcutItem>(LocKey.HOTKEY_SHOW_OBJECTIVES).keyButton);

        game.Press(LocKey.SETTINGS_TAB_GRAPHICS);
        game.Press(LocKey.GRAPHICS_SETTINGS_BORDERLESS);
        Check(!BorderlessWindow.framed);

        game.Press(LocKey.SETTINGS_TAB_LANGUAGE);
        SettingsLanguageAudioView page = game.See<SettingsLanguageAudioView>();
        game.Slide(page.music.slider, 0);
        game.Slide(page.effects.slider, 0.32f);
        // The language comes last because choosing it loads the menu scene again and closes the
        // settings, after which the page held here is of no more use.
        game.Choose(page.languageDropDown, "Deutsch");
        game.Read("Spielen");
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        Check(!Eyes.All<SettingsView>().Any());
        game.TakePicture("German");
        game.ThenCutPower(ComeBack);
    }

    private static void ComeBack(LiveGame game)
    {
        Check(Localization.SelectedLanguage == Language.DE);
        // The music slider was set to 0, and that has to come back as no music at all.
        Check(!SoundController.Instance.HasMusic);
        Check(!BorderlessWindow.framed);
        game.Press(LocKey.PLAY);
        game.Press(LocKey.CREATE);
        game.Press(LocKey.START);
        game.ArriveIn(Constants.GAME_SCENE);
        MatchHand hand = game.Hand;
        Check(hand.WaitForTurn());
        hand.PlayTurn();
        CameraController camera = hand.Match.cameraController;
        game.StepUntil(() => hand.Match.IsSimulating);
        game.StepSeconds(1);   // the camera comes back from the last order that was planned
        float whole = camera.NormalizedZoom;
        // The wait ends on either outcome, so a camera that never moves is reported by the check
        // below with its own message. If the zoom starts at 0.3, it must pass 0.5 while the round
        // is still being simulated.
        game.StepUntil(() => camera.NormalizedZoom > whole + 0.2f || !hand.Match.IsSimulating, 600);
        Check(hand.Match.IsSimulating, "the camera stayed where it was for the whole round");
        game.TakePicture("Followed");
        game.StepUntil(() => !hand.Match.IsSimulating, 600);
        Check(hand.WaitForTurn());

        // The old key is tried first, while the objective is hidden; after M had shown it, this
        // check could no longer tell whether O still works.
        game.Press(Key.O);
        Check(!hand.Match.MapModes.ShowsObjective, "the old key still shows the objective");
        game.Press(Key.M);
        Check(hand.Match.MapModes.ShowsObjective);
        game.Press(LocKey.CLOSE);
        LookAtTheSettingsInAMatch(game);
    }

    private static void LookAtTheSettingsInAMatch(LiveGame game)
    {
        game.Press(Key.ESCAPE);
        game.Press(LocKey.SETTINGS);
        game.Press(LocKey.SETTINGS_TAB_LANGUAGE);
        SettingsLanguageAudioView page = game.See<SettingsLanguageAudioView>();
        // Inside a match the volume can be seen as it was saved, but the language list must be
        // locked.
        Check(page.effects.slider.Value == QUIET && !page.languageDropDown.CanBeUsed);
        game.TakePicture("InAMatch");

        game.Press(LocKey.SETTINGS_CREDITS);
        game.Read("CC BY 3.0");
        game.Press(Key.ESCAPE);
        game.Press(LocKey.MANUAL);
        game.TakePicture("RoundOrder");
        game.Press(LocKey.MANUAL_INCOME);
        game.TakePicture("Income");
        game.Press(LocKey.MANUAL_ATTACKS);
        game.Type(game.See<ManualAttacksView>().attackersInputField, "50");
        game.Press(LocKey.MANUAL_SIMULATE);
        game.Read(LocKey.MANUAL_CONQUERED);
        game.TakePicture("Simulator");

        game.Press(Key.ESCAPE);
        game.Press(LocKey.GRAPHICS_SETTINGS_QUIT);
        // The quit button ends the game itself, so the story waits for that end instead of for
        // another view.
        game.WaitForEnd();
    }
}
