using System.Text;

namespace EmberAndOath.Engine;

/// <summary>The fonts that a text may take its characters from, in the order of preference.</summary>
internal sealed class FontChain(FontFace[] faces)
{
    private FontFace? first;

    /// <summary>The font that gives the lines their measures, and shows a box for what no font has.</summary>
    public FontFace First => first ??= faces.FirstOrDefault(face => face.Exists) ?? FontFace.Default;

    /// <summary>The font for one character as a reader counts them: if possible one that also has the character's marks.</summary>
    public FontFace FaceFor(ReadOnlySpan<char> character)
    {
        if (HasAll(First, character))
            return First;
        foreach (FontFace face in faces)
            if (face.Exists && HasAll(face, character))
                return face;
        Rune.DecodeFromUtf16(character, out _, out int length);
        return length < character.Length ? FaceFor(character[..length]) : First;
    }

    private static bool HasAll(FontFace face, ReadOnlySpan<char> character)
    {
        foreach (Rune part in character.EnumerateRunes())
            if (!face.Has(part.Value) && !IsUnseen(part.Value))
                return false;
        return true;
    }

    // What joins and colours emoji.
    private static bool IsUnseen(int part) => part is 0x200D or 0xFE0E or 0xFE0F or >= 0xE0020 and <= 0xE007F;
}
