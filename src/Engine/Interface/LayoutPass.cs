namespace EmberAndOath.Engine;

/// <summary>A widget that knows how large it would like to be. Heights are asked once the widths are settled.</summary>
public interface IMeasured
{
    float MinSize(Axis axis) => 0;

    float PreferredSize(Axis axis);
}

/// <summary>A component that sizes its object or places the children.</summary>
public interface IArranger
{
    /// <summary>Sizes its own object, which must happen before others place children in it.</summary>
    bool SizesItself => false;

    void Arrange(Axis axis);
}

/// <summary>Sizes as they were measured in one pass.</summary>
internal struct LayoutSizes
{
    public long Pass;
    public float Width;
    public float Height;
}

/// <summary>
/// Arranges, once a frame, what changed since the last one. Widths are settled from the top down, then heights.
/// </summary>
public static class LayoutPass
{
    private const int MOST_ROUNDS = 8;

    private static readonly HashSet<RectTransform> DUE = new(ReferenceEqualityComparer.Instance);   // a long list marks thousands
    private static long pass = 1;
    private static RectTransform? current;

    /// <summary>Settles a widget and all below it now, for callers that need the sizes in this frame.</summary>
    public static void ArrangeNow(Widget widget)
    {
        RectTransform root = FindRoot(widget.Rect) ?? widget.Rect;
        Arrange(root);
        Run();
    }

    /// <summary>How much room a rectangle would like along an axis.</summary>
    public static float PreferredSize(RectTransform rect, Axis axis)
    {
        if (rect.Sizes.Pass != pass)
            rect.Sizes = new LayoutSizes { Pass = pass, Width = -1, Height = -1 };

        float known = axis == Axis.HORIZONTAL ? rect.Sizes.Width : rect.Sizes.Height;
        if (known >= 0)
            return known;

        float size = MathF.Max(Measure(rect, axis), MinSize(rect, axis));
        if (axis == Axis.HORIZONTAL)
            rect.Sizes.Width = size;
        else
            rect.Sizes.Height = size;
        return size;
    }

    public static float MinSize(RectTransform rect, Axis axis)
    {
        float size = 0;
        foreach (Component component in rect.SceneObject.Components)
        {
            if (component is LayoutElement element && element.Min(axis) >= 0)
                return element.Min(axis);
            if (component is IMeasured measured)
                size = MathF.Max(size, measured.MinSize(axis));
        }

        return size;
    }

    internal static void Mark(RectTransform rect)
    {
        RectTransform? root = FindRoot(rect);
        if (root is not null && root != current)
            DUE.Add(root);
    }

    internal static void Run()
    {
        // Arranging one tree may change the size of another.
        for (int round = 0; round < MOST_ROUNDS && DUE.Count > 0; round++)
        {
            RectTransform[] due = [.. DUE];
            DUE.Clear();
            foreach (RectTransform root in due)
            {
                if (!root.SceneObject.IsDestroyed)
                    Arrange(root);
            }
        }
    }

    internal static void Reset() => DUE.Clear();

    private static void Arrange(RectTransform root)
    {
        RectTransform? outer = current;
        current = root;
        pass++;
        Arrange(root, Axis.HORIZONTAL);
        Arrange(root, Axis.VERTICAL);
        current = outer;
    }

    private static void Arrange(RectTransform rect, Axis axis)
    {
        bool hasSizedItself = Run(rect, axis, sizesItself: true);
        bool hasArrangedChildren = Run(rect, axis, sizesItself: false);
        if (!hasSizedItself && !hasArrangedChildren)
            return;

        foreach (SceneObject child in rect.SceneObject.Children)
        {
            if (child.Active && child.Rect is { } childRect)
                Arrange(childRect, axis);
        }
    }

    private static bool Run(RectTransform rect, Axis axis, bool sizesItself)
    {
        bool ran = false;
        foreach (Component component in rect.SceneObject.Components)
        {
            if (component is not IArranger arranger || !component.enabled || arranger.SizesItself != sizesItself)
                continue;

            arranger.Arrange(axis);
            ran = true;
        }

        return ran;
    }

    // The topmost of the unbroken line of arrangers above a rectangle, itself included.
    private static RectTransform? FindRoot(RectTransform rect)
    {
        RectTransform? root = IsArranger(rect) ? rect : null;
        for (SceneObject? above = rect.SceneObject.Parent; above?.Rect is { } parent && IsArranger(parent); above = above.Parent)
            root = parent;
        return root;
    }

    private static bool IsArranger(RectTransform rect)
    {
        foreach (Component component in rect.SceneObject.Components)
        {
            if (component is IArranger)
                return true;
        }

        return false;
    }

    private static float Measure(RectTransform rect, Axis axis)
    {
        float size = -1;
        foreach (Component component in rect.SceneObject.Components)
        {
            if (component is LayoutElement element && element.Preferred(axis) >= 0)
                return element.Preferred(axis);
            if (component is IMeasured measured)
                size = MathF.Max(size, measured.PreferredSize(axis));
        }

        // A plain box keeps the size it was given.
        return size >= 0 ? size : axis == Axis.HORIZONTAL ? rect.Width : rect.Height;
    }
}
