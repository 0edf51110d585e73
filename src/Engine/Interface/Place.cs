using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// Where a widget stands within its parent. Distances run inwards from the named edges; from a middle, x runs right and y
/// down. Inside rows, columns and grids the layout decides instead.
/// </summary>
public readonly record struct Place(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 SizeDelta, bool HasSize)
{
    /// <summary>The whole parent, less a margin on every side.</summary>
    public static Place Fill(float margin = 0) => Fill(margin, margin, margin, margin);

    public static Place Fill(float left, float top, float right, float bottom) => new(
        Vector2.Zero, Vector2.One, new Vector2(0.5f),
        new Vector2((left - right) / 2, (bottom - top) / 2), new Vector2(-left - right, -top - bottom), true);

    /// <summary>A strip along the upper edge.</summary>
    public static Place Top(float height, float left = 0, float top = 0, float right = 0) => new(
        new Vector2(0, 1), Vector2.One, new Vector2(0.5f, 1),
        new Vector2((left - right) / 2, -top), new Vector2(-left - right, height), true);

    public static Place Bottom(float height, float left = 0, float bottom = 0, float right = 0) => new(
        Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0),
        new Vector2((left - right) / 2, bottom), new Vector2(-left - right, height), true);

    public static Place Left(float width, float left = 0, float top = 0, float bottom = 0) => new(
        Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f),
        new Vector2(left, (bottom - top) / 2), new Vector2(width, -top - bottom), true);

    public static Place Right(float width, float right = 0, float top = 0, float bottom = 0) => new(
        new Vector2(1, 0), Vector2.One, new Vector2(1, 0.5f),
        new Vector2(-right, (bottom - top) / 2), new Vector2(width, -top - bottom), true);

    /// <summary>A strip down the middle.</summary>
    public static Place Middle(float width, float top = 0, float bottom = 0) => new(
        new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(0.5f),
        new Vector2(0, (bottom - top) / 2), new Vector2(width, -top - bottom), true);

    /// <summary>At a corner, an edge's middle or the centre, so far inwards; in the centre x runs right and y down.</summary>
    public static Place At(Spot spot, float x = 0, float y = 0)
    {
        var anchor = new Vector2((int)spot % 3 / 2f, 1 - (int)spot / 3 / 2f);
        float right = anchor.X == 1 ? -x : x, up = anchor.Y == 0 ? y : -y;
        return new Place(anchor, anchor, anchor, new Vector2(right, up), default, false);
    }

    public static Place At(Spot spot, float x, float y, float width, float height) =>
        At(spot, x, y) with { SizeDelta = new Vector2(width, height), HasSize = true };

    public static Place Centre(float width, float height) => At(Spot.CENTRE, 0, 0, width, height);

    public void ApplyTo(RectTransform rect)
    {
        rect.SetAnchors(AnchorMin, AnchorMax, Pivot);
        rect.AnchoredPosition = Position;
        if (HasSize)
            rect.SizeDelta = SizeDelta;
    }
}

/// <summary>Nine places in a rectangle, in reading order.</summary>
public enum Spot { TOP_LEFT, TOP, TOP_RIGHT, LEFT, CENTRE, RIGHT, BOTTOM_LEFT, BOTTOM, BOTTOM_RIGHT }

/// <summary>Distances from the four sides.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all) : this(all, all, all, all) { }

    public Edges(float horizontal, float vertical) : this(horizontal, vertical, horizontal, vertical) { }

    public float Along(Axis axis) => axis == Axis.HORIZONTAL ? Left + Right : Top + Bottom;

    public float Start(Axis axis) => axis == Axis.HORIZONTAL ? Left : Top;
}
