/*
 * Pays the rewards of two ladders, the trophy road and the battle pass. Each claim looks up the
 * step in GameData, checks the player's progress, records the claim, and then builds a RewardInfo
 * that Give completes and hands out. The pass handlers share FindPass, which refuses seasons the
 * player has no pass for.
 */
namespace EmberAndOath.Server;

/// <summary>The rewards for reaching a number of trophies, and those of the battle pass. Every season's pass has the same steps.</summary>
public sealed class Tracks : Area
{
    private List<BattlePassStep> Steps => GameData.battlePass.steps;

    [Handles("CLAIM_RANKED_REWARD")]
    private Reply ClaimOnRoad(User user, string rankedRewardId)
    {
        RankedReward? step = GameData.rankedRewards.Find(reward => reward.id == rankedRewardId);
        Require(step != null && user.Economy.rankedRewards.GetValueOrDefault(rankedRewardId) == RankedRewardState.UNLOCKED);
        user.Economy.rankedRewards[rankedRewardId] = RankedRewardState.CLAIMED;

        // A card the player lacks is given as a new card, and one they own as a single extra copy.
        bool hasCard = user.Cards.ContainsKey(step.cardType);
        return Give(user, new()
        {
            softReward = step.softCurrency,
            hardReward = step.hardCurrency,
            tokenBoostAmount = step.tokenBoostAmount,
            chestType = step.chestType,
            newCard = hasCard ? CardType.NONE : step.cardType,
            cards = hasCard ? new() { [step.cardType] = 1 } : [],
        });
    }

    [Handles("/api/battlePass/getBattlePass")]
    private Reply GetPass(int season)
    {
        Require(season >= 0 && season <= GameData.CurrentSeason, Result.BATTLE_PASS_NOT_FOUND);
        return Reply.Packed(new BattlePass { season = season, steps = Steps });
    }

    [Handles("/api/battlePass/claimBattlePassReward")]
    private Reply ClaimStep(User user, int season, int step, bool paid)
    {
        UserBattlePass pass = FindPass(user, season);
        // A negative or too large step yields null here and is refused below.
        BattlePassReward? reward = paid ? Steps.ElementAtOrDefault(step)?.paidReward : Steps.ElementAtOrDefault(step)?.freeReward;
        // Both numbers count from 0, so a pass at step 2 allows steps 0, 1 and 2.
        Require(reward != null && step <= pass.step && (pass.paid || !paid));
        // Add returns false for a step already claimed, so this line both checks and records. It
        // must stay after the other checks, or a refused request would use up the step.
        Require((paid ? pass.paidRewardsClaimed : pass.freeRewardsClaimed).Add(step));
        return Give(user, new()
        {
            softReward = reward.softCurrency,
            hardReward = reward.hardCurrency,
            tokenBoostAmount = reward.tokenBoostAmount,
            chestType = reward.chestType,
            avatarType = reward.avatarType,
            colorType = reward.colorType,
            skinType = reward.skinType,
            frameType = reward.frameType,
        });
    }

    [Handles("/api/battlePass/skipBattlePassStep")]
    private void Skip(User user, int season)
    {
        UserBattlePass pass = FindPass(user, season);
        // With 10 steps the last index is 9: skipping from 8 is allowed, from 9 it isn't.
        Require(pass.step + 1 < Steps.Count);
        user.Pay(diamonds: GameData.battlePassSkipCost);
        pass.step++;
    }

    [Handles("/api/battlePass/claimBattlePassEndReward")]
    private Reply ClaimEnd(User user, int season)
    {
        UserBattlePass pass = FindPass(user, season);
        // Open only on the last step, where Skip no longer works. The surplus is kept, so the
        // reward can be earned repeatedly: if 100 is required, a progress of 250 pays twice and
        // leaves 50.
        Require(pass.step + 1 >= Steps.Count && pass.progress >= GameData.battlePassEndRewardProgressRequired);
        pass.progress -= GameData.battlePassEndRewardProgressRequired;
        return Give(user, new() { chestType = ChestType.BATTLE_SILVER });
    }

    private static UserBattlePass FindPass(User user, int season) =>
        user.info.userBattlePasses.GetValueOrDefault(season) ?? throw new Refusal(Result.BATTLE_PASS_NOT_FOUND);

    /// <summary>
    /// Copies the reward with a fresh id and sets its type by whether it holds a chest. Callers
    /// needn't set either, as both are overwritten.
    /// </summary>
    private Reply Give(User user, RewardInfo reward) => Reply.Plain(Rewards.Give(user, reward with
    {
        id = World.NextId(),
        type = reward.chestType == ChestType.NONE ? RewardReasonType.RANKED_REWARD : RewardReasonType.CHEST,
    }));
}
