/*
 * Accepts the offer to go on with a practice match, then compares the loaded match with the noted
 * one before waiting for a turn.
 */
namespace EmberAndOath.Playthrough;

internal sealed class NextStart : Chapter
{
    public override string Title => "The next start of the program offers to go on, from the same round";

    public override void Play(LiveGame game)
    {
        game.Press(LocKey.HOME_PRACTICE);
        game.Press(LocKey.PLAY);
        game.Press(LocKey.YES);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(game.Hand.Game.Write() == game.Note, "The match isn't as it was");
        Check(game.Hand.WaitForTurn(), "The match is over already");
    }
}
