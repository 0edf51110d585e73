using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Where the lines and characters of a text stand in its room, and what stands at a point of it.</summary>
internal sealed class TextPlaces
{
    private readonly TextCells cells;
    private readonly TextFormat format;
    private readonly IReadOnlyList<TextLine> lines;
    private readonly float size;
    private readonly float[] cellX;
    private readonly float[] lineY;

    public TextPlaces(TextCells cells, TextFormat format, TextLines broken, float size, float roomWidth, float roomHeight)
    {
        this.cells = cells;
        this.format = format;
        this.size = size;
        lines = broken.Lines;
        lineY = PlaceLines(float.IsFinite(roomHeight) ? roomHeight - broken.Height * size : 0);
        cellX = new float[cells.Count + 1];
        foreach (TextLine line in lines)
            PlaceCells(line, float.IsFinite(roomWidth) ? roomWidth : broken.Width * size);
    }

    public float Top => lineY[0];

    /// <summary>The left edge of a character; behind the last one of a line, the place where the next would begin.</summary>
    public float CellX(int cell) => cellX[cell];

    public float Baseline(int line) => (lineY[line] + lineY[line + 1] + cells.Capital * lines[line].Size * size) / 2;

    public string? LinkAt(float x, float y)
    {
        int line = LineAt(y);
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
        for (int i = line.First; i < line.End; i++)
        {
            float middle = cellX[i] + cells[i].Advance * size / 2;
            if (format.RightToLeft ? x > middle : x < middle)
                return cells[i].Start;
        }
        return EndOf(line);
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
        int first = CellAt(int.Min(from, to)), end = CellAt(int.Max(from, to));
        for (int i = 0; i < lines.Count; i++)
        {
            int start = int.Max(first, lines[i].First), stop = int.Min(end, lines[i].End);
            if (start >= stop)
                continue;
            float a = EdgeOf(start, i), b = EdgeOf(stop, i);
            rects.Add(new SKRect(float.Min(a, b), lineY[i], float.Max(a, b), lineY[i + 1]));
        }
        return rects;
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

    private void PlaceCells(TextLine line, float room)
    {
        float width = line.Width * size;
        float pen = format.Alignment switch
        {
            TextAlignment.Left => 0,
            TextAlignment.Center => (room - width) / 2,
            _ => room - width,
        };
        if (format.RightToLeft)
            pen += width;
        for (int i = line.First; i < line.End; i++)
        {
            float advance = cells[i].Advance * size;
            if (format.RightToLeft)
                pen -= advance;
            cellX[i] = pen;
            if (!format.RightToLeft)
                pen += advance;
        }
        // The edge behind the line's last character, for a caret and for the ellipsis.
        if (line.End == cells.Count || line.Shortened || cells[line.End].Kind == CellKind.LineEnd)
            cellX[line.End] = pen;
    }

    private int LineAt(float y)
    {
        int line = 0;
        while (line < lines.Count - 1 && y >= lineY[line + 1])
            line++;
        return line;
    }

    private int LineOf(int cell)
    {
        int line = lines.Count - 1;
        while (line > 0 && cell < lines[line].First)
            line--;
        return line;
    }

    // Behind the space at which a line was broken, a caret would stand in the next line.
    private int EndOf(TextLine line)
    {
        bool wrapped = line.End < cells.Count && line.End > line.First && cells[line.End].Kind != CellKind.LineEnd;
        return StartOf(wrapped ? line.End - 1 : line.End);
    }

    private int StartOf(int cell) => cell < cells.Count ? cells[cell].Start : cells.Text.Length;

    private int CellAt(int index)
    {
        int cell = 0;
        while (cell < cells.Count && cells[cell].Start + cells[cell].Length <= index)
            cell++;
        return cell;
    }

    // The side of a character on which reading reaches it.
    private float EdgeOf(int cell, int line)
    {
        bool behind = cell >= lines[line].End && cell > lines[line].First;
        int of = behind ? lines[line].End - 1 : cell;
        bool right = behind != format.RightToLeft;
        return cellX[of] + (right && of < lines[line].End ? cells[of].Advance * size : 0);
    }
}
