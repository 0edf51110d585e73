using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows the player his objective, and points at the button that shows it again.</summary>
public sealed class TutorialObjectiveNode : TutorialNode
{
    private const float POINTING_DELAY = 0.2f;

    protected override IEnumerator Run()
    {
        Match.Tools.Activate(null);
        Match.MapModes.ShowObjective(Player);
        yield return Wait.Seconds(POINTING_DELAY);
        yield return PointAt(Tutorial.ObjectiveButtonTransform.SceneObject, HandDirection.RIGHT_HORIZONTAL,
            until: () => !Match.ObjectiveInfoMode);
    }
}
