/*
 * Describes a season's battle pass as a list of steps, each with a free and a paid reward.
 * UserBattlePass holds a player's progress through it.
 */
namespace EmberAndOath.Server;

public sealed class BattlePass
{
    public int season;
    public List<BattlePassStep> steps = [];
    public string protocolVersion = SignIn.PROTOCOL_VERSION;
}

public sealed class BattlePassStep
{
    public int progressRequired;
    /// <summary>
    /// Either may be null, so a step can reward one track only.
    /// </summary>
    public BattlePassReward? freeReward, paidReward;
}

public sealed class BattlePassReward
{
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public ChestType chestType;
    public AvatarType avatarType;
    public ColorType colorType;
    public SkinType skinType;
    public FrameType frameType;
    public bool highlight;
}
