namespace EmberAndOath.Client;

/// <summary>What the server has granted. A member that is 0 or NONE is no part of it.</summary>
public sealed class RewardInfo : IClearable
{
    public long id;
    public RewardReasonType type;

    /// <summary>The chest that it came in.</summary>
    public ChestType chestType;

    public int softReward, hardReward, xpReward;
    public int battleTokens, tokenBoostAmount;

    /// <summary>Trophies.</summary>
    public int points;

    public CardType newCard;
    public Dictionary<CardType, int>? cards;
    public MapType mapType;
    public AvatarType avatarType;
    public ColorType colorType;
    public SkinType skinType;
    public FrameType frameType;

    /// <summary>The season whose paid track it opens.</summary>
    public int battlePassSeason;

    public void Clear() => cards?.Clear();
}
