/*
 * Measures the difference between two colours as seen with a given kind of colour blindness.
 * GetDistance sends both through ToLab, which turns the channels into linear light, applies the
 * blindness matrix and converts the result to CIELAB; the CIEDE2000 formula then compares them.
 * Nothing is stored between calls.
 */
using SkiaSharp;
using static System.MathF;

namespace EmberAndOath.Client.Tests;

/// <summary>How far apart two colours look (CIEDE2000), also to eyes that lack one of the three kinds of cones.</summary>
internal static class ColorVision
{
    /// <summary>What such an eye makes of red, green and blue light (Machado, Oliveira and Fernandes, 2009).</summary>
    public static readonly IReadOnlyDictionary<string, float[]> BLINDNESSES = new Dictionary<string, float[]>
    {
        ["red"] = [0.152286f, 1.052583f, -0.204868f, 0.114503f, 0.786281f, 0.099216f, -0.003882f, -0.048116f, 1.051998f],
        ["green"] = [0.367322f, 0.860646f, -0.227968f, 0.280085f, 0.672501f, 0.047413f, -0.01182f, 0.04294f, 0.968881f],
        ["blue"] = [1.255528f, -0.076749f, -0.178779f, -0.078411f, 0.930809f, 0.147602f, 0.004733f, 0.691367f, 0.3039f],
    };

    /// <summary>
    /// The blindness is a matrix of nine numbers, row by row; the identity matrix gives the
    /// distance for ordinary sight. Equal colours give 0.
    /// </summary>
    public static float GetDistance(SKColor one, SKColor other, float[] blindness)
    {
        (float l1, float a1, float b1) = ToLab(one, blindness);
        (float l2, float a2, float b2) = ToLab(other, blindness);
        // Stretches the a axis by up to 1.5 for greyish colours and hardly at all for strong ones;
        // at a mean strength of 25 the factor is about 1.15.
        float grey = 1.5f - 0.5f * Sqrt(Seventh((Length(a1, b1) + Length(a2, b2)) / 2));
        float c1 = Length(a1 * grey, b1), c2 = Length(a2 * grey, b2), h1 = Atan2(b1, a1 * grey), h2 = Atan2(b2, a2 * grey);
        // The remainder takes the shorter way round the circle: 170 and -170 degrees are 20 apart,
        // and their mean is 180, not 0.
        float turn = IEEERemainder(h2 - h1, Tau), hue = h1 + turn / 2, l = (l1 + l2) / 2 - 50, c = (c1 + c2) / 2;
        float weight = 1 - 0.17f * Cos(hue - Degrees(30)) + 0.24f * Cos(2 * hue) + 0.32f * Cos(3 * hue + Degrees(6)) - 0.2f * Cos(4 * hue - Degrees(63));
        float lightness = (l2 - l1) / (1 + 0.015f * l * l / Sqrt(20 + l * l));
        float strength = (c2 - c1) / (1 + 0.045f * c), tone = 2 * Sqrt(c1 * c2) * Sin(turn / 2) / (1 + 0.015f * c * weight);
        float fromBlue = IEEERemainder(hue - Degrees(275), Tau) / Degrees(25);
        float blue = -2 * Sqrt(Seventh(c)) * Sin(Degrees(60) * Exp(-fromBlue * fromBlue));
        return Sqrt(lightness * lightness + strength * strength + tone * tone + blue * strength * tone);
    }

    private static (float L, float A, float B) ToLab(SKColor color, float[] blindness)
    {
        float[] light = [Linear(color.Red), Linear(color.Green), Linear(color.Blue)];
        float red = See(0), green = See(3), blue = See(6);
        // Dividing by the white point makes white come out as 1 on each axis, so greys have a and
        // b near 0.
        float x = Bend((0.4124564f * red + 0.3575761f * green + 0.1804375f * blue) / 0.95047f);
        float y = Bend(0.2126729f * red + 0.7151522f * green + 0.072175f * blue);
        float z = Bend((0.0193339f * red + 0.119192f * green + 0.9503041f * blue) / 1.08883f);
        return (116 * y - 16, 500 * (x - y), 200 * (y - z));

        // Some weights are negative and some rows exceed 1 for a single light, so the result is
        // clamped to the range of real light.
        float See(int row) => Math.Clamp(blindness[row] * light[0] + blindness[row + 1] * light[1] + blindness[row + 2] * light[2], 0, 1);
    }

    private static float Linear(byte channel) => channel / 255f is var value && value <= 0.04045f ? value / 12.92f : Pow((value + 0.055f) / 1.055f, 2.4f);

    /// <summary>
    /// Near black a straight line replaces the cube root; both give 6/29 where they meet.
    /// </summary>
    private static float Bend(float value) => value > 216f / 24389 ? Cbrt(value) : (24389f / 27 * value + 16) / 116;

    private static float Seventh(float strength) => Pow(strength, 7) / (Pow(strength, 7) + Pow(25, 7));

    private static float Length(float a, float b) => Sqrt(a * a + b * b);

    private static float Degrees(float degrees) => float.DegreesToRadians(degrees);
}
