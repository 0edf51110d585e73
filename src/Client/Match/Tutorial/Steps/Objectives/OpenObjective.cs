/*
 * Points the hand at the objective button until the match is in objective mode, then moves the
 * cutout to a place on the map and keeps the step open for one more second.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Waits until the player opens his objective.</summary>
public sealed class OpenObjective : TutorialNode
{
    private const float LOOKING_SECONDS = 1;

    private static readonly Vector2 AROUND_BUTTON = new(610, 250);

    public Vector2 cutoutWorldPosition, cutoutSize;

    protected override IEnumerator Run()
    {
        Cutout.AnimateCutout(Tutorial.ObjectiveButtonTransform, AROUND_BUTTON);
        Match.Tools.Activate(null);
        yield return PointAt(Tutorial.ObjectiveButtonTransform.SceneObject, HandDirection.RIGHT, until: () => Match.ObjectiveInfoMode);
        LightUp(cutoutWorldPosition, cutoutSize);
        yield return Wait.Seconds(LOOKING_SECONDS);
    }
}
