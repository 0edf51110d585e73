using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

public enum Axis { HORIZONTAL, VERTICAL }

/// <summary>
/// A rectangle within its parent's rectangle. Two anchors fix which part of the parent it spans (shares from the bottom
/// left), <see cref="SizeDelta"/> is its size beyond that span, and <see cref="AnchoredPosition"/> is where its pivot lies
/// relative to the pivot's place within the span. All of them are right as soon as they are set.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f);
    private Vector2 anchoredPosition, sizeDelta = new(100);
    private Vector2 min = new(-50);

    /// <summary>What is drawn here and below, kept until something in it changes.</summary>
    internal readonly PictureCache Cache = new();

    /// <summary>Sizes that layouts asked for, valid for one layout pass.</summary>
    internal LayoutSizes Sizes;

    public Vector2 Size { get; private set; } = new(100);

    public float Width => Size.X;

    public float Height => Size.Y;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>The point that the rectangle turns and grows about, as a share from its bottom left.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value)
                return;

            pivot = value;
            Recalculate();
        }
    }

    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set => Set(ref anchoredPosition, value);
    }

    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    public override Vector3 LocalPosition
    {
        get => base.LocalPosition;
        set
        {
            Vector2 shift = new Vector2(value.X, value.Y) - new Vector2(LocalPosition.X, LocalPosition.Y);
            anchoredPosition += shift;
            if (base.LocalPosition != value)
                SetPlace(value);
        }
    }

    /// <summary>The rectangle's bottom left corner, seen from its pivot.</summary>
    public Vector2 Min => min;

    public Vector2 Max => min + Size;

    private RectTransform? ParentRect => SceneObject.Parent?.Rect;

    /// <summary>
    /// Sets both anchors and the pivot at once. <see cref="AnchoredPosition"/> and <see cref="SizeDelta"/> keep their values.
    /// </summary>
    public void SetAnchors(Vector2 min, Vector2 max, Vector2 newPivot)
    {
        anchorMin = min;
        anchorMax = max;
        pivot = newPivot;
        Recalculate();
    }

    /// <summary>Gives the rectangle a size along one axis whatever its anchors are.</summary>
    public void SetSize(Axis axis, float size)
    {
        Vector2 parentSize = ParentRect?.Size ?? Vector2.Zero;
        SizeDelta = axis == Axis.HORIZONTAL
            ? sizeDelta with { X = size - parentSize.X * (anchorMax.X - anchorMin.X) }
            : sizeDelta with { Y = size - parentSize.Y * (anchorMax.Y - anchorMin.Y) };
    }

    /// <summary>Places it along one axis at a distance from the parent's left or upper edge.</summary>
    public void SetInset(Axis axis, float distance, float size)
    {
        if (axis == Axis.HORIZONTAL)
        {
            anchorMin.X = 0;
            anchorMax.X = 0;
            sizeDelta.X = size;
            anchoredPosition.X = distance + size * pivot.X;
        }
        else
        {
            anchorMin.Y = 1;
            anchorMax.Y = 1;
            sizeDelta.Y = size;
            anchoredPosition.Y = -distance - size * (1 - pivot.Y);
        }

        Recalculate();
    }

    /// <summary>Whether a point, seen from the pivot, lies inside.</summary>
    public bool Contains(Vector2 local) => local.X >= Min.X && local.Y >= Min.Y && local.X <= Max.X && local.Y <= Max.Y;

    /// <summary>The four corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        Vector2 max = Max;
        corners[0] = ToWorld(new Vector3(min.X, min.Y, 0));
        corners[1] = ToWorld(new Vector3(min.X, max.Y, 0));
        corners[2] = ToWorld(new Vector3(max.X, max.Y, 0));
        corners[3] = ToWorld(new Vector3(max.X, min.Y, 0));
    }

    /// <summary>Its middle, wherever its pivot lies.</summary>
    public Vector3 MiddleInWorld() => ToWorld(new Vector3(min + Size / 2, 0));

    /// <summary>From this rectangle's pivot to its parent's, for drawing: y down.</summary>
    internal SKMatrix DrawMatrix
    {
        get
        {
            Matrix4x4 matrix = LocalMatrix;
            return new SKMatrix(matrix.M11, -matrix.M21, matrix.M41, -matrix.M12, matrix.M22, -matrix.M42, 0, 0, 1);
        }
    }

    /// <summary>Something that is drawn on this object or below it changed.</summary>
    internal void LookChanged()
    {
        for (SceneObject? at = SceneObject; at?.Rect is { } rect; at = at.Parent)
        {
            if (!rect.Cache.GetStale())
                return;
        }
    }

    /// <summary>The place within the parent changed: the parent is drawn again, this rectangle's own picture stays good.</summary>
    internal void Moved()
    {
        if (Cache.IsCanvas)
            Canvas.AnyChanged = true;
        else
            ParentRect?.LookChanged();
    }

    internal void ContentChanged()
    {
        LookChanged();
        LayoutChanged();
    }

    /// <summary>Has the rows, columns and grids around it arranged again at the end of the frame.</summary>
    public void LayoutChanged() => LayoutPass.Mark(this);

    internal override void ParentChanged(bool keepWorldPlace, WorldPlace place)
    {
        Recalculate();
        base.ParentChanged(keepWorldPlace, place);
    }

    internal override void Dispose() => Cache.Dispose();

    private protected override void PlaceChanged()
    {
        base.PlaceChanged();
        Moved();
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;

        field = value;
        Recalculate();
    }

    private void Recalculate()
    {
        Vector2 parentSize = ParentRect?.Size ?? Vector2.Zero;
        Vector2 parentMin = ParentRect?.Min ?? Vector2.Zero;
        Vector2 size = parentSize * (anchorMax - anchorMin) + sizeDelta;
        Vector2 reference = parentMin + parentSize * (anchorMin + (anchorMax - anchorMin) * pivot);
        Vector2 position = reference + anchoredPosition;

        if (position.X != LocalPosition.X || position.Y != LocalPosition.Y)
            SetPlace(new Vector3(position, LocalPosition.Z));

        Vector2 newMin = -pivot * size;
        if (size == Size && newMin == min)
            return;

        bool isResized = size != Size;
        Size = size;
        min = newMin;
        LookChanged();
        if (isResized)
        {
            foreach (Component component in SceneObject.Components)
                component.RunResized();
        }

        foreach (SceneObject child in SceneObject.Children)
            child.Rect?.Recalculate();
    }
}
