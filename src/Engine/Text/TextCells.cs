using System.Globalization;
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace EmberAndOath.Engine;

/// <summary>
/// A text taken apart: its characters with their fonts, glyphs and widths for a size of 1, before it is known how
/// large it becomes and where its lines end.
/// </summary>
internal sealed class TextCells
{
    /// <summary>As a share of the text's size.</summary>
    public const float PICTURE_HEIGHT = 1.1f;

    /// <summary>Of the text's size. Heavy fonts have narrower spaces, which vanish in a small window.</summary>
    private const float NARROWEST_WORD_GAP = 0.24f;

    private const int BOLDER = 200;
    private const char ELLIPSIS = '…', NO_BREAK_SPACE = '\u00A0';

    private static readonly Buffer buffer = new();

    private readonly TextFormat format;
    private readonly List<TextCell> cells;
    private readonly FontChain chain;
    private readonly FontChain boldChain;

    public TextCells(string text, TextFormat format, ITextSprites? sprites)
    {
        this.format = format;
        (Text, Spans) = format.RichText && text.Contains('<') ? TextMarkup.Parse(text, format.Size) : (text, [new TextSpan(0)]);
        chain = Fonts.Chain(format.Family, format.Weight);
        boldChain = Spans.Exists(span => span.Bold) ? Fonts.Chain(format.Family, format.Weight + BOLDER) : chain;
        cells = new List<TextCell>(Text.Length + 1);
        Glyphs = new List<Glyph>(Text.Length + 1);

        Split(sprites);
        Count = cells.Count;
        if (format.Ellipsis)
            AddEllipsis();
        Shape();
        Capital = chain.First.Capital;
        Line = format.LineHeight > 0 ? format.LineHeight / format.Size : chain.First.Line;
    }

    /// <summary>Without its tags.</summary>
    public string Text { get; }

    public List<TextSpan> Spans { get; }

    public List<Glyph> Glyphs { get; }

    /// <summary>Without the ellipsis, which stands behind the last cell where the format asks for one.</summary>
    public int Count { get; }

    public float Capital { get; }

    public float Line { get; }

    public float LetterSpacing => format.RightToLeft ? 0 : format.LetterSpacing / format.Size;

    public ref readonly TextCell this[int index] => ref CollectionsMarshal.AsSpan(cells)[index];

    private void Split(ITextSprites? sprites)
    {
        int span = 0;
        for (int at = 0; at < Text.Length;)
        {
            while (span + 1 < Spans.Count && Spans[span + 1].Start <= at)
                span++;
            int length = CharacterLength(at);
            TextSpan style = Spans[span];
            var cell = new TextCell
            {
                Start = at, Length = length, Span = span, Size = style.Size, Kind = KindOf(Text[at], style),
                Level = format.RightToLeft ? (byte)1 : (byte)0,
            };
            if (cell.Kind == CellKind.Picture)
                cell.Advance = PICTURE_HEIGHT * style.Size * ShapeOf(style.Sprite!, sprites);
            cell.Face = cell.Kind == CellKind.Letter ? ChainFor(style).FaceFor(Text.AsSpan(at, length)) : ChainFor(style).First;
            cells.Add(cell);
            at += length;
        }
        Span<TextCell> all = CollectionsMarshal.AsSpan(cells);
        if (format is { RightToLeft: true, IsTyped: false })
            ReadingOrder.TurnForeignWords(Text, all);
        for (int i = 0; i + 1 < all.Length; i++)
            all[i].BreakAfter = LineBreaks.Between(Text, all[i].Start, all[i + 1].Start);
        if (format.IsTyped)
            ReadingOrder.Find(Text, all, format.RightToLeft);
    }

    private int CharacterLength(int at) =>
        at + 1 == Text.Length || Text[at] < 0x300 && Text[at + 1] < 0x300 && Text[at] != '\r'
            ? 1
            : StringInfo.GetNextTextElementLength(Text.AsSpan(at));

    private static CellKind KindOf(char character, TextSpan style) => character switch
    {
        '\n' or '\r' or '\u2028' or '\u2029' => CellKind.LineEnd,
        TextMarkup.PICTURE when style.Sprite != null => CellKind.Picture,
        _ => LineBreaks.IsSpace(character) ? CellKind.Space : CellKind.Letter,
    };

    private static float ShapeOf(string sprite, ITextSprites? sprites) =>
        sprites != null && sprites.TryGet(sprite, out _, out SKRect source) && source.Height > 0 ? source.Width / source.Height : 1;

    private FontChain ChainFor(TextSpan style) =>
        style.Family is { } family ? Fonts.Chain(family, format.Weight + (style.Bold ? BOLDER : 0)) : style.Bold ? boldChain : chain;

    private void AddEllipsis() => cells.Add(new TextCell
    {
        Start = Text.Length, Length = 1, Size = 1, Face = chain.FaceFor([ELLIPSIS]),
    });

    // Neighbours of one font are shaped together, for the sake of their kerning.
    private void Shape()
    {
        for (int first = 0; first < cells.Count;)
        {
            int end = first + 1;
            while ((format.IsTyped || !format.RightToLeft) && end < Count && Joins(cells[first], cells[end]))
                end++;
            if (cells[first].Kind is CellKind.Letter or CellKind.Space)
                ShapeRun(first, end);
            first = end;
        }

        foreach (ref TextCell cell in CollectionsMarshal.AsSpan(cells)[..Count])
        {
            if (IsWordGap(cell.Start))
                cell.Advance = MathF.Max(cell.Advance, NARROWEST_WORD_GAP * cell.Size);
        }
    }

    // A no-break space also groups the digits of a number and stands before a colon, where it may be narrow.
    private bool IsWordGap(int at)
    {
        if (Text[at] != NO_BREAK_SPACE || at == 0 || at + 1 == Text.Length)
            return Text[at] == ' ';

        char before = Text[at - 1], after = Text[at + 1];
        return char.IsLetterOrDigit(before) && char.IsLetterOrDigit(after) && !(char.IsDigit(before) && char.IsDigit(after));
    }

    // A letter that is kerned against the space after it closes the gap between two words.
    private static bool Joins(in TextCell first, in TextCell next) =>
        first.Face == next.Face && first.Size == next.Size && first.Level == next.Level
        && first.Kind is CellKind.Letter or CellKind.Space && next.Kind == first.Kind;

    private void ShapeRun(int first, int end)
    {
        Span<TextCell> run = CollectionsMarshal.AsSpan(cells)[first..end];
        int start = run[0].Start;
        ReadOnlySpan<char> characters = start == Text.Length ? [ELLIPSIS] : Text.AsSpan(start, run[^1].Start + run[^1].Length - start);
        int glyph = Glyphs.Count;
        if (format.IsTyped && run[0].RunsFromRight)
        {
            run[0].Face.Shape(buffer, characters, Direction.RightToLeft, Glyphs);
            ShareFromRight(run, glyph);
            return;
        }

        // Only letters with combining marks are shaped from right to left, because that would mirror brackets.
        bool marked = format.RightToLeft && run[0].Length > 1;
        run[0].Face.Shape(buffer, characters, marked ? Direction.RightToLeft : Direction.LeftToRight, Glyphs);

        for (int i = 0; i < run.Length; i++)
        {
            ref TextCell cell = ref run[i];
            cell.FirstGlyph = glyph;
            int cellEnd = cell.Start + cell.Length - start;
            for (; glyph < Glyphs.Count && (Glyphs[glyph].Character < cellEnd || i == run.Length - 1); glyph++)
                cell.Advance += Glyphs[glyph].Advance * cell.Size;
            cell.GlyphCount = glyph - cell.FirstGlyph;
            cell.Advance += LetterSpacing;
        }
    }

    // The glyphs stand from left to right, the last character's first.
    private void ShareFromRight(Span<TextCell> run, int glyph)
    {
        int melted = 0;
        for (int i = run.Length - 1; i >= 0; i--)
        {
            int first = glyph;
            float advance = 0;
            for (; glyph < Glyphs.Count && (Glyphs[glyph].Character >= run[i].Start - run[0].Start || i == 0); glyph++)
                advance += Glyphs[glyph].Advance * run[i].Size;
            if (glyph == first && i > 0)
            {
                melted++;
                continue;
            }
            // Letters that melted into one shape share its width, so that a caret can stand between them.
            foreach (ref TextCell cell in run.Slice(i, melted + 1))
            {
                cell.FirstGlyph = first;
                cell.GlyphCount = 0;
                cell.Advance = advance / (melted + 1);
            }
            run[i + melted].GlyphCount = glyph - first;
            melted = 0;
        }
    }
}
