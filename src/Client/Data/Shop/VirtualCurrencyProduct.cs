/*
 * Lists an item's prices beside what the buyer gets. The item types are nullable here, so a reader
 * has to expect null, whereas Prize and RewardInfo mark missing parts with NONE.
 */
namespace EmberAndOath.Client;

/// <summary>Something that is sold for coins or diamonds.</summary>
public sealed class VirtualCurrencyProduct
{
    public VirtualCurrencyProductType type;
    public bool available;
    public int priceSoft, priceHard;

    public ColorType? colorType;
    public MapType? mapType;
    public SkinType? skinType;
    public AvatarType? avatarType;
    public FrameType? frameType;
    public ChestType? chestType;
    public int softCurrencyReward, vipExtraSoftCurrencyReward;
    public int hardCurrencyReward, vipExtraHardCurrencyReward;
}
