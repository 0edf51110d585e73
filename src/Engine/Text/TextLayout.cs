using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// A text broken into lines for a given room; made once and drawn many times. Its places count from the room's top
/// left, y downwards. Without a limit the room is as large as the text.
/// </summary>
public sealed class TextLayout : IDisposable
{
    private const int SIZE_STEPS = 8;
    private const float SMALLEST = 0.001f;

    private readonly TextCells cells;
    private readonly TextFormat format;
    private readonly IReadOnlyList<TextLine> lines;
    private readonly TextPlaces places;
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
        places = new TextPlaces(cells, format, broken, size, room.Width, room.Height);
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
    public float Top => places.Top;

    public bool IsRightToLeft => format.RightToLeft;

    /// <summary>After automatic sizing.</summary>
    public float FontSize { get; }

    public int LineCount => lines.Count;

    /// <summary>What stands on each line, in the order in which it is read.</summary>
    public IEnumerable<string> LineTexts => lines.Select(line => string.Concat(
        Enumerable.Range(line.First, line.End - line.First).Select(cell => Text.Substring(cells[cell].Start, cells[cell].Length))));

    /// <summary>The size of the smallest letters, which a tag may have made smaller than the rest.</summary>
    public float SmallestSize => FontSize * Enumerable.Range(0, cells.Count)
        .Where(index => cells[index].Kind == CellKind.Letter).Select(index => cells[index].Size).DefaultIfEmpty(1).Min();

    /// <summary>Something doesn't fit the room: it is left out or stands outside.</summary>
    public bool IsCutOff { get; }

    public static TextLayout Create(string text, TextFormat format, float width = float.PositiveInfinity,
        float height = float.PositiveInfinity, ITextSprites? sprites = null)
    {
        format = WithSize(format);
        // The fonts are shared; texts may be laid out on any thread.
        lock (Fonts.Gate)
        {
            var cells = new TextCells(text, format, sprites);
            TextLines lines = Fit(cells, format, width, height, out float size);
            if (format is { Wrap: true, IsTyped: false })   // what somebody is typing stays where it is
                lines.Balance(format.Alignment == TextAlignment.Center);
            return new TextLayout(cells, format, lines, size, new SKSize(width, height), sprites);
        }
    }

    /// <summary>The room that a text takes at its full size.</summary>
    public static SKSize Measure(string text, TextFormat format, float width = float.PositiveInfinity, ITextSprites? sprites = null)
    {
        if (text.Length == 0)
            return SKSize.Empty;
        format = WithSize(format);
        lock (Fonts.Gate)
        {
            var lines = new TextLines(new TextCells(text, format, sprites), format, width / format.Size, float.PositiveInfinity);
            if (format is { Wrap: true, IsTyped: false })   // what somebody is typing stays where it is
                lines.Balance(format.Alignment == TextAlignment.Center);
            return new SKSize(lines.Width * format.Size, lines.Height * format.Size);
        }
    }

    /// <summary>Colours and pictures are multiplied by the tint.</summary>
    public void Draw(SKCanvas canvas, SKColorF tint, float opacity = 1) => painting.Draw(canvas, tint, opacity);

    public void Draw(SKCanvas canvas) => Draw(canvas, new SKColorF(1, 1, 1));

    /// <summary>The id of the link under a point.</summary>
    public string? LinkAt(float x, float y) => places.LinkAt(x, y);

    /// <summary>The place between two characters that is nearest to a point, counted in <see cref="Text"/>.</summary>
    public int IndexAt(float x, float y) => places.IndexAt(x, y);

    /// <summary>Where the character that is nearest to a point begins.</summary>
    public int CharacterAt(float x, float y) => places.CharacterAt(x, y);

    /// <summary>The first place in the line of this one.</summary>
    public int LineStart(int index) => places.LineStart(index);

    /// <summary>The last place in the line of this one.</summary>
    public int LineEnd(int index) => places.LineEnd(index);

    /// <summary>Where a caret before this character stands: a rectangle without width, as high as the line.</summary>
    public SKRect CaretAt(int index) => places.CaretAt(index);

    /// <summary>One rectangle for each line that the selection touches; several where directions mix.</summary>
    public IReadOnlyList<SKRect> SelectionRects(int from, int to) => places.SelectionRects(from, to);

    public void Dispose() => painting.Dispose();

    // A text that grows out of nothing begins with size 0, and everything here is a share of its size.
    private static TextFormat WithSize(TextFormat format) =>
        format.Size >= SMALLEST ? format : format with { Size = SMALLEST };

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

    private void Paint()
    {
        for (int i = 0; i < lines.Count; i++)
        {
            TextLine line = lines[i];
            float baseline = places.Baseline(i);
            int end = line.End;
            while (end > line.First && cells[end - 1].Kind == CellKind.Space)
                end--;   // or the line below a word would go on behind it
            for (int cell = line.First; cell < end; cell++)
                painting.Add(cells, cells[cell], cells.Spans[cells[cell].Span], places.CellX(cell), baseline, FontSize);
            if (line.Shortened)
                PaintEllipsis(line, baseline);
        }
        painting.Finish();
    }

    private void PaintEllipsis(TextLine line, float baseline)
    {
        ref readonly TextCell dots = ref cells[cells.Count];
        TextSpan span = cells.Spans[line.End > line.First ? cells[line.End - 1].Span : 0];
        float x = places.CellX(line.End) - (format.RightToLeft ? dots.Advance * FontSize : 0);
        painting.Add(cells, dots, span, x, baseline, FontSize);
    }
}
