using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows in the draft which cards a player has picked, and which ones he has left for the other player.</summary>
public sealed class SelectCardsActionViewController : ActionViewController
{
    private const float PAUSE = 1;

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        if (gameViewController is { cardDraftViewController: var draft })
        {
            gameViewController.Panels.PutInFront(draft, () => gameViewController.Present(draft));
            yield return Wait.Until(draft.IsOpen);
            yield return draft.AnimateCards(Action.GetActionOrigin(runParameters.game)!, ((SelectCardsAction)Action).cardTypes);
        }

        ExecuteAction(runParameters.game);
        yield return Wait.Seconds(PAUSE);
    }
}
