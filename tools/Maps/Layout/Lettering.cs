/*
 * Turns a territory's key into a title, breaks the title into one or two lines and measures them.
 * Lines and Width both measure at SIZE, so the widths hold only for names drawn at that size. All
 * fonts share one typeface, loaded once.
 */
using System.Globalization;
using SkiaSharp;

namespace EmberAndOath.Maps;

/// <summary>How the names of territories look and how much room they take.</summary>
public sealed class Lettering(string fontFile)
{
    public const float SIZE = 21;
    public const float LINE = 20;
    private const float LONGEST_LINE = 92;

    /// <summary>
    /// These stay small only after the first word: THE_ISLE_OF_MAN becomes The Isle of Man.
    /// </summary>
    private static readonly string[] SMALL_WORDS = ["de", "la", "le", "of", "sur", "the"];
    private static readonly string[] INITIALS = ["usa", "se", "ne", "nw", "e", "w", "s", "c", "i", "ii", "iii"];

    private readonly SKTypeface typeface = SKTypeface.FromFile(fontFile);

    /// <summary>
    /// Each call makes a new font, which the caller must dispose.
    /// </summary>
    public SKFont Font(float size) => new(typeface, size) { Edging = SKFontEdging.Antialias };

    /// <summary>"LE_HAVRE" is Le Havre, where no language table is at hand.</summary>
    public static string Title(string key) =>
        string.Join(' ', key.ToLower(CultureInfo.InvariantCulture).Split('_').Select((word, i) =>
            INITIALS.Contains(word) ? word.ToUpperInvariant()
            : i > 0 && SMALL_WORDS.Contains(word) ? word
            : char.ToUpperInvariant(word[0]) + word[1..]));

    /// <summary>Breaks a long name near its middle.</summary>
    public string[] Lines(string name)
    {
        using SKFont font = Font(SIZE);
        string[] words = name.Split(' ');
        if (words.Length == 1 || font.MeasureText(name) <= LONGEST_LINE)
            return [name];
        // Tries each gap between words and keeps the cut whose wider line is narrowest: A B C is
        // tried as A / B C and A B / C. Either line may still exceed LONGEST_LINE.
        return Enumerable.Range(1, words.Length - 1)
            .Select(cut => new[] { string.Join(' ', words[..cut]), string.Join(' ', words[cut..]) })
            .MinBy(lines => lines.Max(line => font.MeasureText(line)))!;
    }

    public float Width(string[] lines)
    {
        using SKFont font = Font(SIZE);
        return lines.Max(line => font.MeasureText(line));
    }
}
