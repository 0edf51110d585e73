using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// A sheet on which widgets are drawn. At the top of a tree it covers the screen, one world unit a pixel with the origin
/// at the bottom left, and keeps to the shared scale. A nested one is still sorted among all canvases.
/// </summary>
public sealed class Canvas : Widget
{
    private static readonly List<Canvas> SHOWN = [];

    private int sortingOrder;
    private CanvasRenderer? inMap;

    public Canvas(string name, int sortingOrder = 0)
    {
        Name = name;
        this.sortingOrder = sortingOrder;
        Rect.Cache.IsCanvas = true;
    }

    /// <summary>Higher ones are drawn above and touched first; equal ones in the order in which they woke.</summary>
    public int SortingOrder
    {
        get => sortingOrder;
        set
        {
            if (sortingOrder == value)
                return;

            sortingOrder = value;
            if (inMap is not null)
                inMap.SortingOrder = value;
            Sort();
        }
    }

    /// <summary>Measured in map units and seen by the map's cameras instead of covering the screen.</summary>
    public bool IsInMap
    {
        get => inMap is not null;
        init
        {
            if (value)
                inMap = SceneObject.Add(new CanvasRenderer(this) { SortingOrder = sortingOrder });
        }
    }

    /// <summary>Whether it stands within another canvas.</summary>
    public bool IsNested => SceneObject.Parent?.GetInParents<Canvas>() is not null;

    /// <summary>All active canvases, back to front.</summary>
    internal static IReadOnlyList<Canvas> Shown => SHOWN;

    /// <summary>Whether anything on any canvas looks different from the last frame.</summary>
    internal static bool AnyChanged { get; set; }

    protected override void OnEnable()
    {
        // What stands on a canvas in the map is in the map as well.
        if (SceneObject.Parent?.GetInParents<Canvas>() is { IsInMap: true })
            inMap ??= SceneObject.Add(new CanvasRenderer(this) { SortingOrder = sortingOrder });
        SHOWN.Add(this);
        Sort();
        FitScreen();
    }

    protected override void OnDisable()
    {
        SHOWN.Remove(this);
        AnyChanged = true;
    }

    internal void FitScreen()
    {
        if (IsInMap || IsNested)
            return;

        float scale = ScreenScaler.Scale;
        Transform.LocalScale = new Vector3(scale, scale, scale);
        Rect.SetAnchors(Vector2.Zero, Vector2.Zero, new Vector2(0.5f));
        Rect.SizeDelta = new Vector2(Screen.Width, Screen.Height) / scale;
        Rect.AnchoredPosition = new Vector2(Screen.Width, Screen.Height) / 2;
    }

    internal static void Reset()
    {
        SHOWN.Clear();
        AnyChanged = true;
    }

    private static void Sort()
    {
        SHOWN.Sort(static (one, other) => one.sortingOrder != other.sortingOrder
            ? one.sortingOrder.CompareTo(other.sortingOrder)
            : one.Order.CompareTo(other.Order));
        AnyChanged = true;
    }
}
