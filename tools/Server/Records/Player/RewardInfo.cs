/*
 * Holds the contents of one reward. Its enum fields cannot be null, so an absent item stands as
 * the enum's default value, as Gift.ToReward shows.
 */
namespace EmberAndOath.Server;

public sealed record RewardInfo
{
    public long id;
    public RewardReasonType type;
    public ChestType chestType;
    public int softReward, hardReward, battleTokens, tokenBoostAmount, xpReward, points;
    public CardType newCard;
    public Dictionary<CardType, int> cards = [];
    public MapType mapType;
    public AvatarType avatarType;
    public ColorType colorType;
    public SkinType skinType;
    public FrameType frameType;
    public int battlePassSeason;
}
