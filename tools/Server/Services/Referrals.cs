/*
 * Handles the claim of a referral in one step: checks, then marks, then a reward for each side.
 * The claimer gets theirs in the reply, the referrer hears of it by a push. A claim is barred by
 * the account's referrerId or by the Facebook id in Invited.
 */
namespace EmberAndOath.Server;

/// <summary>Rewards a user who was invited by a friend, and the friend, once.</summary>
public sealed class Referrals : Area
{
    [Handles("CLAIM_REFERRAL_REWARD")]
    private Reply Claim(User user, long referrerId)
    {
        User referrer = World.GetUser(referrerId);
        string? facebookId = user.Account.facebookId;
        Require(referrer != user && user.Account.referrerId == 0 && facebookId != null);
        // Add tests and marks the id at once, so it must follow the other checks; a claim they
        // refuse would otherwise use it up.
        Require(World.Part<Invited>().facebookIds.Add(facebookId!), Result.FACEBOOK_ACCOUNT_ALREADY_INVITED);
        user.Account.referrerId = referrerId;

        Rewards.Hold(referrer, NewReward());
        Push.Economy(referrer);
        Rewards.Hold(user, NewReward());
        return Reply.Plain(user.Economy.availableRewards[^1]);
    }

    private RewardInfo NewReward() => new() { type = RewardReasonType.REFERRAL, hardReward = GameData.referralHardReward };

    public sealed class Invited
    {
        public HashSet<string> facebookIds = [];
    }
}
