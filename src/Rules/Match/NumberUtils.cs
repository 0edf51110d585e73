namespace EmberAndOath.Rules;

public static class NumberUtils
{
    public static bool NearlyEquals(float a, float b, float tolerance) => a == b || MathF.Abs(a - b) < tolerance;

    /// <summary>The remainder that is never negative for a positive divisor.</summary>
    public static int Mod(int a, int b) => b == -1 ? 0 : (a % b + b) % b;

    public static float Mod(float a, float b) => (a % b + b) % b;

    public static int GreatestCommonDenominator(int a, int b)
    {
        while (b != 0)
            (a, b) = (b, a % b);
        return a;
    }

    /// <summary>Shares a number out so that no two parts differ by more than 1, the larger ones first.</summary>
    public static List<int> SplitEvenly(int number, int parts) =>
        [.. Enumerable.Range(0, parts).Select(i => number / parts + (i < number % parts ? 1 : 0))];
}
