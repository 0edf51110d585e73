/*
 * Keeps a first game inside an offline match while two others start and report through notes. The
 * second player must be offered a new match, and another copy for player one must refuse to run.
 * The first game then plays a turn, to show that neither disturbed it.
 */
namespace EmberAndOath.Playthrough;

internal sealed class TwoWindowsStory : Story
{
    public override string Title => "Two players on one machine have a game each, and files of their own, which no second copy opens";

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        game.Press(LocKey.PLAY);
        game.Press(LocKey.CREATE);
        game.Press(LocKey.START);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(game.Hand.WaitForTurn());
        game.Join(2, FindNoMatchToGoOnWith);
        game.WaitForNote("rules");
        game.Join(1, HearThatTheGameIsOpen);
        game.WaitForNote("second copy");
        game.Hand.PlayTurn();
    }

    private static void FindNoMatchToGoOnWith(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        game.Press(LocKey.PLAY);
        // The view for creating a match appears only if the first player's running match isn't
        // found here.
        game.See<CreateMatchView>();
        game.Notes["rules"] = "reached";
    }

    private static void HearThatTheGameIsOpen(LiveGame game)
    {
        game.Read(LocKey.ERROR_ALREADY_OPEN);
        game.Press(LocKey.OK);
        game.WaitForEnd();
        game.Notes["second copy"] = "has ended";
    }
}
