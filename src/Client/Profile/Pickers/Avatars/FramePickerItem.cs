/*
 * Previews a frame around the player's own avatar in his own colour, which Initialize reads again
 * from the account whenever the tile gets new content.
 */
namespace EmberAndOath.Client;

/// <summary>A frame, shown around the player's own avatar.</summary>
public sealed class FramePickerItem : PickerItem<FrameType>, IPoolObject<FrameType>
{
    private readonly AvatarHexagon portrait = new() { Size = 240, Place = Place.At(Spot.TOP, 0, 68) };
    private readonly BrassTag vipMark = new() { Text = Localization.Say(LocKey.SHOP_LINK_VIP), Place = Place.At(Spot.TOP_RIGHT, 4, 4) };

    public FramePickerItem() => Children = [portrait, vipMark];

    public void Initialize(FrameType frame)
    {
        AccountInfo account = InformationController.Instance.UserInfo.accountInfo;
        Choice = frame;
        portrait.Frame = frame;
        portrait.Avatar = account.avatarType.Value;
        portrait.PlayerColor = account.colorType.Value;
        IsInUse = frame == account.frameType.Value;
        // The mark depends on the frame alone, so it also shows for a player who has VIP.
        vipMark.Active = frame.IsVip();
    }
}
