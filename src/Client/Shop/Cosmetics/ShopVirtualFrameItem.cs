/*
 * Previews the offered frame with the avatar and colour that the player has now; ShowLook reads
 * both again on each update.
 */
namespace EmberAndOath.Client;

/// <summary>A tile for a frame, which is shown around the player's own avatar.</summary>
public sealed class ShopVirtualFrameItem : HexagonTile, IPoolObject<ShopCosmeticOffer>
{
    private readonly AvatarHexagon avatarView;

    public ShopVirtualFrameItem() : this(new AvatarHexagon()) { }

    /// <summary>
    /// Takes the picture as a parameter so that the base class and the field share one object. The
    /// overhang of 36 is added to each margin: the left one becomes 32 + 36 = 68, the top one 50 +
    /// 36 = 86.
    /// </summary>
    private ShopVirtualFrameItem(AvatarHexagon avatarView) : base(avatarView, isGlobal: false, overhang: 36) => this.avatarView = avatarView;

    public void Initialize(ShopCosmeticOffer offer) => Show(offer);

    protected override bool IsInWardrobe(EconomyInfo owned) => owned.ownedFrames.Contains(virtualItemType.GetFrameType());

    protected override void ShowLook()
    {
        avatarView.Avatar = User.accountInfo.avatarType.Value;
        avatarView.PlayerColor = User.accountInfo.colorType.Value;
        avatarView.Frame = virtualItemType.GetFrameType();
    }
}
