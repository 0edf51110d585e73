/*
 * Pins the random numbers to fixed values, since the same seed has to give the same match
 * everywhere.
 */
namespace EmberAndOath.Rules.Tests;

public class SeedRandomTests
{
    [Fact]
    public void A_seed_always_gives_the_same_known_numbers()
    {
        Assert.Equal([0, 3, 8, 4, 0], Draw(42, 10));
        Assert.Equal([11, 0, 10, 0, 4], Draw(42, 16));
        Assert.Equal([0, 4, 1, 5, 5], Draw(0, 6));
        // Bit 50 of the seed is ignored.
        Assert.Equal(Draw(42, 10), Draw(42 | 1L << 50, 10));

        var floats = new SeedRandom(42);
        Assert.Equal([0.7275637f, 0.054665208f, 0.6832234f], [floats.NextFloat(), floats.NextFloat(), floats.NextFloat()]);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_bound_without_a_choice_still_uses_one_draw(int bound)
    {
        var one = new SeedRandom(7);
        var other = new SeedRandom(7);
        Assert.Equal(0, one.NextInt(bound));
        // Makes the one draw by hand. If the bound had used none or two, the next numbers would
        // differ.
        other.Next(31);
        Assert.Equal(other.NextInt(), one.NextInt());
    }

    private static int[] Draw(long seed, int bound)
    {
        var random = new SeedRandom(seed);
        return [.. Enumerable.Range(0, 5).Select(_ => random.NextInt(bound))];
    }
}
