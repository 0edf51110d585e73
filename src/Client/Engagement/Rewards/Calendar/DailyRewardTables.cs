/*
 * Builds the two fixed lists of rewards when the class is first used. Each entry comes from a
 * shared chest record or from a small factory that sets one amount, and Numbered then gives it its
 * day by its position. Inserting an entry therefore moves all the later days.
 */
namespace EmberAndOath.Client;

/// <summary>The two calendars, with one week per line. <see cref="AccountInfo.GetDailyRewardsId"/> tells which one an account has.</summary>
public static class DailyRewardTables
{
    /// <summary>
    /// The chests must stay above the lists: static fields are initialised in the order of the
    /// text, and Numbered would fail on a null entry.
    /// </summary>
    private static readonly DailyReward CHEST = new() { chestType = ChestType.BATTLE_SILVER };
    private static readonly DailyReward MEGA_CHEST = new() { chestType = ChestType.SHOP };

    public static readonly IReadOnlyList<DailyReward> DAILY_REWARDS = Numbered(
        CHEST, CHEST, Diamonds(10), CHEST, Diamonds(15), CHEST, Diamonds(25),
        Doublers(200), Coins(400), CHEST, Diamonds(30), Doublers(200), Coins(600), Diamonds(50),
        Doublers(200), Diamonds(35), Coins(800), CHEST, Doublers(200), Coins(1000), MEGA_CHEST,
        Doublers(200), Diamonds(40), Coins(1200), Doublers(200), Diamonds(50), MEGA_CHEST, Doublers(200),
        Coins(1500), Diamonds(250));

    public static readonly IReadOnlyList<DailyReward> DAILY_REWARDS_2 = Numbered(
        CHEST, CHEST, Diamonds(10), CHEST, Coins(250), CHEST, Doublers(50),
        Diamonds(10), Coins(400), CHEST, Diamonds(10), Doublers(50), Coins(600), Doublers(50),
        CHEST, Diamonds(15), Coins(800), CHEST, Doublers(50), Coins(1000), CHEST,
        Doublers(50), Diamonds(20), Coins(1200), Doublers(50), Diamonds(25), CHEST, Doublers(50),
        Coins(1500), MEGA_CHEST);

    private static DailyReward Coins(int amount) => new() { softCurrency = amount };

    private static DailyReward Diamonds(int amount) => new() { hardCurrency = amount };

    private static DailyReward Doublers(int amount) => new() { tokenBoostAmount = amount };

    /// <summary>
    /// Copies each record before setting the day, so that the same CHEST can stand for days 1, 2
    /// and 4.
    /// </summary>
    private static DailyReward[] Numbered(params DailyReward[] days) => [.. days.Select((reward, index) => reward with { day = index + 1 })];
}
