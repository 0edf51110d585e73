using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Points at the seal until whoever has listed this step finishes it.</summary>
public sealed class TutorialAdvancePhaseNode : TutorialNode
{
    protected override IEnumerator Run()
    {
        Match.ActivatePlayerTool(null);
        yield return PointAt(Tutorial.changePhaseButton.SceneObject, HandDirection.LEFT, until: () => !IsStarted);
    }
}
