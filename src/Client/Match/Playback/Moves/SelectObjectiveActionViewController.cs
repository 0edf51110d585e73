using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Gives a player his mission, which is nobody else's business.</summary>
public sealed class SelectObjectiveActionViewController : ActionViewController
{
    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        ExecuteAction(runParameters.game);
        yield return null;
    }
}
