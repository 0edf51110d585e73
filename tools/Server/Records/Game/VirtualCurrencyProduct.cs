/*
 * Describes something sold for the game's own currencies. A product names what it gives through
 * nullable fields; IsOwnedBy compares those with the user's lists, and RewardFor turns them into a
 * reward.
 */
namespace EmberAndOath.Server;

public sealed class VirtualCurrencyProduct
{
    public VirtualCurrencyProductType type;
    public int priceSoft, priceHard;
    public ColorType? colorType;
    public MapType? mapType;
    public SkinType? skinType;
    public AvatarType? avatarType;
    public FrameType? frameType;
    public ChestType? chestType;
    public int softCurrencyReward, hardCurrencyReward, vipExtraSoftCurrencyReward, vipExtraHardCurrencyReward;
    public bool available = true;

    /// <summary>
    /// A null field equals no owned item, so a product of only currency or a chest is never owned
    /// and can be bought again. Where a product holds several items, owning one of them is enough
    /// for true.
    /// </summary>
    public bool IsOwnedBy(User user) =>
        user.Economy.ownedColors.Any(owned => owned == colorType) || user.Economy.ownedMaps.Any(owned => owned == mapType)
        || user.Economy.ownedSkins.Any(owned => owned == skinType) || user.Economy.ownedAvatars.Any(owned => owned == avatarType)
        || user.Economy.ownedFrames.Any(owned => owned == frameType);

    /// <summary>What the user gets for it; a chest is still to be filled.</summary>
    public RewardInfo RewardFor(User user) => new()
    {
        softReward = softCurrencyReward + (user.IsVip ? vipExtraSoftCurrencyReward : 0),
        hardReward = hardCurrencyReward + (user.IsVip ? vipExtraHardCurrencyReward : 0),
        colorType = colorType ?? default, mapType = mapType ?? default, skinType = skinType ?? default,
        avatarType = avatarType ?? default, frameType = frameType ?? default, chestType = chestType ?? default,
    };
}
