/*
 * Convolves two real signals by multiplying their spectra instead of sliding one over the other.
 * Convolve packs both into one complex array, transforms it, separates and multiplies the spectra,
 * and transforms again to return to samples. Transform works in place and needs a power of two as
 * its length.
 */
using System.Numerics;

namespace EmberAndOath.Sound;

/// <summary>Fast convolution, for rooms whose echo is seconds long.</summary>
public static class Fourier
{
    public static double[] Convolve(double[] sound, double[] echo)
    {
        int length = sound.Length + echo.Length - 1;
        // Padding to the full length keeps the tail from wrapping onto the start: 5 and 4 samples
        // give 8, so size 8.
        int size = (int)BitOperations.RoundUpToPowerOf2((uint)length);
        var spectrum = new Complex[size];
        // Both are real, so one transform carries them side by side: one as the real part, the other as the imaginary.
        for (int i = 0; i < size; i++)
            spectrum[i] = new Complex(i < sound.Length ? sound[i] : 0, i < echo.Length ? echo[i] : 0);
        Transform(spectrum);
        var product = new Complex[size];
        for (int i = 0; i < size; i++)
        {
            // The mask maps index 0 to itself, since size & (size - 1) is 0.
            Complex here = spectrum[i], mirrored = Complex.Conjugate(spectrum[(size - i) & (size - 1)]);
            // Sum and difference hold twice each spectrum, hence the 4i. Conjugating lets the
            // forward transform serve as the inverse, once divided by size.
            product[i] = Complex.Conjugate((here + mirrored) * (here - mirrored) / new Complex(0, 4));
        }
        Transform(product);
        return [.. product.Take(length).Select(value => value.Real / size)];
    }

    private static void Transform(Complex[] values)
    {
        int size = values.Length;
        // Puts values into bit-reversed order, as the merging below expects: of 8, index 1 swaps
        // with 4.
        for (int i = 1, j = 0; i < size; i++)
        {
            int bit = size >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (values[i], values[j]) = (values[j], values[i]);
        }
        var turns = new Complex[size / 2];
        for (int i = 0; i < turns.Length; i++)
            turns[i] = Complex.FromPolarCoordinates(1, -2 * Math.PI * i / size);
        for (int half = 1; half < size; half *= 2)
        {
            int step = size / (2 * half);
            for (int start = 0; start < size; start += 2 * half)
            {
                for (int i = 0; i < half; i++)
                {
                    Complex low = values[start + i], high = values[start + half + i] * turns[i * step];
                    values[start + i] = low + high;
                    values[start + half + i] = low - high;
                }
            }
        }
    }
}
