using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Gives its object the preferred size of its content, between limits.</summary>
public sealed class RestrictedSizeFitter : Component, IArranger
{
    /// <summary>Minimum and maximum. If both are 0, the size along that axis isn't changed.</summary>
    public Vector2 width = new(0, 5000), height = new(0, 5000);

    bool IArranger.SizesItself => true;

    public void Arrange(Axis axis)
    {
        RectTransform rect = SceneObject.Rect!;
        Vector2 limits = axis == Axis.HORIZONTAL ? width : height;
        if (!Space.IsSame(limits, Vector2.Zero))
            rect.SetSize(axis, Math.Clamp(LayoutPass.PreferredSize(rect, axis), limits.X, limits.Y));
    }
}
