namespace EmberAndOath.Server;

/// <summary>Sets up each player's wheel once a day, and decides where its two spins will stop.</summary>
public sealed class DailyWheel : Area
{
    private const int SPINS = 2;

    public override void Refresh(User user)
    {
        if (Now < user.info.userWheel.nextRefreshDate)
            return;
        List<WheelReward> sectors = Section<List<WheelReward>>("wheel");
        user.info.userWheel = new()
        {
            userId = user.Id,
            rewards = sectors.ConvertAll(sector =>
                sector with { cardType = sector.cardAmount > 0 ? Get<ChestFilling>().PickCards(user, 1)[0] : CardType.NONE }),
            rewardIndexes = Chance.PickSome(Enumerable.Range(0, sectors.Count), SPINS),
            nextRefreshDate = Time.NextMidnight(Now),
        };
    }

    /// <summary>Grants the reward of the next spin, or that of the first spin a second time.</summary>
    [Handles("CLAIM_WHEEL_REWARD")]
    private Reply Claim(User user, bool duplicate)
    {
        UserWheel wheel = user.info.userWheel;
        Require(duplicate ? wheel is { spins: 1, duplicated: false } : wheel.spins < wheel.rewardIndexes.Count);
        WheelReward sector = wheel.rewards[wheel.rewardIndexes[duplicate ? 0 : wheel.spins]];
        if (duplicate)
            wheel.duplicated = true;
        else
            wheel.spins++;
        return Reply.Plain(Rewards.Grant(user, new()
        {
            type = RewardReasonType.AD_REWARD,
            softReward = sector.softCurrency,
            hardReward = sector.hardCurrency,
            tokenBoostAmount = sector.tokenBoostAmount,
            cards = sector.cardAmount > 0 ? new() { [sector.cardType] = sector.cardAmount } : [],
        }));
    }
}
