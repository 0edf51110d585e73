/*
 * Signs an administrator in again after an expired Facebook session, types a console command,
 * follows the links out of the settings and switches the language. Arrange makes the server report
 * the session as expired, and Prepare sets the addresses that the page of other games relies on.
 * Play then goes through it all in one session, ending with the language because that replaces the
 * menu.
 */
namespace EmberAndOath.Playthrough;

internal sealed class SettingsOnlineStory : OnlineStory
{
    public override string Title =>
        "An administrator renews a Facebook session and uses the console; the settings lead on, and another language builds the menu anew";

    protected override string Account => Accounts.ADMIN;

    public override string[] Prepare(LiveGame game)
    {
        string[] arguments = base.Prepare(game);
        // Only Tidewar gets an id here, so Play can expect its title on the page and the Lantern
        // title to be missing.
        ServiceSettings.Current = ServiceSettings.Current with { STORE_URL = "https://store.example", TIDEWAR_APP_ID = "tidewar" };
        return arguments;
    }

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_SCENE);
        game.PassPopUpsUntil<FBSessionExpiredView>();
        game.Press(LocKey.CONTINUE_WITH_FACEBOOK);
        game.ReachHome();
        // A count of exactly 1 also catches a login that is started twice.
        Check(Pretend.Get<PretendSignIn>().Facebook.Logins == 1);
        UseTheConsole(game);

        game.Press(game.See<BattleChestView>().SceneObject.GetBelow<RoundButton>()!);
        game.See<LeagueInfoView>();
        game.Press(Key.ESCAPE);

        game.Press<MenuHeaderView>(header => header.settingsButton);
        game.Press(LocKey.OTHER_GAMES);
        game.See<SettingsOtherGamesView>(LocKey.TIDEWAR_TITLE);
        Check(!Eyes.Shows(Localization.Say(LocKey.LANTERN_TITLE)), "a game without an address is offered");
        game.Press(LocKey.NEWS_TITLE_PATCH_NOTES);
        game.See<PatchNotesView>();
        game.Press(LocKey.CONTINUE);

        game.Press(LocKey.SETTINGS_TAB_LANGUAGE);
        // The controller is kept so that its destruction can tell a rebuilt menu from one that was
        // left alone.
        MenuViewController before = MenuViewController.Current!;
        game.Choose(game.See<SettingsLanguageAudioView>().languageDropDown, "English");
        // Nothing announces that a rebuild didn't happen, so the story gives it two seconds to
        // show itself before checking.
        game.StepSeconds(2);
        Check(!before.IsDestroyed, "the menu was built anew for the language that it spoke already");

        game.Choose(game.See<SettingsLanguageAudioView>().languageDropDown, "한국어");
        game.StepUntil(() => before.IsDestroyed);
        game.ArriveIn(Constants.MENU_SCENE);
        game.ReachHome();
        game.Press<MenuHeaderView>(header => header.settingsButton);
        // The word is spelt out instead of taken from a key, so the Korean text itself has to be
        // on the screen.
        game.Read("카메라");
        game.TakePicture("Korean");
    }

    protected override void Arrange()
    {
        // Both changes are needed for the expired-session view: the feature switched on, and an
        // account that has a Facebook id at all.
        Server.ChangeGameData(new { fbExpiredSessionEnabled = true });
        Server.Change(Account, new { accountInfo = new { facebookId = "1" } });
    }

    private static void UseTheConsole(LiveGame game)
    {
        game.Press(Key.BACKQUOTE);
        game.Type(game.See<ConsoleView>().commandInput, "/toa");
        // Tab has to complete the shortened command before the argument follows; the space that
        // starts the next text separates the two. The toast then shows the argument alone.
        game.Press(Key.TAB);
        game.Type(" Onward!");
        game.Press(Key.ENTER);
        game.See<Toast>("Onward!");
        game.TakePicture("Console");
        game.Press(Key.BACKQUOTE);
        game.SeeNo<ConsoleView>();
    }
}
