/*
 * Plays one turn through the hand, then steps the game until the match is simulating.
 */
namespace EmberAndOath.Playthrough;

internal sealed class SealedTurn : Chapter
{
    public override string Title => "A turn is planned and sealed, and its round begins to play";

    public override void Play(LiveGame game)
    {
        game.Hand.PlayTurn();
        game.StepUntil(() => game.Hand.Match.IsSimulating);
    }
}
