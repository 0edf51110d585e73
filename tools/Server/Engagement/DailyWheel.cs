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
}
