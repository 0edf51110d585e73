namespace EmberAndOath.Rules;

/// <summary>
/// The random generator behind every outcome that all clients of a match must compute alike. The acting player's
/// client draws a seed, the seed travels inside the action, and everybody builds a fresh generator from it.
/// </summary>
public sealed class SeedRandom(long seed)
{
    private const long MULTIPLIER = 0x5DEECE66D;
    private const long ADDEND = 0xB;
    private const long MASK = (1L << 48) - 1;

    private long seed = (seed & MASK) ^ MULTIPLIER;

    public int Next(int bits)
    {
        seed = unchecked(seed * MULTIPLIER + ADDEND) & MASK;
        return unchecked((int)(seed >>> (48 - bits)));
    }

    public int NextInt() => Next(32);

    /// <summary>A uniform number from 0 to <paramref name="bound"/> − 1.</summary>
    public int NextInt(int bound)
    {
        int draw = Next(31);
        int last = unchecked(bound - 1);
        if ((bound & last) == 0)
            return unchecked((int)((long)bound * draw >> 31));

        // The topmost numbers would favour small results, so they are drawn again; the sum overflows for exactly these.
        int result = draw % bound;
        while (unchecked(draw - result + last) < 0)
        {
            draw = Next(31);
            result = draw % bound;
        }

        return result;
    }

    /// <summary>A number from 0 up to, but not including, 1.</summary>
    public float NextFloat() => Next(24) * 5.9604645e-8f;

    public static long UnsignedShift(long value, int shift) => value >>> shift;
}
