/*
 * Holds one reward of an event; a UserGameEventReward pairs it with a flag that tells whether it
 * was claimed.
 */
namespace EmberAndOath.Server;

public sealed record GameEventReward
{
    public int position, points;
    public int softCurrency, hardCurrency, tokenBoostAmount, trophies;
    public ChestType chestType;
    public AvatarType avatarType;
    public ColorType colorType;
    public SkinType skinType;
}
