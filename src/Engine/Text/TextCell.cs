namespace EmberAndOath.Engine;

internal enum CellKind : byte { Letter, Space, LineEnd, Picture }

/// <summary>One character as a reader counts them, whatever it is made of. Lengths are for a text size of 1.</summary>
internal struct TextCell
{
    public int Start;
    public int Length;
    public int Span;
    public int FirstGlyph;
    public int GlyphCount;
    public float Advance;
    public float Size;
    public CellKind Kind;
    public bool BreakAfter;

    /// <summary>Odd where reading goes from right to left.</summary>
    public byte Level;

    public FontFace Face;

    public readonly bool RunsFromRight => (Level & 1) == 1;
}
