namespace EmberAndOath.Rules;

public static class RandomExtensions
{
    /// <summary>A uniform number from 0 to 1.</summary>
    public static float NextFloat(this Random random) => random.NextSingle();

    /// <summary>A seed for a <see cref="SeedRandom"/>: a uniform 32-bit number.</summary>
    public static long NextSeed(this Random random) => random.Next(int.MinValue, int.MaxValue);
}
