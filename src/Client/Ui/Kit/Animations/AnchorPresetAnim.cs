/*
 * Moves a rectangle's anchors to a preset when the clip begins, in one step, and puts the
 * rectangle at zero offset from them; the pivot stays.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The usual places for a rectangle's anchors in its parent.</summary>
public enum AnchorPreset
{
    TopLeft, TopCenter, TopRight, MiddleLeft, MiddleCenter, MiddleRight, BottomLeft, BottonCenter, BottomRight,
    BottomStretch, VertStretchLeft, VertStretchRight, VertStretchCenter, HorStretchTop, HorStretchMiddle, HorStretchBottom, StretchAll,
}

public sealed class AnchorPresetAnim : ActionAnim
{
    /// <summary>
    /// Indexed by AnchorPreset, so the order must match the enum. Y is 1 at the top.
    /// </summary>
    private static readonly Vector2[] MINIMA =
    [
        new(0, 1), new(0.5f, 1), new(1, 1), new(0, 0.5f), new(0.5f, 0.5f), new(1, 0.5f), new(0, 0), new(0.5f, 0), new(1, 0),
        new(0, 0), new(0, 0), new(1, 0), new(0.5f, 0), new(0, 1), new(0, 0.5f), new(0, 0), new(0, 0),
    ];

    /// <summary>
    /// The first nine presets are points, so both corners are equal. MINIMA must stay above, as
    /// static fields are initialised in textual order.
    /// </summary>
    private static readonly Vector2[] MAXIMA =
    [
        .. MINIMA[..9],
        new(1, 0), new(0, 1), new(1, 1), new(0.5f, 1), new(1, 1), new(1, 0.5f), new(1, 0), new(1, 1),
    ];

    public RectTransform? rectTransform;
    public AnchorPreset preset;

    protected override void BeginAnimation()
    {
        if (rectTransform is null)
            return;

        rectTransform.SetAnchors(MINIMA[(int)preset], MAXIMA[(int)preset], rectTransform.Pivot);
        rectTransform.AnchoredPosition = Vector2.Zero;
    }
}
