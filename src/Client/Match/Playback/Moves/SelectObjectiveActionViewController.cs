using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Gives a player his objective. Objectives are secret, so nothing is shown.</summary>
public sealed class SelectObjectiveActionViewController : ActionViewController
{
    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        ExecuteAction(runParameters.game);
        yield return null;
    }
}
