/*
 * Keeps its object at Low or High, depending on the wheel. OnEnable subscribes and jumps to the
 * right height at once, and each OpenChanged then glides there until OnDisable unsubscribes.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Makes room at the lower edge while the wheel is open.</summary>
internal sealed class RisesAbove : Component
{
    public required TroopAmountSelectorController Wheel { get; init; }

    public required float Low { get; init; }

    public required float High { get; init; }

    private float Wanted => Wheel.IsOpen ? High : Low;

    protected override void OnEnable()
    {
        Wheel.OpenChanged += Move;
        SceneObject.Rect!.AnchoredPosition = new Vector2(0, Wanted);
    }

    protected override void OnDisable() => Wheel.OpenChanged -= Move;

    private void Move()
    {
        RectTransform rect = SceneObject.Rect!;
        // The glide starts at the current height, so one that interrupts another goes on without a
        // jump.
        float from = rect.AnchoredPosition.Y, to = Wanted;
        StopAllRoutines();
        StartRoutine(Routines.Over(Motion.QUICK, share => rect.AnchoredPosition = new Vector2(0, float.Lerp(from, to, share))));
    }
}
