/*
 * Pays out a row of daily rewards, one for each claim. A claim picks a table by the client's
 * protocol version and takes the entry at the account's count of claims so far, so a missed day
 * delays the rest but skips nothing. The tables are shared by all accounts and only read; the
 * progress is in the user's economy.
 */
namespace EmberAndOath.Server;

/// <summary>A reward for each of an account's first days. The client has the same two tables for display.</summary>
public sealed class Calendar : Area
{
    private const int FIRST_WITH_A_MONTH = 32, FIRST_WITH_SECOND_TABLE = 63, WEEK = 7;
    /// <summary>
    /// Static fields are set in the order of the text, so these two must stay above the tables,
    /// which would otherwise be filled with nulls.
    /// </summary>
    private static readonly RewardInfo CHEST = new() { type = RewardReasonType.CHEST, chestType = ChestType.BATTLE_SILVER };
    private static readonly RewardInfo MEGA_CHEST = CHEST with { chestType = ChestType.SHOP };

    private static readonly RewardInfo[] FIRST =
    [
        CHEST, CHEST, Diamonds(10), CHEST, Diamonds(15), CHEST, Diamonds(25),
        Doublers(200), Coins(400), CHEST, Diamonds(30), Doublers(200), Coins(600), Diamonds(50),
        Doublers(200), Diamonds(35), Coins(800), CHEST, Doublers(200), Coins(1000), MEGA_CHEST,
        Doublers(200), Diamonds(40), Coins(1200), Doublers(200), Diamonds(50), MEGA_CHEST, Doublers(200),
        Coins(1500), Diamonds(250),
    ];

    private static readonly RewardInfo[] SECOND =
    [
        CHEST, CHEST, Diamonds(10), CHEST, Coins(250), CHEST, Doublers(50),
        Diamonds(10), Coins(400), CHEST, Diamonds(10), Doublers(50), Coins(600), Doublers(50),
        CHEST, Diamonds(15), Coins(800), CHEST, Doublers(50), Coins(1000), CHEST,
        Doublers(50), Diamonds(20), Coins(1200), Doublers(50), Diamonds(25), CHEST, Doublers(50),
        Coins(1500), MEGA_CHEST,
    ];

    [Handles("CLAIM_DAILY_REWARD")]
    private Reply Claim(User user)
    {
        EconomyInfo economy = user.Economy;
        // Versions 32 to 62 get the whole first table, and older ones only its first seven days.
        RewardInfo[] days = int.Parse(user.Account.protocolVersion) switch
        {
            >= FIRST_WITH_SECOND_TABLE => SECOND,
            >= FIRST_WITH_A_MONTH => FIRST,
            _ => FIRST[..WEEK],
        };
        long overdue = Now - economy.nextDailyRewardAvailableDate;
        Require(overdue >= 0 && economy.dailyRewardsClaimed < days.Length);

        // Adds whole days, so the time of day stays and the next date is after now. A claim 2.5
        // days late adds 3 days, and the next reward is due in half a day.
        economy.nextDailyRewardAvailableDate += (overdue / Time.Days(1) + 1) * Time.Days(1);
        RewardInfo reward = days[economy.dailyRewardsClaimed] with { id = World.NextId() };
        economy.dailyRewardsClaimed++;
        return Reply.Plain(Rewards.Give(user, reward));
    }

    private static RewardInfo Coins(int amount) => new() { type = RewardReasonType.AD_REWARD, softReward = amount };

    private static RewardInfo Diamonds(int amount) => new() { type = RewardReasonType.AD_REWARD, hardReward = amount };

    private static RewardInfo Doublers(int amount) => new() { type = RewardReasonType.AD_REWARD, tokenBoostAmount = amount };
}
