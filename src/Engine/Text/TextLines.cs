namespace EmberAndOath.Engine;

/// <summary>A line's characters and its measures for a text size of 1. Its width leaves out the spaces at its end.</summary>
internal record struct TextLine(int First, int End, float Width)
{
    public float Size;
    public bool Shortened, BreaksWord;
}

/// <summary>Breaks a text into lines for a given room. All lengths are for a text size of 1.</summary>
internal sealed class TextLines
{
    // Rooms are often a measured width that was rounded on its way.
    private const float TOLERANCE = 0.005f;

    private readonly TextCells cells;
    private readonly List<TextLine> lines = [];
    private readonly float lineRoom;
    private readonly bool isCut;

    public TextLines(TextCells cells, TextFormat format, float width, float height)
    {
        this.cells = cells;
        lineRoom = format.Wrap ? width + TOLERANCE : float.PositiveInfinity;
        foreach ((int first, int end) in FindParagraphs())
            lines.AddRange(Break(first, end, lineRoom));
        Measure();

        int allowed = format.MaxLines > 0 ? format.MaxLines : int.MaxValue;
        if (format.Ellipsis)
            allowed = int.Min(allowed, LinesWithin(height));
        bool tooMany = lines.Count > allowed;
        if (tooMany)
            lines.RemoveRange(allowed, lines.Count - allowed);
        Fits = !tooMany && Width <= width + TOLERANCE && HeightOf(lines.Count) <= height + TOLERANCE;
        isCut = tooMany || format.Ellipsis && !Fits;
        if (format.Ellipsis && !Fits)
            Shorten(width + TOLERANCE, tooMany);
        Measure();
    }

    public IReadOnlyList<TextLine> Lines => lines;

    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>Everything is shown inside the room.</summary>
    public bool Fits { get; }

    /// <summary>A word was wider than the room and goes on in the next line.</summary>
    public bool BrokeWord => lines.Exists(line => line.BreaksWord);

    /// <summary>
    /// Makes the lines of a centred text about as long as each other, and where possible gives each paragraph's last line
    /// more than one word.
    /// </summary>
    public void Balance(bool isCentred)
    {
        if (lines.Count == 1 || isCut)
            return;

        lines.Clear();
        foreach ((int first, int end) in FindParagraphs())
        {
            List<TextLine> paragraph = Break(first, end, lineRoom);
            if (isCentred)
                paragraph = TakeNarrowest(paragraph);
            AvoidSingleWord(paragraph);
            lines.AddRange(paragraph);
        }
        Measure();
    }

    private IEnumerable<(int First, int End)> FindParagraphs()
    {
        int first = 0;
        for (int at = 0; at < cells.Count; at++)
        {
            if (cells[at].Kind != CellKind.LineEnd)
                continue;
            yield return (first, at);
            first = at + 1;
        }
        yield return (first, cells.Count);
    }

    private List<TextLine> Break(int first, int end, float room)
    {
        List<TextLine> broken = [NextLine(first, end, room)];
        while (broken[^1].End < end)
            broken.Add(NextLine(broken[^1].End, end, room));
        return broken;
    }

    // Breaks the paragraph again and again with a little less room, as long as that makes its widest line narrower without
    // costing a line, height or a broken word.
    private List<TextLine> TakeNarrowest(List<TextLine> paragraph)
    {
        float width = paragraph.Max(line => line.Width);
        while (paragraph.Count > 1)
        {
            List<TextLine> narrower = Break(paragraph[0].First, paragraph[^1].End, width - TOLERANCE);
            float newWidth = narrower.Max(line => line.Width);
            if (newWidth >= width || narrower.Count > paragraph.Count || narrower.Exists(line => line.BreaksWord)
                || narrower.Sum(SizeOf) > paragraph.Sum(SizeOf))
                break;
            (paragraph, width) = (narrower, newWidth);
        }
        return paragraph;
    }

    // Moves a word from the line above to a last line that has only one word, if both words fit there and the line above keeps one.
    private void AvoidSingleWord(List<TextLine> paragraph)
    {
        if (paragraph.Count == 1 || StartOfLastWord(paragraph[^1]) > paragraph[^1].First)
            return;

        TextLine above = paragraph[^2];
        int word = StartOfLastWord(above);
        TextLine last = NextLine(word, paragraph[^1].End, float.PositiveInfinity);
        if (word > above.First && last.Width <= lineRoom)
        {
            paragraph[^2] = NextLine(above.First, word, float.PositiveInfinity);
            paragraph[^1] = last;
        }
    }

    private int StartOfLastWord(TextLine line)
    {
        int at = line.End - 1;   // this may be the space behind the word
        while (at > line.First && cells[at - 1].Kind != CellKind.Space)
            at--;
        return at;
    }

    private TextLine NextLine(int first, int end, float room)
    {
        int breakAt = -1;
        float pen = 0, width = 0, widthAtBreak = 0;
        for (int at = first; at < end; at++)
        {
            ref readonly TextCell cell = ref cells[at];
            if (cell.Kind != CellKind.Space)
            {
                if (pen + cell.Advance - cells.LetterSpacing > room && at > first)
                    return breakAt < 0 ? new TextLine(first, at, width) { BreaksWord = true } : new TextLine(first, breakAt, widthAtBreak);
                width = pen + cell.Advance - cells.LetterSpacing;
            }
            pen += cell.Advance;
            if (cell.BreakAfter)
                (breakAt, widthAtBreak) = (at + 1, width);
        }
        return new TextLine(first, end, width);
    }

    private void Measure()
    {
        Width = 0;
        Height = 0;
        for (int i = 0; i < lines.Count; i++)
        {
            TextLine line = lines[i];
            line.Size = SizeOf(line);
            lines[i] = line;
            Width = float.Max(Width, line.Width);
            Height += line.Size * cells.Line;
        }
    }

    // A line of small print is lower, one with a large word higher. An empty one is as high as the text.
    private float SizeOf(TextLine line)
    {
        float size = 0;
        for (int i = line.First; i < line.End; i++)
            if (cells[i].Kind != CellKind.Space)
                size = float.Max(size, cells[i].Size);
        return size > 0 ? size : 1;
    }

    private int LinesWithin(float height)
    {
        int count = 1;
        while (count < lines.Count && HeightOf(count + 1) <= height + TOLERANCE)
            count++;
        return count;
    }

    // The air above the first line and below the last may stick out of the room.
    private float HeightOf(int count)
    {
        float height = 0;
        for (int i = 0; i < count; i++)
            height += lines[i].Size * cells.Line;
        return height - float.Max(0, cells.Line - 1) * float.Max(lines[0].Size, lines[count - 1].Size);
    }

    private void Shorten(float room, bool endsEarly)
    {
        for (int i = 0; i < lines.Count; i++)
            if (lines[i].Width > room || endsEarly && i == lines.Count - 1)
                lines[i] = Shorten(lines[i], room);
    }

    private TextLine Shorten(TextLine line, float room)
    {
        float pen = cells[cells.Count].Advance, width = pen;
        int end = line.First;
        for (int at = line.First; at < cells.Count && cells[at].Kind != CellKind.LineEnd && pen + cells[at].Advance <= room; at++)
        {
            pen += cells[at].Advance;
            if (cells[at].Kind != CellKind.Space)
                (end, width) = (at + 1, pen);
        }
        return new TextLine(line.First, end, width) { Shortened = true };
    }
}
