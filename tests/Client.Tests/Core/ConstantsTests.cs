/*
 * Checks the short codes that stand for ids, and the comparison of version numbers.
 */
namespace EmberAndOath.Client.Tests;

public sealed class ConstantsTests
{
    [Fact]
    public void Codes_lead_back_to_their_id_and_only_in_their_own_kind()
    {
        foreach (long id in (long[])[1, 1001, long.MaxValue])
        {
            string code = Constants.matchIdHash.EncodeLong(id);
            // Even the id 1 gives at least six characters, and long.MaxValue must survive the way
            // back without overflow.
            Assert.Matches("^[A-Z0-9]{6,}$", code);
            Assert.Equal([id], Constants.matchIdHash.DecodeLong(code));
            // The decoder of another kind may answer with nothing or with another number, but not
            // with this id.
            Assert.NotEqual([id], Constants.userIdHash.DecodeLong(code));
        }
        Assert.Empty(Constants.userIdHash.DecodeLong(""));
    }

    /// <summary>
    /// Parts count as numbers, so 5.64.10 is above 5.64.9, though as text it would come first. A
    /// missing part is less than 0, which puts 5.64 below 5.64.0, and text without numbers isn't
    /// even enough for 0.0.
    /// </summary>
    [Theory]
    [InlineData("5.64.2-beta", "5.64.2", true)]
    [InlineData("5.63.10", "5.64.2", false)]
    [InlineData("5.64", "5.64.0", false)]
    [InlineData("5.64.10", "5.64.9", true)]
    [InlineData("latest", "0.0", false)]
    public void Versions_are_compared_part_by_part(string version, string required, bool isEnough) =>
        Assert.Equal(isEnough, VersionUtils.IsRequiredVersion(version, required));
}
