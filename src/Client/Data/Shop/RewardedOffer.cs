namespace EmberAndOath.Client;

/// <summary>What the next advertisement that the player chooses to watch is worth.</summary>
public sealed class RewardedOffer
{
    public RewardedAdType type;
    public CardType cardType;
    public int amount;
    public long nextShowDate;

    public int GetRemainingTimeSeconds() => ServerClock.SecondsOnDeviceUntil(nextShowDate);
}
