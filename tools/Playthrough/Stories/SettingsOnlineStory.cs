namespace EmberAndOath.Playthrough;

internal sealed class SettingsOnlineStory : OnlineStory
{
    public override string Title => "The settings of the menu lead to the patch notes, and another language builds the menu anew";

    protected override string Account => Accounts.VETERAN;

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_SCENE);
        game.ReachHome();
        game.Press<MenuHeaderView>(header => header.settingsButton);
        game.Press(LocKey.NEWS_TITLE_PATCH_NOTES);
        game.See<PatchNotesView>();
        game.Press(LocKey.CONTINUE);

        game.Press(LocKey.SETTINGS_TAB_LANGUAGE);
        MenuViewController before = MenuViewController.Current!;
        game.Choose(game.See<SettingsLanguageAudioView>().languageDropDown, "English");
        game.StepSeconds(2);
        Check(!before.IsDestroyed, "the menu was built anew for the language that it spoke already");

        game.Choose(game.See<SettingsLanguageAudioView>().languageDropDown, "한국어");
        game.StepUntil(() => before.IsDestroyed);
        game.ArriveIn(Constants.MENU_SCENE);
        game.ReachHome();
        game.Press<MenuHeaderView>(header => header.settingsButton);
        game.Read("카메라");
        game.TakePicture("Korean");
    }
}
