/*
 * Holds the tutorial until the match has been introduced and the objective is closed.
 */
using System.Collections;

namespace EmberAndOath.Client;

public sealed class WaitMatchStart : TutorialNode
{
    protected override IEnumerator Run()
    {
        yield return Wait.Until(() => Match.Opening.IsMatchIntroduced && !Match.ObjectiveInfoMode);
    }
}
