/*
 * Works out once where each line and character of a broken text stands, then answers questions
 * about points, carets and selections from that. The constructor fills lineY first and then cellX,
 * line by line; nothing changes them later. Three kinds of position are in play: places in the
 * text, cells, and coordinates in the room. CellAt and StartOf translate between the first two,
 * LineAt and NearestCell lead from a point to a cell, and EdgeOf leads from a cell to a caret.
 */
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Where the lines and characters of a text stand in its room, and what stands at a point of it.</summary>
internal sealed class TextPlaces
{
    private readonly TextCells cells;
    private readonly TextFormat format;
    private readonly IReadOnlyList<TextLine> lines;
    private readonly float size;
    /// <summary>
    /// Has one entry more than there are cells, for the edge behind the text's last one.
    /// </summary>
    private readonly float[] cellX;
    /// <summary>
    /// The top of each line and, as the last entry, the bottom of the last line, so line i reaches
    /// from lineY[i] to lineY[i + 1].
    /// </summary>
    private readonly float[] lineY;

    public TextPlaces(TextCells cells, TextFormat format, TextLines broken, float size, float roomWidth, float roomHeight)
    {
        this.cells = cells;
        this.format = format;
        this.size = size;
        lines = broken.Lines;
        // The spare height is negative if the text is higher than its room: 120 in 100 begins at
        // -10 when centred. An endless room has none.
        lineY = PlaceLines(float.IsFinite(roomHeight) ? roomHeight - broken.Height * size : 0);
        cellX = new float[cells.Count + 1];
        float width = broken.Width * size, room = float.IsFinite(roomWidth) ? roomWidth : width;
        // At the left of its room, a text that is read from the right still begins all its lines at one edge.
        float leftRoom = format is { RightToLeft: true, IsTyped: false } ? width : 0;
        foreach (TextLine line in lines)
            PlaceCells(line, room, leftRoom);
    }

    public float Top => lineY[0];

    /// <summary>The left edge of a character; behind the last one of a line, the place where the next would begin.</summary>
    public float CellX(int cell) => cellX[cell];

    /// <summary>
    /// Puts the capitals in the middle of the line: in one from 0 to 30 with capitals 14 high, the
    /// baseline is at 22, which leaves 8 above and 8 below.
    /// </summary>
    public float Baseline(int line) => (lineY[line] + lineY[line + 1] + cells.Capital * lines[line].Size * size) / 2;

    public string? LinkAt(float x, float y)
    {
        int line = LineAt(y);
        // LineAt gives the nearest line even for a point outside the text, but a link must really
        // be hit.
        if (y < lineY[line] || y >= lineY[line + 1])
            return null;
        for (int i = lines[line].First; i < lines[line].End; i++)
            if (x >= cellX[i] && x < cellX[i] + cells[i].Advance * size)
                return cells.Spans[cells[i].Span].Link;
        return null;
    }

    public int IndexAt(float x, float y)
    {
        TextLine line = lines[LineAt(y)];
        int cell = NearestCell(line, x);
        if (cell < 0)
            return EndOf(line);
        // The side on which a character begins depends on its direction. The left half of a
        // left-to-right one and the right half of a right-to-left one mean the place before it,
        // the other halves the place behind it.
        bool isRightHalf = x >= cellX[cell] + cells[cell].Advance * size / 2;
        if (isRightHalf == cells[cell].RunsFromRight)
            return cells[cell].Start;
        return cell + 1 == line.End ? EndOf(line) : cells[cell + 1].Start;
    }

    public int CharacterAt(float x, float y)
    {
        TextLine line = lines[LineAt(y)];
        int cell = NearestCell(line, x);
        return cell < 0 ? EndOf(line) : cells[cell].Start;
    }

    public int LineStart(int index) => StartOf(lines[LineOf(CellAt(index))].First);

    public int LineEnd(int index) => EndOf(lines[LineOf(CellAt(index))]);

    public SKRect CaretAt(int index)
    {
        int cell = CellAt(index), line = LineOf(cell);
        float x = EdgeOf(cell, line);
        return new SKRect(x, lineY[line], x, lineY[line + 1]);
    }

    public IReadOnlyList<SKRect> SelectionRects(int from, int to)
    {
        var rects = new List<SKRect>();
        // The ends may come in either order, and the later one is left out; two equal ones give no
        // rectangles.
        int first = CellAt(int.Min(from, to)), end = CellAt(int.Max(from, to));
        for (int i = 0; i < lines.Count; i++)
        {
            int before = rects.Count;
            for (int cell = int.Max(first, lines[i].First); cell < int.Min(end, lines[i].End); cell++)
            {
                var rect = new SKRect(cellX[cell], lineY[i], cellX[cell] + cells[cell].Advance * size, lineY[i + 1]);
                // Only neighbours in the same line are joined. Where directions mix, the next cell
                // may stand elsewhere and begins a new rectangle.
                if (rects.Count > before && Touch(rects[^1], rect))
                    rects[^1] = SKRect.Union(rects[^1], rect);
                else
                    rects.Add(rect);
            }
        }
        return rects;

        // Looks at both sides, since right-to-left cells follow each other leftwards; 0.1 allows
        // for rounding.
        static bool Touch(SKRect one, SKRect other) => one.Left <= other.Right + 0.1f && other.Left <= one.Right + 0.1f;
    }

    private float[] PlaceLines(float spare)
    {
        float[] places = new float[lines.Count + 1];
        places[0] = format.VerticalAlignment switch
        {
            VerticalAlignment.Top => 0,
            VerticalAlignment.Middle => spare / 2,
            _ => spare,
        };
        for (int i = 0; i < lines.Count; i++)
            places[i + 1] = places[i] + lines[i].Size * cells.Line * size;
        return places;
    }

    private void PlaceCells(TextLine line, float room, float leftRoom)
    {
        // The width leaves out spaces at the end, while all counts them. If a right-to-left line
        // is 60 wide and 65 with its space, the pen begins 5 left of the line's edge. In a
        // shortened line the width includes the ellipsis instead, and the same difference keeps
        // room for it.
        float width = line.Width * size, all = 0;
        for (int i = line.First; i < line.End; i++)
            all += cells[i].Advance * size;
        float left = format.Alignment switch
        {
            TextAlignment.Left => float.Max(0, leftRoom - width),
            TextAlignment.Center => (room - width) / 2,
            _ => room - width,
        };
        // Spaces at the end stand outside.
        float pen = format.RightToLeft ? left + width - all : left;
        // Reading ends at the left edge in a right-to-left text and at the right edge otherwise.
        float end = format.RightToLeft ? pen : left + all;
        int count = line.End - line.First;
        bool mayMix = format.IsTyped || format.RightToLeft;
        Span<int> order = mayMix ? new int[count] : [];
        // Fills order with cell numbers from left to right, so the pen only ever moves rightwards
        // below.
        if (mayMix)
            ReadingOrder.Arrange(cells, line.First, format.RightToLeft, order);
        for (int i = 0; i < count; i++)
        {
            int cell = mayMix ? order[i] : line.First + i;
            cellX[cell] = pen;
            pen += cells[cell].Advance * size;
        }
        // The edge behind the line's last character, for a caret and for the ellipsis.
        if (line.End == cells.Count || line.Shortened || cells[line.End].Kind == CellKind.LineEnd)
            cellX[line.End] = end;
    }

    /// <summary>
    /// Gives -1 for a line without cells. Inside a cell the distance is 0, and of equally near
    /// cells the first in the text wins.
    /// </summary>
    private int NearestCell(TextLine line, float x)
    {
        int nearest = -1;
        float shortest = float.PositiveInfinity;
        for (int i = line.First; i < line.End; i++)
        {
            float distance = float.Max(0, float.Max(cellX[i] - x, x - cellX[i] - cells[i].Advance * size));
            if (distance < shortest)
                (nearest, shortest) = (i, distance);
        }
        return nearest;
    }

    /// <summary>
    /// A point above the text counts to the first line and one below it to the last.
    /// </summary>
    private int LineAt(float y)
    {
        int line = 0;
        while (line < lines.Count - 1 && y >= lineY[line + 1])
            line++;
        return line;
    }

    private int LineOf(int cell)
    {
        // Takes the last line that begins at or before the cell. A line break therefore belongs to
        // the line it ends, and a cell at which a line was wrapped to the line below.
        int line = lines.Count - 1;
        while (line > 0 && cell < lines[line].First)
            line--;
        return line;
    }

    // Behind the space at which a line was broken, a caret would stand in the next line.
    private int EndOf(TextLine line)
    {
        // If "one two" is wrapped behind the space, the first line ends with cell 4, but its last
        // place is 3, before the space.
        bool wrapped = line.End < cells.Count && line.End > line.First && cells[line.End].Kind != CellKind.LineEnd;
        return StartOf(wrapped ? line.End - 1 : line.End);
    }

    /// <summary>
    /// The cell numbered Count is the ellipsis, not a part of the text, so the end of the text is
    /// answered separately.
    /// </summary>
    private int StartOf(int cell) => cell < cells.Count ? cells[cell].Start : cells.Text.Length;

    /// <summary>
    /// An index inside a cell of several characters gives that cell: with a cell of length 2 at 0,
    /// index 1 gives cell 0 and index 2 gives cell 1. Behind the text it gives Count.
    /// </summary>
    private int CellAt(int index)
    {
        int cell = 0;
        while (cell < cells.Count && cells[cell].Start + cells[cell].Length <= index)
            cell++;
        return cell;
    }

    // Where the character before ends, because that is the one just typed: where directions meet, the next one begins elsewhere.
    private float EdgeOf(int cell, int line)
    {
        bool behind = cell > lines[line].First;
        int of = behind ? cell - 1 : cell;
        // Behind a character is its right edge if it runs from the left, and its left edge if it
        // runs from the right; before it, the reverse. An empty line has no character to measure,
        // so its stored edge is used.
        bool right = of < lines[line].End && behind != cells[of].RunsFromRight;
        return cellX[of] + (right ? cells[of].Advance * size : 0);
    }
}
