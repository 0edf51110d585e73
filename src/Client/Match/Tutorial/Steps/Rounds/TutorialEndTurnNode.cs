/*
 * Asks the player to end his turn himself. Run deactivates the tools, points the hand at the
 * button and waits until he can no longer make actions, then hides the captain. PointAt receives
 * Stress as a callback, which adds either a balloon or a darkened screen to the hand and takes
 * both away again.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Points at the button that ends the turn until the player presses it.</summary>
public sealed class TutorialEndTurnNode : TutorialNode
{
    private const float BALLOON_WIDTH = 1500;
    private static readonly Vector2 AROUND_SEAL = new(350, 350);

    /// <summary>Whether a balloon explains the button. Otherwise everything around it is darkened.</summary>
    public bool showTooltip;

    public TutorialEndTurnNode() => allowTurnEnding = true;

    private RectTransform Seal => Tutorial.changePhaseButton;

    protected override IEnumerator Run()
    {
        Match.Tools.Activate(null);
        yield return PointAt(Seal.SceneObject, HandDirection.LEFT_HORIZONTAL, until: () => !Match.CanMakeActions(Player), Stress);
        Captain.Hide();
    }

    private void Stress(bool isPointing)
    {
        // Both are hidden without asking which was shown, so showTooltip doesn't matter here.
        if (!isPointing)
        {
            UIBalloonHelpViewController.Instance.Hide();
            Cutout.Hide();
        }
        else if (showTooltip)
        {
            UIBalloonHelpViewController.Instance.Display(Localization.Say(LocKey.TUTORIAL_PLAY_ROUND), Seal, TooltipSide.TOP_LEFT,
                Vector2.Zero, 0, BALLOON_WIDTH, dismissWithTap: false, onClose: null);
        }
        else
        {
            // An empty cutout is set first, so the animation doesn't begin at the place that an
            // earlier step lit up.
            Cutout.SetCutout(Vector2.Zero, Vector2.Zero);
            Cutout.Show();
            Cutout.AnimateCutout(Seal, AROUND_SEAL);
        }
    }
}
