namespace EmberAndOath.Server;

/// <summary>
/// Gives the rewards of the casual game, one a day, in order. The server can't check whether the game was won, or an
/// advertisement watched.
/// </summary>
public sealed class CasualRewards : Area
{
    [Handles("CLAIM_CASUAL_GAME_REWARDS")]
    private Reply Claim(User user, bool duplicate)
    {
        UserCasualGame progress = user.info.userCasualGame;
        Require(progress.matchesComplete < GameData.casualGameRewards.Count && progress.lastPlayedDate + Time.Days(1) < Now);
        RewardInfo reward = Get<ChestFilling>().Fill(user, RewardOf(GameData.casualGameRewards[progress.matchesComplete]));
        progress.matchesComplete++;
        progress.lastPlayedDate = Now;
        return Reply.Plain(Get<Rewards>().Grant(user, duplicate ? Doubled(reward) : reward));
    }

    private static RewardInfo RewardOf(CasualGameReward row) => row switch
    {
        { softCurrency: > 0 } => new() { softReward = row.softCurrency },
        { hardCurrency: > 0 } => new() { hardReward = row.hardCurrency },
        { tokenBoostAmount: > 0 } => new() { tokenBoostAmount = row.tokenBoostAmount },
        _ => new() { type = RewardReasonType.CHEST, chestType = row.chestType },
    };

    // The answer is still one reward: a chest is opened once, with twice as much in it.
    private static RewardInfo Doubled(RewardInfo reward) => reward with
    {
        softReward = 2 * reward.softReward,
        hardReward = 2 * reward.hardReward,
        tokenBoostAmount = 2 * reward.tokenBoostAmount,
        cards = reward.cards.ToDictionary(card => card.Key, card => 2 * card.Value),
    };
}
