/*
 * Shows one avatar as a tile in a pooled list. A tile can be used again for another avatar, so
 * Initialize sets everything that depends on the data.
 */
namespace EmberAndOath.Client;

public readonly record struct AvatarPickerItemData(AvatarType avatarType, bool selectOnly, bool isInUse);

public sealed class AvatarPickerItem : PickerItem<AvatarType>, IPoolObject<AvatarPickerItemData>
{
    private readonly AvatarHexagon portrait = new() { Size = 270, Place = PICTURE };

    public AvatarPickerItem() => AddChild(portrait);

    public void Initialize(AvatarPickerItemData data)
    {
        // Comes first, because the portrait and the price below are taken from it.
        Choice = data.avatarType;
        portrait.Avatar = Choice;
        portrait.PlayerColor = InformationController.Instance.UserInfo.accountInfo.colorType.Value;
        IsInUse = data.isInUse;
        selectButton.Show(Wardrobe.AVATARS.GetPrice(Choice, data.selectOnly));
    }
}
