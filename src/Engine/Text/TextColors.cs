/*
 * Turns a colour written as a name or as hex digits into an SKColorF; both routes yield one uint
 * packed as RRGGBBAA, red highest, which a single step then unpacks.
 */
using System.Globalization;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>The colours that a text may name.</summary>
internal static class TextColors
{
    private static readonly Dictionary<string, uint> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = 0x000000FF, ["white"] = 0xFFFFFFFF, ["grey"] = 0x808080FF, ["gray"] = 0x808080FF,
        ["red"] = 0xFF0000FF, ["green"] = 0x008000FF, ["blue"] = 0x0000FFFF, ["lightblue"] = 0xADD8E6FF,
        ["yellow"] = 0xFFEB04FF, ["orange"] = 0xFF8000FF, ["purple"] = 0xA020F0FF, ["magenta"] = 0xFF00FFFF,
        ["cyan"] = 0x00FFFFFF, ["brown"] = 0xA52A2AFF, ["lime"] = 0x00FF00FF, ["pink"] = 0xFFC0CBFF,
    };

    /// <summary>A name, #RRGGBB or #RRGGBBAA; #RGB and #RGBA for short.</summary>
    public static bool TryParse(string text, out SKColorF color)
    {
        bool known = names.TryGetValue(text, out uint value) || TryParseHex(text, out value);
        // When neither route succeeds, value is 0, so the caller gets false together with a fully
        // transparent black.
        color = new SKColorF((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
        return known;
    }

    private static bool TryParseHex(string text, out uint value)
    {
        value = 0;
        if (!text.StartsWith('#'))
            return false;
        string digits = text[1..];
        // Doubling comes before the alpha step, so #F80 grows to FF8800 and then to FF8800FF,
        // while four digits already bring their own alpha.
        if (digits.Length is 3 or 4)
            digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        if (digits.Length == 6)
            digits += "FF";
        return digits.Length == 8 && uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out value);
    }
}
