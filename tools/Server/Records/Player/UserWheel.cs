/*
 * Plain data of a user's wheel, whose rewards are records of their own.
 */
namespace EmberAndOath.Server;

public sealed class UserWheel
{
    public long userId;
    public List<WheelReward> rewards = [];
    public long nextRefreshDate;
    public int spins;
    public bool duplicated;
    public List<int> rewardIndexes = [];
}

/// <summary>
/// Being a record, it compares by its amounts and card type.
/// </summary>
public sealed record WheelReward
{
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public CardType cardType;
    public int cardAmount;
}
