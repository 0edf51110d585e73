using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Ends a player's turn. After that of the last player, the next round begins.</summary>
public sealed class EndTurnActionViewController : ActionViewController
{
    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        Game game = runParameters.game;
        int round = game.RoundNumber;
        ExecuteAction(game);
        if (game.Finished || game.RoundNumber == round)
            yield break;

        runParameters.mapViewController.UpdateAll();
        gameViewController?.OnRoundDidStart(animateRoundStart: true);
    }
}
