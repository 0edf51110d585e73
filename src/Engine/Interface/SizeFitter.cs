/*
 * Sets the width or height of the object's rectangle to what LayoutPass prefers for it, one axis
 * per call and only where fitting is switched on for that axis.
 */
namespace EmberAndOath.Engine;

/// <summary>Gives its own object the size that its content would like, between limits.</summary>
public sealed class SizeFitter : Component, IArranger
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; }

    public float MinWidth { get; set; }

    public float MaxWidth { get; set; } = float.MaxValue;

    public float MinHeight { get; set; }

    public float MaxHeight { get; set; } = float.MaxValue;

    bool IArranger.SizesItself => true;

    public void Arrange(Axis axis)
    {
        RectTransform rect = SceneObject.Rect!;
        // Math.Clamp throws when the minimum exceeds the maximum, so each pair of limits must be
        // in order by the time this runs.
        if (axis == Axis.HORIZONTAL && FitsWidth)
            rect.SetSize(axis, Math.Clamp(LayoutPass.PreferredSize(rect, axis), MinWidth, MaxWidth));
        else if (axis == Axis.VERTICAL && FitsHeight)
            rect.SetSize(axis, Math.Clamp(LayoutPass.PreferredSize(rect, axis), MinHeight, MaxHeight));
    }
}
