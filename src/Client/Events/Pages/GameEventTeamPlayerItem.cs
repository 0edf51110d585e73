/*
 * Shows one member of an event team as a hexagonal avatar with a name ribbon at the bottom. The
 * constructor builds both widgets once; Initialize refills them for each user that the pooled item
 * is given.
 */
namespace EmberAndOath.Client;

public sealed class GameEventTeamPlayerItem : Widget, IPoolObject<UserInfo>
{
    public readonly AvatarHexagon avatarView = new() { Size = 190, Place = Place.At(Spot.TOP) };
    public readonly Ribbon playerNameLabel = new() { Place = Place.Bottom(84) };

    public GameEventTeamPlayerItem()
    {
        Width = 380;
        Height = EventTeam.HEIGHT;
        Children = [avatarView, playerNameLabel];
    }

    public void Initialize(UserInfo userInfo)
    {
        AccountInfo account = userInfo.accountInfo;
        avatarView.Show(account);
        playerNameLabel.IsOwn = account.userId == InformationController.LocalUserId;
        playerNameLabel.Written = account.alias.Value;
    }
}
