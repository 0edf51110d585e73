using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// A text broken into lines for a given room; made once and drawn many times. Its places count from the room's top
/// left, y downwards. Without a limit the room is as large as the text.
/// </summary>
public sealed class TextLayout : IDisposable
{
    private const int SIZE_STEPS = 8;

    private readonly TextCells cells;
    private readonly TextFormat format;
    private readonly IReadOnlyList<TextLine> lines;
    private readonly float[] cellX;
    private readonly float[] lineY;
    private readonly TextPainting painting;

    private TextLayout(TextCells cells, TextFormat format, TextLines broken, float size, SKSize room, ITextSprites? sprites)
    {
        this.cells = cells;
        this.format = format;
        lines = broken.Lines;
        FontSize = size;
        Width = broken.Width * size;
        Height = cells.Text.Length == 0 ? 0 : broken.Height * size;
        IsCutOff = !broken.Fits;
        lineY = PlaceLines(float.IsFinite(room.Height) ? room.Height - broken.Height * size : 0);
        cellX = new float[cells.Count + 1];
        for (int i = 0; i < lines.Count; i++)
            PlaceCells(lines[i], float.IsFinite(room.Width) ? room.Width : Width);
        painting = new TextPainting(format, sprites);
        Paint();
    }

    /// <summary>Without its tags, and with U+FFFC for each picture.</summary>
    public string Text => cells.Text;

    /// <summary>Of the text, not of the room.</summary>
    public float Width { get; }

    /// <summary>Of the text, not of the room. An empty text has none.</summary>
    public float Height { get; }

    /// <summary>Where the text's first line begins in the room.</summary>
    public float Top => lineY[0];

    public bool IsRightToLeft => format.RightToLeft;

    /// <summary>After automatic sizing.</summary>
    public float FontSize { get; }

    public int LineCount => lines.Count;

    /// <summary>Something doesn't fit the room: it is left out or stands outside.</summary>
    public bool IsCutOff { get; }

    public static TextLayout Create(string text, TextFormat format, float width = float.PositiveInfinity,
        float height = float.PositiveInfinity, ITextSprites? sprites = null)
    {
        // The fonts are shared; texts may be laid out on any thread.
        lock (Fonts.Gate)
        {
            var cells = new TextCells(text, format, sprites);
            TextLines lines = Fit(cells, format, width, height, out float size);
            return new TextLayout(cells, format, lines, size, new SKSize(width, height), sprites);
        }
    }

    /// <summary>The room that a text takes at its full size.</summary>
    public static SKSize Measure(string text, TextFormat format, float width = float.PositiveInfinity, ITextSprites? sprites = null)
    {
        if (text.Length == 0)
            return SKSize.Empty;
        lock (Fonts.Gate)
        {
            var lines = new TextLines(new TextCells(text, format, sprites), format, width / format.Size, float.PositiveInfinity);
            return new SKSize(lines.Width * format.Size, lines.Height * format.Size);
        }
    }

    /// <summary>Colours and pictures are multiplied by the tint.</summary>
    public void Draw(SKCanvas canvas, SKColorF tint, float opacity = 1) => painting.Draw(canvas, tint, opacity);

    public void Draw(SKCanvas canvas) => Draw(canvas, new SKColorF(1, 1, 1));

    /// <summary>The id of the link under a point.</summary>
    public string? LinkAt(float x, float y)
    {
        int line = LineAt(y);
        if (y < lineY[line] || y >= lineY[line + 1])
            return null;
        for (int i = lines[line].First; i < lines[line].End; i++)
            if (x >= cellX[i] && x < cellX[i] + cells[i].Advance * FontSize)
                return cells.Spans[cells[i].Span].Link;
        return null;
    }

    /// <summary>The place between two characters that is nearest to a point, counted in the text without its tags.</summary>
    public int IndexAt(float x, float y)
    {
        TextLine line = lines[LineAt(y)];
        for (int i = line.First; i < line.End; i++)
        {
            float middle = cellX[i] + cells[i].Advance * FontSize / 2;
            if (format.RightToLeft ? x > middle : x < middle)
                return cells[i].Start;
        }
        return EndOf(line);
    }

    /// <summary>The first place in the line of this one.</summary>
    public int LineStart(int index) => StartOf(lines[LineOf(CellAt(index))].First);

    /// <summary>The last place in the line of this one.</summary>
    public int LineEnd(int index) => EndOf(lines[LineOf(CellAt(index))]);

    /// <summary>Where a caret before this character stands: a rectangle without width, as high as the line.</summary>
    public SKRect CaretAt(int index)
    {
        int cell = CellAt(index), line = LineOf(cell);
        float x = EdgeOf(cell, line);
        return new SKRect(x, lineY[line], x, lineY[line + 1]);
    }

    /// <summary>One rectangle for each line that the selection touches.</summary>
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

    public void Dispose() => painting.Dispose();

    private static TextLines Fit(TextCells cells, TextFormat format, float width, float height, out float size)
    {
        size = format.Size;
        var lines = new TextLines(cells, format, width / size, height / size);
        if (format.MinSize <= 0 || format.MinSize >= size || lines is { Fits: true, BrokeWord: false })
            return lines;

        float tooLarge = size;
        size = format.MinSize;
        lines = new TextLines(cells, format, width / size, height / size);
        for (int i = 0; i < SIZE_STEPS; i++)
        {
            float middle = (size + tooLarge) / 2;
            var trial = new TextLines(cells, format, width / middle, height / middle);
            if (trial is { Fits: true, BrokeWord: false })
                (size, lines) = (middle, trial);
            else
                tooLarge = middle;
        }
        return lines;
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
            places[i + 1] = places[i] + lines[i].Size * cells.Line * FontSize;
        return places;
    }

    private void PlaceCells(TextLine line, float room)
    {
        float width = line.Width * FontSize;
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
            float advance = cells[i].Advance * FontSize;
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

    private void Paint()
    {
        for (int i = 0; i < lines.Count; i++)
        {
            TextLine line = lines[i];
            float baseline = (lineY[i] + lineY[i + 1]) / 2 + cells.Capital / 2 * line.Size * FontSize;
            for (int cell = line.First; cell < line.End; cell++)
                painting.Add(cells, cells[cell], cells.Spans[cells[cell].Span], cellX[cell], baseline, FontSize);
            if (line.Shortened)
            {
                ref readonly TextCell dots = ref cells[cells.Count];
                TextSpan span = cells.Spans[line.End > line.First ? cells[line.End - 1].Span : 0];
                float x = format.RightToLeft ? cellX[line.End] - dots.Advance * FontSize : cellX[line.End];
                painting.Add(cells, dots, span, x, baseline, FontSize);
            }
        }
        painting.Finish();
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
        return cellX[of] + (right && of < lines[line].End ? cells[of].Advance * FontSize : 0);
    }
}
