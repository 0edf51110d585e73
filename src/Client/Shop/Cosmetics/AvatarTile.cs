/*
 * Shows an avatar in the player's own colour. The two sealed classes differ in the type of offer
 * they are filled with and in isGlobal, which sets the tile's size and adds the end and the usual
 * price.
 */
namespace EmberAndOath.Client;

public abstract class AvatarTile(AvatarHexagon avatarView, bool isGlobal) : HexagonTile(avatarView, isGlobal)
{
    /// <summary>
    /// The base class takes it as a plain Piece, so ShowLook needs this typed reference to the same
    /// picture.
    /// </summary>
    private readonly AvatarHexagon avatarView = avatarView;

    protected override bool IsInWardrobe(EconomyInfo owned) => owned.ownedAvatars.Contains(virtualItemType.GetAvatarType());

    protected override void ShowLook()
    {
        avatarView.Avatar = virtualItemType.GetAvatarType();
        avatarView.PlayerColor = User.accountInfo.colorType.Value;
    }
}

public sealed class ShopVirtualAvatarItem() : AvatarTile(new AvatarHexagon(), isGlobal: false), IPoolObject<ShopCosmeticOffer>
{
    public void Initialize(ShopCosmeticOffer offer) => Show(offer);
}

public sealed class ShopVirtualAvatarOfferItem() : AvatarTile(new AvatarHexagon(), isGlobal: true), IPoolObject<Offer>
{
    public void Initialize(Offer offer) => Show(offer);
}
