using System.Globalization;
using System.Text;

namespace EmberAndOath.Engine;

/// <summary>
/// Finds out for a text as it is typed which way each character is read, and so where it stands in its line. Levels
/// count how often the direction turned: even ones run from the left, odd ones from the right.
/// </summary>
internal static class ReadingOrder
{
    private const string SIGNS_IN_NUMBERS = "+-.,:/'’\u00A0", SIGNS_AT_NUMBERS = "%#°$€£¥₩";

    private enum Reading : byte { EITHER, FROM_LEFT, FROM_RIGHT, NUMBER }

    /// <summary>The first letter decides how a text begins.</summary>
    public static bool BeginsAtRight(string text, bool withoutLetters)
    {
        foreach (Rune rune in text.EnumerateRunes())
        {
            if (ReadingOf(rune) is var reading and (Reading.FROM_LEFT or Reading.FROM_RIGHT))
                return reading == Reading.FROM_RIGHT;
        }
        return withoutLetters;
    }

    /// <summary>Sets the levels of a text's characters, paragraph by paragraph.</summary>
    public static void Find(string text, Span<TextCell> cells, bool beginsAtRight)
    {
        while (cells.Length > 0)
        {
            int end = 0;
            while (end < cells.Length && cells[end].Kind != CellKind.LineEnd)
                end++;
            FindInParagraph(text, cells[..end], beginsAtRight ? Reading.FROM_RIGHT : Reading.FROM_LEFT);
            cells = cells[int.Min(end + 1, cells.Length)..];
        }
    }

    /// <summary>
    /// For text that arrives arranged, with the last letter of foreign words first: gives these words their order back and
    /// marks them, so that lines of them follow each other as they are read.
    /// </summary>
    public static void TurnForeignWords(string text, Span<TextCell> cells)
    {
        while (cells.Length > 0)
        {
            int end = 0;
            bool isForeign = true;
            for (; end < cells.Length && cells[end].Kind != CellKind.LineEnd; end++)
                isForeign &= ReadingOf(text, cells[end]) != Reading.FROM_RIGHT;
            if (isForeign)
                Turn(cells[..end]);
            else
                TurnWithin(text, cells[..end]);
            cells = cells[int.Min(end + 1, cells.Length)..];
        }
    }

    /// <summary>Lists the characters of a line as they stand from left to right.</summary>
    public static void Arrange(TextCells cells, int first, bool beginsAtRight, Span<int> order)
    {
        int highest = 0, spaces = order.Length;
        // The spaces at a line's end belong to no word.
        while (spaces > 0 && cells[first + spaces - 1].Kind == CellKind.Space)
            spaces--;
        for (int i = 0; i < order.Length; i++)
        {
            order[i] = first + i;
            highest = int.Max(highest, cells[first + i].Level);
        }
        for (int level = highest; level > 0; level--)
        {
            for (int start = 0; start < order.Length; start++)
            {
                int end = start;
                while (end < order.Length && LevelOf(cells, order[end]) >= level)
                    end++;
                order[start..end].Reverse();
                start = end;
            }
        }

        int LevelOf(TextCells cells, int cell) => cell < first + spaces ? cells[cell].Level : beginsAtRight ? 1 : 0;
    }

    private static void TurnWithin(string text, Span<TextCell> cells)
    {
        for (int start = 0; start < cells.Length; start++)
        {
            if (ReadingOf(text, cells[start]) is not (Reading.FROM_LEFT or Reading.NUMBER))
                continue;
            int end = start + 1;
            for (int next = end; next < cells.Length && ReadingOf(text, cells[next]) is var reading and not Reading.FROM_RIGHT; next++)
                if (reading != Reading.EITHER)
                    end = next + 1;
            Turn(cells[start..end]);
            start = end - 1;
        }
    }

    private static void Turn(Span<TextCell> words)
    {
        words.Reverse();
        foreach (ref TextCell cell in words)
            cell.Level = 2;
    }

    private static void FindInParagraph(string text, Span<TextCell> cells, Reading whole)
    {
        Span<Reading> readings = cells.Length <= 512 ? stackalloc Reading[cells.Length] : new Reading[cells.Length];
        for (int i = 0; i < cells.Length; i++)
            readings[i] = ReadingOf(text, cells[i]);
        JoinNumbers(text, cells, readings);

        Reading letters = whole;
        for (int i = 0; i < readings.Length; i++)
        {
            if (readings[i] is Reading.FROM_LEFT or Reading.FROM_RIGHT)
                letters = readings[i];
            else if (readings[i] == Reading.NUMBER && letters == Reading.FROM_LEFT)
                readings[i] = Reading.FROM_LEFT;
        }
        FillGaps(readings, whole);
        for (int i = 0; i < cells.Length; i++)
            cells[i].Level = readings[i] == Reading.FROM_RIGHT ? (byte)1 : readings[i] == whole ? (byte)0 : (byte)2;
    }

    // "10,000" and "50%" stay in one piece.
    private static void JoinNumbers(string text, ReadOnlySpan<TextCell> cells, Span<Reading> readings)
    {
        for (int i = 0; i < cells.Length; i++)
        {
            if (readings[i] != Reading.EITHER)
                continue;
            bool before = i > 0 && readings[i - 1] == Reading.NUMBER, after = i + 1 < cells.Length && readings[i + 1] == Reading.NUMBER;
            char sign = text[cells[i].Start];
            if (before && after && SIGNS_IN_NUMBERS.Contains(sign) || (before || after) && SIGNS_AT_NUMBERS.Contains(sign))
                readings[i] = Reading.NUMBER;
        }
    }

    // Spaces and signs go with what surrounds them, or else with the whole.
    private static void FillGaps(Span<Reading> readings, Reading whole)
    {
        Reading before = whole;
        for (int i = 0; i < readings.Length; i++)
        {
            if (readings[i] != Reading.EITHER)
            {
                before = SideOf(readings[i]);
                continue;
            }
            int end = i;
            while (end < readings.Length && readings[end] == Reading.EITHER)
                end++;
            Reading after = end < readings.Length ? SideOf(readings[end]) : whole;
            readings[i..end].Fill(before == after ? before : whole);
            i = end - 1;
        }

        static Reading SideOf(Reading reading) => reading == Reading.NUMBER ? Reading.FROM_RIGHT : reading;
    }

    private static Reading ReadingOf(string text, in TextCell cell) =>
        Rune.TryGetRuneAt(text, cell.Start, out Rune rune) ? ReadingOf(rune) : Reading.EITHER;

    private static Reading ReadingOf(Rune rune) =>
        Rune.GetUnicodeCategory(rune) == UnicodeCategory.DecimalDigitNumber ? Reading.NUMBER
        : IsRightToLeft(rune.Value) ? Reading.FROM_RIGHT
        : Rune.IsLetter(rune) ? Reading.FROM_LEFT
        : Reading.EITHER;

    private static bool IsRightToLeft(int character) =>
        character is >= 0x590 and <= 0x8FF or >= 0xFB1D and <= 0xFDFF or >= 0xFE70 and <= 0xFEFE;
}
