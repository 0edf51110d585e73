/*
 * Exchanges a promo code for its gift and remembers it in the user's own UsedCodes.
 */
namespace EmberAndOath.Server;

/// <summary>The codes of game.json. Each player can use each of them once.</summary>
public sealed class PromoCodes : Area
{
    [Handles("CLAIM_PROMO_CODE")]
    private Reply Claim(User user, string promoCode)
    {
        // The section's keys must be in capitals to match.
        string code = promoCode.Trim().ToUpperInvariant();
        Require(Section<Dictionary<string, Gift>>("promoCodes").TryGetValue(code, out Gift? gift), Result.INVALID_PROMO_CODE);
        // Add tests and records at once; unknown codes have already been refused.
        Require(user.Part<UsedCodes>().codes.Add(code), Result.PROMO_CODE_ALREADY_CLAIMED);
        return Reply.Plain(Rewards.Give(user, gift.ToReward()));
    }

    public sealed class UsedCodes
    {
        public HashSet<string> codes = [];
    }
}
