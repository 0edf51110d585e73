namespace EmberAndOath.Client;

/// <summary>A reward that the server has granted. Members that are 0 or NONE are not part of it.</summary>
public sealed class RewardInfo : IClearable
{
    public long id;
    public RewardReasonType type;

    /// <summary>The chest that the reward came from.</summary>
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

    /// <summary>The season whose paid battle pass the player gets.</summary>
    public int battlePassSeason;

    public void Clear() => cards?.Clear();

    public bool IsEmpty() => cards is null or { Count: 0 } && (softReward, hardReward, xpReward, battleTokens, tokenBoostAmount, points) == default
        && (newCard, mapType, avatarType, colorType, skinType, frameType, battlePassSeason) == default;
}
