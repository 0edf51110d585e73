/*
 * Settles the sizes and places of children inside a widget's rectangle. A changed setting or size
 * reports to the rectangle; LayoutPass then calls Arrange for the horizontal axis and afterwards
 * for the vertical one, so heights may build on finished widths. Each group takes its children
 * from Placed, works out their extents and writes them with SetInset, after which the pass goes
 * down into the children. PreferredSize runs the same sums without moving anything, so that an
 * enclosing group can ask how much room this one wants.
 */
namespace EmberAndOath.Engine;

/// <summary>Where things stand in the room they have: at its start (left, top), middle or end, or filling it.</summary>
public enum Align { START, CENTRE, END, STRETCH }

/// <summary>Places its active children by a rule.</summary>
public abstract class LayoutGroup : Widget, IMeasured, IArranger
{
    private Edges padding;
    private float spacing;
    private Align along = Align.START, across = Align.CENTRE;

    public Edges Padding { get => padding; set => Change(ref padding, value); }

    public float Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>Where the children stand in the group's own direction if there is room left.</summary>
    public Align Along { get => along; set => Change(ref along, value); }

    /// <summary>Where each child stands in the other direction.</summary>
    public Align Across { get => across; set => Change(ref across, value); }

    /// <summary>
    /// Must include the padding, because the answer stands for the whole rectangle and not just for
    /// the children.
    /// </summary>
    public abstract float PreferredSize(Axis axis);

    public abstract void Arrange(Axis axis);

    /// <summary>
    /// An equal value returns early, so setting the same thing again asks for no new layout.
    /// </summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        Rect.LayoutChanged();
    }

    protected override void OnResized() => Rect.LayoutChanged();

    /// <summary>
    /// Leaves out inactive children, those without a rectangle and free ones. Measuring and
    /// arranging both use this list, so the room asked for matches the room filled.
    /// </summary>
    protected List<RectTransform> Placed()
    {
        var placed = new List<RectTransform>(SceneObject.ChildCount);
        foreach (SceneObject child in SceneObject.Children)
        {
            if (child.Active && child.Rect is { } rect && child.Get<LayoutElement>() is not { IsFree: true })
                placed.Add(rect);
        }

        return placed;
    }

    protected static float SizeOf(RectTransform rect, Axis axis) => axis == Axis.HORIZONTAL ? rect.Width : rect.Height;

    /// <summary>
    /// With 60 to spare, CENTRE gives 30, END 60, and START and STRETCH 0. A negative spare with
    /// CENTRE lets the content stick out equally on both sides.
    /// </summary>
    protected static float StartOf(Align align, float spare) => align switch
    {
        Align.CENTRE => spare / 2,
        Align.END => spare,
        _ => 0,
    };
}

/// <summary>Children side by side, or below one another.</summary>
public abstract class Line(Axis direction) : LayoutGroup
{
    public override float PreferredSize(Axis axis)
    {
        List<RectTransform> placed = Placed();
        float size = 0;
        foreach (RectTransform child in placed)
        {
            float wanted = LayoutPass.PreferredSize(child, axis);
            size = axis == direction ? size + wanted : MathF.Max(size, wanted);
        }

        // An empty line has no gaps; without the lower limit of 0 it would subtract one.
        if (axis == direction)
            size += Spacing * Math.Max(0, placed.Count - 1);
        return size + Padding.Along(axis);
    }

    public override void Arrange(Axis axis)
    {
        List<RectTransform> placed = Placed();
        float room = SizeOf(Rect, axis) - Padding.Along(axis);
        if (axis == direction)
            ArrangeAlong(placed, axis, room);
        else
            ArrangeAcross(placed, axis, room);
    }

    private void ArrangeAlong(List<RectTransform> placed, Axis axis, float room)
    {
        // Spacing counts in the least size too, since only the children shrink, not the gaps.
        float wanted = Spacing * Math.Max(0, placed.Count - 1), least = wanted, shares = 0;
        foreach (RectTransform child in placed)
        {
            wanted += LayoutPass.PreferredSize(child, axis);
            least += LayoutPass.MinSize(child, axis);
            shares += GrowOf(child);
        }

        float spare = room - wanted;
        // When the room is too narrow, all children shrink in proportion, but not below their minimum size.
        float squeeze = spare < 0 && wanted > least ? Math.Min(1, -spare / (wanted - least)) : 0;
        // Alignment moves the first child only if no child grows; otherwise the growing ones use
        // up the spare room.
        float position = Padding.Start(axis) + (spare > 0 && shares == 0 ? StartOf(Along, spare) : 0);
        foreach (RectTransform child in placed)
        {
            // Example: room 200, spacing 10, wanted sizes 150 and 100, minimums 50 and 100. Wanted
            // is 260 and least 160, so squeeze is 60 / 100 = 0.6 and the sizes become 90 and 100,
            // which fill the room with the gap.
            float size = LayoutPass.PreferredSize(child, axis);
            if (spare > 0 && shares > 0)
                size += spare * GrowOf(child) / shares;
            else if (spare > 0 && Along == Align.STRETCH)
                size += spare / placed.Count;
            else if (squeeze > 0)
                size -= squeeze * (size - LayoutPass.MinSize(child, axis));
            child.SetInset(axis, position, size);
            position += size + Spacing;
        }
    }

    /// <summary>
    /// A child that wants more than the room is cut to it, even below its minimum size.
    /// </summary>
    private void ArrangeAcross(List<RectTransform> placed, Axis axis, float room)
    {
        foreach (RectTransform child in placed)
        {
            float size = Across == Align.STRETCH ? room : MathF.Min(room, LayoutPass.PreferredSize(child, axis));
            child.SetInset(axis, Padding.Start(axis) + StartOf(Across, room - size), size);
        }
    }

    private static float GrowOf(RectTransform child) => child.SceneObject.Get<LayoutElement>()?.Grow ?? 0;
}

/// <summary>Children side by side, from left to right.</summary>
public sealed class Row() : Line(Axis.HORIZONTAL);

/// <summary>Children below one another.</summary>
public sealed class Column() : Line(Axis.VERTICAL);

/// <summary>Children of equal size in rows, from the upper left.</summary>
public sealed class Grid : LayoutGroup
{
    /// <summary>
    /// A row spacing below 0 follows the general spacing.
    /// </summary>
    private float cellWidth = 100, cellHeight = 100, rowSpacing = -1;
    private int columns;

    public float CellWidth { get => cellWidth; set => Change(ref cellWidth, value); }

    public float CellHeight { get => cellHeight; set => Change(ref cellHeight, value); }

    /// <summary>Between rows, where it differs from the spacing between columns.</summary>
    public float RowSpacing { get => rowSpacing < 0 ? Spacing : rowSpacing; set => Change(ref rowSpacing, value); }

    /// <summary>A fixed number of columns; 0 takes as many as fit.</summary>
    public int Columns { get => columns; set => Change(ref columns, value); }

    public override float PreferredSize(Axis axis)
    {
        int count = Placed().Count;
        // With free columns the grid wants all cells in one row. The height instead depends on the
        // width already settled.
        int perRow = axis == Axis.HORIZONTAL && columns == 0 ? Math.Max(1, count) : ColumnsIn(Rect.Width);
        // Rounds up: 7 cells at 3 per row make 3 rows.
        int rows = (count + perRow - 1) / perRow;
        return Padding.Along(axis) + (axis == Axis.HORIZONTAL
            ? Extent(Math.Min(count, perRow), cellWidth, Spacing)
            : Extent(rows, cellHeight, RowSpacing));
    }

    public override void Arrange(Axis axis)
    {
        List<RectTransform> placed = Placed();
        int perRow = ColumnsIn(Rect.Width);
        for (int i = 0; i < placed.Count; i++)
        {
            if (axis == Axis.VERTICAL)
            {
                placed[i].SetInset(axis, Padding.Top + i / perRow * (cellHeight + RowSpacing), cellHeight);
                continue;
            }

            // The last row may be shorter and is aligned by its own length: of 8 cells at 3 per
            // row, it holds 2.
            int inThisRow = Math.Min(perRow, placed.Count - i / perRow * perRow);
            float spare = Rect.Width - Padding.Along(axis) - Extent(inThisRow, cellWidth, Spacing);
            placed[i].SetInset(axis, Padding.Left + StartOf(Along, spare) + i % perRow * (cellWidth + Spacing), cellWidth);
        }
    }

    /// <summary>
    /// Cells have one gap fewer than their number, so one spacing is added before dividing: width
    /// 320, cells of 100 and spacing 10 give 330 / 110 = 3. The 0.01 keeps a rounding error from
    /// losing a column that just fits.
    /// </summary>
    private int ColumnsIn(float width) => columns > 0
        ? columns
        : Math.Max(1, (int)((width - Padding.Along(Axis.HORIZONTAL) + Spacing + 0.01f) / (cellWidth + Spacing)));

    private static float Extent(int count, float size, float spacing) => count == 0 ? 0 : count * size + (count - 1) * spacing;
}
