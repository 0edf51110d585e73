using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Makes room at the lower edge while the wheel is open.</summary>
internal sealed class RisesAbove : Component
{
    public required TroopAmountSelectorController Wheel { get; init; }

    public required float Low { get; init; }

    public required float High { get; init; }

    protected override void Awake() => Wheel.OpenChanged += Move;

    protected override void OnDestroy() => Wheel.OpenChanged -= Move;

    private void Move()
    {
        RectTransform rect = SceneObject.Rect!;
        float from = rect.AnchoredPosition.Y, to = Wheel.IsOpen ? High : Low;
        StopAllRoutines();
        StartRoutine(Routines.Over(Motion.QUICK, share => rect.AnchoredPosition = new Vector2(0, float.Lerp(from, to, share))));
    }
}
