using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays any action: applies it, shows the map as it is then, and leaves a moment to notice.</summary>
public sealed class PlainActionViewController : ActionViewController
{
    private const float PAUSE = 0.5f;

    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        ExecuteAction(runParameters.game);
        if (!Action.Type.ShowInList())
            yield break;

        runParameters.mapViewController.UpdateAll();
        yield return Wait.Seconds(PAUSE);
    }
}
