/*
 * Rolls six-sided dice with the system's cryptographic generator, while seeds for the game's
 * battles follow RulesHost.Random.
 */
using System.Security.Cryptography;
using EmberAndOath.Rules;

namespace EmberAndOath.Tools.Match;

internal static class Die
{
    /// <summary>
    /// With luck, a rolled 3 counts as 4 in 46 of 100 cases; a 6 stays 6.
    /// </summary>
    private const int FACES = 6, LUCKY_PERCENT = 46;

    /// <summary>A lucky die often shows one more than it rolled.</summary>
    public static int GetDiceValue(bool lucky) =>
        Math.Min(FACES, RandomNumberGenerator.GetInt32(FACES) + (lucky && RandomNumberGenerator.GetInt32(100) < LUCKY_PERCENT ? 2 : 1));

    /// <summary>
    /// The upper bound is exclusive, so one is added, as a long to avoid overflow.
    /// </summary>
    public static SeedRandom NewSeed() => new(RulesHost.Random.NextInt64(int.MinValue, int.MaxValue + 1L));
}
