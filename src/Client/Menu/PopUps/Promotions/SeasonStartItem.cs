namespace EmberAndOath.Client;

/// <summary>A reward of the pass on its plinth.</summary>
public sealed class SeasonStartItem : RewardStand, IPoolObject<BattlePassReward>
{
    private readonly AvatarHexagon avatarView = new() { Size = 330, PlayerColor = ColorType.BLUE, Place = Place.At(Spot.TOP, 0, 70) };
    private readonly ColorHexagon colorView = new() { Size = 330, Place = Place.At(Spot.TOP, 0, 70) };

    public SeasonStartItem()
    {
        Touchable = false;
        Parts.AddChild(avatarView);
        Parts.AddChild(colorView);
    }

    public void Initialize(BattlePassReward reward)
    {
        avatarView.Active = reward.avatarType != AvatarType.NONE;
        avatarView.Avatar = reward.avatarType;
        colorView.Active = !avatarView.Active && reward.colorType != ColorType.NONE;
        colorView.PlayerColor = reward.colorType;
        prize.Sprite = avatarView.Active || colorView.Active ? null : reward.GetSprite();
    }
}
