/*
 * Leaves a running match through its menu, then quits from the offline home page, so it must be
 * the last to use the game.
 */
namespace EmberAndOath.Playthrough;

internal sealed class WayOut : Chapter
{
    public override string Title => "The menu leads out of the match, and the first page out of the program";

    public override void Play(LiveGame game)
    {
        game.Press(Key.ESCAPE);
        game.Press(LocKey.HOME);
        game.Press(LocKey.YES);
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        // Escape must wait until the page takes clicks.
        game.StepUntil(() => game.CanClick(game.See<OfflineHomeView>().playButton));
        game.Press(Key.ESCAPE);
        game.Press(LocKey.YES);
        LiveGame.WaitForEnd();
    }
}
