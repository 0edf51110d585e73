namespace EmberAndOath.Client;

/// <summary>The reward for watching the next advertisement.</summary>
public sealed class RewardedOffer
{
    public RewardedAdType type;
    public CardType cardType;
    public int amount;
    public long nextShowDate;

    public int GetRemainingTimeSeconds() => ServerClock.SecondsUntil(nextShowDate);
}
