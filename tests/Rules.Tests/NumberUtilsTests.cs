/*
 * Checks small number and text helpers at their edges.
 */
namespace EmberAndOath.Rules.Tests;

public class NumberUtilsTests
{
    [Fact]
    public void Numbers_are_shared_out_wrapped_round_and_divided()
    {
        // The remainder goes to the first shares: 10 = 4 + 3 + 3.
        Assert.Equal([4, 3, 3], NumberUtils.SplitEvenly(10, 3));
        Assert.Equal([1, 1, 0, 0], NumberUtils.SplitEvenly(2, 4));
        // Plain % would give -1 for the first and can overflow for the last.
        Assert.Equal((2, 0, 0), (NumberUtils.Mod(-1, 3), NumberUtils.Mod(6, 3), NumberUtils.Mod(int.MinValue, -1)));
        Assert.Equal((6, 5, 5), (NumberUtils.GreatestCommonDenominator(12, 18), NumberUtils.GreatestCommonDenominator(5, 0), NumberUtils.GreatestCommonDenominator(0, 5)));
        Assert.Equal("cardType CardType", $"{StringUtils.SlugToCamel("CARD_TYPE", false)} {StringUtils.SlugToCamel("CARD_TYPE", true)}");
    }
}
