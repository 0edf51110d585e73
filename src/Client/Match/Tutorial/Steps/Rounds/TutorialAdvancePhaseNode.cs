using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Points at the button that ends the turn until <see cref="TutorialNode.Finish"/> is called.</summary>
public sealed class TutorialAdvancePhaseNode : TutorialNode
{
    protected override IEnumerator Run()
    {
        Match.Tools.Activate(null);
        yield return PointAt(Tutorial.changePhaseButton.SceneObject, HandDirection.LEFT, until: () => !IsStarted);
    }
}
