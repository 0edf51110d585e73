using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A hand that repeats the gesture, from the player's strongest territory to one that it can conquer.</summary>
public sealed class CasualHint : Component
{
    private const float LOOK_DELAY = 1;
    private const float SIZE = 170, TIP = 40 / 600f, LIFTED = 1.25f, DRAG_SECONDS = 1.1f;

    public required AnimController hintAnimController;
    public required PositionAnim hintPositionAnim;

    /// <summary>A text that explains the gesture.</summary>
    public required View words;

    private Routine? hintCoroutine;

    public bool IsShown => hintAnimController.SceneObject.Active;

    public static CasualHint Build(View words)
    {
        var picture = new SpriteRenderer(Artwork.Guide("PointingHand"))
        {
            Size = new Vector2(SIZE), Pivot = new Vector2(TIP, 1 - TIP), SortingOrder = MapOrder.TAGS,
        };
        var hand = new SceneObject("Hand", picture) { Active = false };
        var drag = new PositionAnim { targetTransform = hand.Transform, delay = Motion.SLOW, duration = DRAG_SECONDS, curve = Curve.Smooth };
        float lifts = Motion.SLOW + DRAG_SECONDS + Motion.NORMAL;
        // The hand is put down, drags, and is lifted.
        var pressure = new Curve(new CurveKey(0, 0), new CurveKey(0.15f, 1), new CurveKey(0.85f, 1), new CurveKey(1, 0));
        var show = new Anim(AnimConstants.OpenKey)
        {
            drag,
            new ScaleAnim { targetTransform = hand.Transform, fromScale = LIFTED, duration = lifts + Motion.SLOW, curve = pressure },
            new SpriteAlphaAnim { spriteRenderer = picture, from = 0, to = 1, duration = lifts + Motion.SLOW, curve = pressure },
        };
        show.loop = true;
        AnimController animation = hand.Add(new AnimController { animations = { show } });
        var hint = new CasualHint { hintAnimController = animation, hintPositionAnim = drag, words = words };
        new SceneObject("Hint", hint).AddChild(hand);
        return hint;
    }

    /// <summary>Waits until the human player can conquer a territory, and then shows the hint.</summary>
    public void Begin(CasualGame game)
    {
        if (game.LocalPlayer is { } human)
            hintCoroutine = StartRoutine(WaitForTarget(human));
    }

    /// <summary>Hides the hint for the rest of the game.</summary>
    public void Disable()
    {
        DisableHand();
        words.Hide(null);
    }

    /// <summary>For a player who has tapped his territory, which sends nothing: the hand goes, but the text still explains the gesture.</summary>
    public void LeaveWords()
    {
        DisableHand();
        words.Show();
    }

    private void DisableHand()
    {
        StopRoutine(hintCoroutine);
        hintCoroutine = null;
        hintAnimController.SceneObject.Active = false;
    }

    private IEnumerator WaitForTarget(CasualPlayer human)
    {
        CasualTerritory? source, target;
        do
        {
            yield return Wait.Seconds(LOOK_DELAY);
            source = human.OwnedTerritories.MaxBy(territory => territory.Troops);
            target = source?.FindTarget(safetyRatio: 1);
        }
        while (source is null || target is null);

        hintPositionAnim.fromPosition = source.GetCenterPosition();
        hintPositionAnim.toPosition = target.GetCenterPosition();
        hintAnimController.PlayAnimation(AnimConstants.OpenKey, null, animationFromCurrentState: false, disableOnFinish: false);
        words.Show();
    }
}
