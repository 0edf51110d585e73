/*
 * Defines the palettes that Woodcut paints with, and the mixing of colours behind them. The named
 * materials are parsed once from hex text, while From and Dyed derive new sets by moving colours
 * towards white, Ink or a dye. That mixing runs through Colours.Towards, which blends channel by
 * channel.
 */
using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>One material in four tones, from the light that falls on it to its engraved shade.</summary>
public readonly record struct Tones(SKColor Light, SKColor Middle, SKColor Deep, SKColor Shade)
{
    /// <summary>
    /// Static fields are set from top to bottom, so a material here that is built with From or Dyed
    /// has to stand below this one.
    /// </summary>
    public static readonly SKColor Ink = SKColor.Parse("#120C09");

    public static readonly Tones Vellum = Of("#FFF8E6", "#F0D9AE", "#C79A62", "#54230F");
    public static readonly Tones Bone = Of("#FFF5E0", "#E2D2B4", "#A08B6C", "#3B2516");
    public static readonly Tones Ember = Of("#FFF3C4", "#FFB14A", "#EC5E17", "#7A1F06");
    public static readonly Tones Verdigris = Of("#E4FFF3", "#7ED9BC", "#2F9A80", "#0C3F37");
    public static readonly Tones Wax = Of("#FFD9CB", "#EE7A61", "#B5302A", "#560F14");
    public static readonly Tones Brass = Of("#FFF6D8", "#F0C873", "#B98A43", "#4A2C0C");
    public static readonly Tones Silver = Of("#FFFFFF", "#D5D2CB", "#918B84", "#2F2B28");
    public static readonly Tones Iron = Of("#E4DFD5", "#A9A398", "#77716A", "#262220");
    public static readonly Tones Wood = Of("#FFE7C4", "#C8935A", "#8C5A2E", "#3F220E");
    public static readonly Tones Sky = Of("#E8F8FF", "#9ED9F5", "#4A94C2", "#12395C");

    /// <summary>The tones of something that is made of one colour.</summary>
    public static Tones From(SKColor colour) => new(
        colour.Towards(SKColors.White, 0.62f), colour.Towards(SKColors.White, 0.18f),
        colour.Towards(Ink, 0.22f), colour.Towards(Ink, 0.72f));

    /// <summary>The same material, tinted with another colour.</summary>
    public Tones Dyed(SKColor colour) => new(
        Light.Towards(colour, 0.18f), Middle.Towards(colour, 0.62f),
        Deep.Towards(colour.Towards(Ink, 0.4f), 0.62f), Shade);

    private static Tones Of(string light, string middle, string deep, string shade) =>
        new(SKColor.Parse(light), SKColor.Parse(middle), SKColor.Parse(deep), SKColor.Parse(shade));
}

public static class Colours
{
    /// <summary>
    /// Alpha is blended too, so mixing with a translucent colour makes the result translucent.
    /// </summary>
    public static SKColor Towards(this SKColor from, SKColor to, float share) => new(
        Step(from.Red, to.Red, share), Step(from.Green, to.Green, share),
        Step(from.Blue, to.Blue, share), Step(from.Alpha, to.Alpha, share));

    /// <summary>
    /// Replaces the alpha instead of multiplying it, and cuts off the fraction: 0.35 becomes 89 of
    /// 255.
    /// </summary>
    public static SKColor Fade(this SKColor colour, float alpha) => colour.WithAlpha((byte)(alpha * 255));

    /// <summary>
    /// A share from 0 to 1 keeps the result between both ends and so within a byte; black moved
    /// 0.62 towards white gives 158.
    /// </summary>
    private static byte Step(byte from, byte to, float share) => (byte)Math.Round(float.Lerp(from, to, share));
}
