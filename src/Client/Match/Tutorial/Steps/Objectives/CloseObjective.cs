/*
 * Puts the active tool away and shows the prompt to tap for as long as the objective is displayed.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Waits until the player closes his objective.</summary>
public sealed class CloseObjective : TutorialNode
{
    protected override IEnumerator Run()
    {
        Match.Tools.Activate(null);
        Captain.ShowTapToContinue();
        yield return Wait.While(() => Match.ObjectiveInfoMode);
        Captain.HideTapToContinue();
    }
}
