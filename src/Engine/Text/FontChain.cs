namespace EmberAndOath.Engine;

/// <summary>The fonts that a text may take its characters from, in the order of preference.</summary>
internal sealed class FontChain(FontFace[] faces)
{
    private FontFace? first;

    /// <summary>The font that gives the lines their measures, and shows a box for what no font has.</summary>
    public FontFace First => first ??= faces.FirstOrDefault(face => face.Exists) ?? FontFace.Default;

    public FontFace FaceFor(int character)
    {
        if (First.Has(character))
            return First;
        foreach (FontFace face in faces)
            if (face.Exists && face.Has(character))
                return face;
        return First;
    }
}
