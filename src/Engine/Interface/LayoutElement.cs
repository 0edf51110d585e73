namespace EmberAndOath.Engine;

/// <summary>
/// Says how much room its object wants from a row, a column or its <see cref="SizeFitter"/>. Values below 0 leave that to the
/// widget itself.
/// </summary>
public sealed class LayoutElement : Component
{
    private float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, grow;
    private bool isFree;

    public float MinWidth { get => minWidth; set => Change(ref minWidth, value); }

    public float MinHeight { get => minHeight; set => Change(ref minHeight, value); }

    public float PreferredWidth { get => preferredWidth; set => Change(ref preferredWidth, value); }

    public float PreferredHeight { get => preferredHeight; set => Change(ref preferredHeight, value); }

    /// <summary>Its share of the room that is left over along a row or column.</summary>
    public float Grow { get => grow; set => Change(ref grow, value); }

    /// <summary>Stands where it was put; the layout neither moves it nor keeps room for it.</summary>
    public bool IsFree
    {
        get => isFree;
        set
        {
            isFree = value;
            SceneObject?.Rect?.LayoutChanged();
        }
    }

    internal float Min(Axis axis) => axis == Axis.HORIZONTAL ? minWidth : minHeight;

    internal float Preferred(Axis axis) => axis == Axis.HORIZONTAL ? preferredWidth : preferredHeight;

    private void Change(ref float field, float value)
    {
        if (field == value)
            return;

        field = value;
        SceneObject?.Rect?.LayoutChanged();
    }
}
