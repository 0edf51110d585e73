using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The colours of the interface. EMBER is for what the player can do now, VERDIGRIS for paying and confirming, WAX for what is final or
/// dangerous, and BRASS for fine lines.
/// </summary>
public static class Palette
{
    public static readonly SKColor INK = Rgb(0x120C09);

    /// <summary>Darker than ink, for grooves and shades.</summary>
    public static readonly SKColor PITCH = Rgb(0x0A0604);

    public static readonly SKColor SOOT_0 = Rgb(0x17100C);
    public static readonly SKColor SOOT_1 = Rgb(0x221813);
    public static readonly SKColor SOOT_2 = Rgb(0x30231B);
    public static readonly SKColor SOOT_3 = Rgb(0x433227);
    public static readonly SKColor SOOT_4 = Rgb(0x5E4837);

    public static readonly SKColor VELLUM_LIGHT = Rgb(0xFBF0D8);
    public static readonly SKColor VELLUM = Rgb(0xF4E6C8);
    public static readonly SKColor VELLUM_DARK = Rgb(0xDDC79C);
    public static readonly SKColor VELLUM_SHADE = Rgb(0xB89A6A);

    /// <summary>Text on vellum.</summary>
    public static readonly SKColor PAPER_INK = Rgb(0x2B1A10);
    public static readonly SKColor PAPER_QUIET = Rgb(0x6B5138);

    /// <summary>Text on ember, and on verdigris.</summary>
    public static readonly SKColor ON_EMBER = Rgb(0x2B0F04), ON_VERDIGRIS = Rgb(0xF4FFF9);

    /// <summary>Text on soot.</summary>
    public static readonly SKColor TEXT = Rgb(0xFBF1DC);
    public static readonly SKColor TEXT_QUIET = Rgb(0xD6C5A6);
    public static readonly SKColor TEXT_FAINT = Rgb(0xA69F8D);
    public static readonly SKColor TEXT_DISABLED = Rgb(0x7D7266);

    /// <summary>Values within a sentence, and the line around the control with the keyboard focus.</summary>
    public static readonly SKColor VALUE = Rgb(0xF5FF8D);

    /// <summary>The line around everything that belongs to the player in a match.</summary>
    public static readonly SKColor OWN = Rgb(0xFFF3C4);

    /// <summary>Darkens everything behind a modal.</summary>
    public static readonly SKColor DIM = PITCH.WithAlpha(0xBD);

    /// <summary>The background of a row on a panel.</summary>
    public static readonly SKColor ROW = Rgb(0xFFE2AA).Fade(0.06f);

    public static readonly Accent EMBER = new(0xFFE0A0, 0xFFAE45, 0xF47A22, 0xC9440F, 0x6E2108);
    public static readonly Accent VERDIGRIS = new(0xB6F5DE, 0x4DC0A0, 0x2A917A, 0x176454, 0x0A362F);
    public static readonly Accent WAX = new(0xFFB3A1, 0xE25A45, 0xB5302A, 0x7C1A1D, 0x3D0B10);
    public static readonly Accent BRASS = new(0xFFEFC2, 0xE9BE6B, 0xB98A43, 0x7A5526, 0x3C2811);
    public static readonly Accent IRON = new(0xE4DFD5, 0xA9A398, 0x77716A, 0x4B4642, 0x262220);
    public static readonly Accent IRON_BUTTON = new(0xB79F83, 0x6B5443, 0x4A3A2E, 0x32261E, 0x1B130E);
    public static readonly Accent DISABLED = new(0x5B5048, 0x3D342D, 0x332B25, 0x2A231E, 0x17120F);
    public static readonly Accent TEAL = new(0xBFE9E6, 0x5DA7AA, 0x2C6E78, 0x17444F, 0x0B252E);
    public static readonly Accent SKY = new(0xDDF6FF, 0x7FD4FF, 0x2F97D6, 0x1A5A92, 0x0B2C4C);

    public static SKColor Rgb(uint value) => new(value | 0xFF000000);

    /// <param name="opacity">0 to 1.</param>
    public static SKColor Fade(this SKColor color, float opacity) => color.WithAlpha((byte)MathF.Round(255 * opacity));

    /// <param name="share">How much of the other colour: 0 to 1.</param>
    public static SKColor Mix(this SKColor color, SKColor other, float share) => new(
        Between(color.Red, other.Red, share), Between(color.Green, other.Green, share),
        Between(color.Blue, other.Blue, share), Between(color.Alpha, other.Alpha, share));

    private static byte Between(byte from, byte to, float share) => (byte)MathF.Round(from + (to - from) * share);
}
